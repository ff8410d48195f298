/** How a picture of the app is drawn: a Phosphor icon, a file in art/drawings, or a drawing made here. */
export interface Picture {
  icon?: string
  drawing?: string
  /** The drawing itself. */
  svg?: string
  color?: string
  /** Pixels, three times the size shown. */
  size?: number
}

export const act = '#016fde'
export const ink = '#26292c'
export const label = '#5f6570'
export const quiet = '#7f7f7f'
export const ok = '#019b39'
export const care = '#ff2e1f'
export const wait = '#ff7700'
export const rest = '#a3a9b5'

/** Sections and shortcuts: two tones of blue. */
export const shortcut = (icon: string, color = act): Picture => ({ icon: `${icon}-duotone`, color })
/** Small icons in bars and rows. */
export const small = (icon: string, color = label): Picture => ({ icon, color, size: 96 })
export const drawing = (name: string, size: number): Picture => ({ drawing: name, size })

/** The same kind of picture for many names: { file: icon }. */
export const each = (names: Record<string, string>, nameOf: (name: string) => string, draw: (icon: string) => Picture) =>
  Object.fromEntries(Object.entries(names).map(([name, icon]) => [nameOf(name), draw(icon)]))

export const svg = (width: number, height: number, body: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${body}</svg>`

export const words = (text: string, x: number, y: number, size: number, color: string, anchor = 'middle') =>
  `<text x="${x}" y="${y}" text-anchor="${anchor}" font-family="Noto Sans CJK SC" font-weight="600" font-size="${size}" fill="${color}">${text}</text>`

/** A short word on its ground, as tags have it. */
export const tag = (text: string, color: string, ground: string): Picture => ({
  size: 192,
  svg: svg(64, 32, `<rect width="64" height="32" rx="6" fill="${ground}"/>${words(text, 32, 22.5, 19, color)}`),
})

/** The number before a heading. */
export const numeral = (value: string | number, color = act, ground = '#e6f3ff'): Picture => ({
  size: 144,
  svg: svg(48, 48, `<rect width="48" height="48" rx="12" fill="${ground}"/>${words(String(value), 24, 34, 28, color)}`),
})

/** A filled disc with a letter or sign, such as a place in a ranking. */
export const disc = (text: string | number, ground: string, color = '#fff'): Picture => ({
  size: 144,
  svg: svg(48, 48, `<circle cx="24" cy="24" r="21" fill="${ground}"/>${words(String(text), 24, 33, 25, color)}`),
})

export const heading = (text: string, color = '#fff'): Picture => ({
  size: 780,
  svg: svg(260, 60, words(text, 2, 45, 42, color, 'start')),
})

/** A wide ground with the light of a card. */
export const banner = (from: string, to: string, width = 351, height = 72): Picture => ({
  size: width * 3,
  svg: svg(
    width,
    height,
    `<defs><linearGradient id="g"><stop offset="0" stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>
     <rect width="${width}" height="${height}" rx="10" fill="url(#g)"/>
     <circle cx="${width - 34}" cy="${height * 0.2}" r="${height * 0.72}" fill="#fff" fill-opacity=".14"/><circle cx="${width - 84}" cy="${height}" r="${height * 0.4}" fill="#fff" fill-opacity=".12"/>`,
  ),
})
