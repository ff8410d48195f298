import { expect, it } from 'vitest'
import type { CellConfig, LabelConfig } from './form-field'
import { formLayout, layOutGroups } from './form-layout'

type Part = { labelConfig?: LabelConfig; layoutConfig?: { cellConfig?: CellConfig } }
const cell = (vertical: boolean): Part => ({ layoutConfig: { cellConfig: { vertical } } })
const label = (position: 'vertical' | 'horizontal'): Part => ({ labelConfig: { position } })

it.each<[string, Part, Part, boolean]>([
  ['the form', {}, {}, false],
  ['the group’s label', label('vertical'), {}, true],
  ['the group’s cell before its label', { ...label('vertical'), ...cell(false) }, {}, false],
  ['the field’s label before the group', cell(true), label('horizontal'), false],
  ['the field’s cell before its label', {}, { ...label('horizontal'), ...cell(true) }, true],
])('%s decides whether the label stands above', (_, group, field, expected) => {
  const groups = [{ key: 'a', ...group, fields: [{ type: 'input', prop: 'b', ...field }] }]
  const [laidOut] = layOutGroups(groups, formLayout('horizontal', {}), false)
  expect(laidOut.fields[0].layoutConfig.cellConfig.vertical).toBe(expected)
})
