/** A property of a record in a colour of its own. */
export interface CardTag {
  key?: number | string
  label: string
  color?: string
  /** Text and border in the colour; otherwise white on it. */
  outlined?: boolean
}

export interface CardStatus {
  text: string
  color?: string
  dot?: boolean
}

export interface CardFact {
  key: string
  label: string
  value?: number | string
}

export interface RecordField extends CardFact {
  /** Instead of the value. */
  tags?: CardTag[]
  /** What the record is known by: the largest of its card. */
  isName?: boolean
}

export interface CardAction {
  key: string
  label: string
  disabled?: boolean
  color?: string
  backgroundColor?: string
  borderColor?: string
}

/** A border that isn't named follows what is: the ground of a soft button, a tint of the text of an outlined one. */
export function actionLook({ color, backgroundColor, borderColor }: CardAction) {
  const fortyPercent = '66'
  const border = borderColor ?? backgroundColor ?? (color && color + fortyPercent)
  const styles = { color, 'background-color': backgroundColor, 'border-color': border }
  return Object.entries(styles)
    .map(([name, value]) => (value ? `${name}: ${value};` : ''))
    .join('')
}
