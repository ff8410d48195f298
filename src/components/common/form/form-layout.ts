import type { CellConfig, FormFieldConfig, FormGlobalLayout, FormGroupConfig, LabelConfig } from './form-field'

type Position = 'vertical' | 'horizontal'
interface Layout {
  labelConfig: LabelConfig
  cellConfig: CellConfig
}
export type LaidOutField = FormFieldConfig & { labelConfig: LabelConfig; layoutConfig: { cellConfig: CellConfig } }
export type LaidOutGroup = Omit<FormGroupConfig, 'fields'> & { fields: LaidOutField[] }

/** The form's own layout: the defaults of its direction under the settings given. */
export function formLayout(position: Position, given: FormGlobalLayout) {
  const isVertical = position === 'vertical'
  const labelConfig = { show: true, width: isVertical ? '100%' : '190rpx', position, showColon: false, ...given.labelConfig }
  return {
    itemGap: isVertical ? '24rpx' : '0',
    itemPadding: isVertical ? '0' : '10rpx',
    labelValueGap: '10rpx',
    fontSize: '26rpx',
    color: '#000000',
    backgroundColor: 'transparent',
    errorMessageBottom: '44rpx',
    ...given,
    labelConfig,
    cellConfig: { center: !isVertical, vertical: labelConfig.position === 'vertical', ...given.cellConfig },
  }
}

type Part = { labelConfig?: LabelConfig; layoutConfig?: { cellConfig?: CellConfig } }

/** A part's settings over those around it. A position of the label also decides the cell's direction. */
function layOver({ labelConfig, layoutConfig }: Part, around: Layout): Layout {
  const direction = labelConfig?.position ? labelConfig.position === 'vertical' : around.cellConfig.vertical
  const cellConfig = layoutConfig?.cellConfig
  return {
    labelConfig: { ...around.labelConfig, ...labelConfig },
    cellConfig: { ...around.cellConfig, ...cellConfig, vertical: cellConfig?.vertical ?? direction },
  }
}

export function layOutGroups(groups: FormGroupConfig[], form: Layout, bordered: boolean): LaidOutGroup[] {
  return groups.map((group) => {
    const hasBorder = group.bordered || bordered
    const around = layOver(group, form)
    const fields = (group.fields ?? []).map((field) => {
      const { labelConfig, cellConfig } = layOver(field, around)
      const border = field.layoutConfig?.cellConfig?.border ?? hasBorder
      const layoutConfig = { ...group.layoutConfig, ...field.layoutConfig, cellConfig: { ...cellConfig, border } }
      return { ...field, labelConfig, layoutConfig }
    })
    return { ...group, bordered: hasBorder, fields }
  })
}
