import { describe, expect, it } from 'vitest'
import { defaultValues, fieldRules, formRuleSet, readonlyConfigOf, type FormFieldConfig } from './form-field'

const messages = (field: FormFieldConfig) => fieldRules(field).map((rule) => rule.message)
const passes = (field: FormFieldConfig, value: unknown) =>
  fieldRules(field).every(({ required, validator }) => {
    const isMissing = value === undefined || value === ''
    return !(required && isMissing) && (validator?.(value, {} as never) ?? true)
  })

describe('the rules of a field', () => {
  it.each<[string, Partial<FormFieldConfig>, string[]]>([
    ['an input', { type: 'input', required: true }, ['请输入门店']],
    ['a date', { type: 'date', required: true }, ['请选择门店']],
    ['pictures', { type: 'upload', required: true }, ['请上传门店']],
    ['a slot', { type: 'slot', required: true }, ['请输入门店']],
    ['nothing required', { type: 'input' }, []],
    ['an own required rule', { type: 'picker', required: true, rules: { required: true, message: '请选择会员' } }, ['请选择会员']],
    ['an own check', { type: 'input', required: true, rules: [{ message: '太长' }] }, ['请输入门店', '太长']],
  ])('%s', (_, field, expected) => {
    expect(messages({ type: 'input', prop: 'store', label: '门店', ...field })).toEqual(expected)
  })

  it.each<[string, FormFieldConfig, unknown, boolean]>([
    ['a required choice of several left empty', { type: 'checkbox', prop: 'a', required: true }, [], false],
    ['a required text of blanks', { type: 'input', prop: 'a', required: true }, ' ', false],
    ['the same with words of its own', { type: 'input', prop: 'a', required: true, rules: { required: true, message: '请填写' } }, ' ', false],
    ['a region not chosen', { type: 'picker', mode: 'cascade', prop: 'a', required: true }, [], false],
    ['a region', { type: 'picker', mode: 'cascade', prop: 'a', required: true }, [33], true],
    ['required pictures left out', { type: 'upload', prop: 'a', required: true }, [], false],
    ['pictures that may be left out', { type: 'upload', prop: 'a' }, [], true],
    ["an empty list of the page's own part", { type: 'slot', prop: 'a', required: true }, [], true],
    ['a switch that is off', { type: 'switch', prop: 'a', required: true }, false, true],
    ['twenty nines for an amount', { type: 'input', prop: 'a', config: { type: 'digit' } }, '9'.repeat(20), false],
    ['a phone number, which is no amount', { type: 'input', prop: 'a', config: { type: 'number', maxlength: 11 } }, '13800138000', true],
  ])('%s', (_, field, value, expected) => {
    expect(passes(field, value)).toBe(expected)
  })

  it("give way to the page's rules", () => {
    const groups = [{ key: 'store', fields: [{ type: 'input', prop: 'name', required: true }] }]
    const own = [{ message: '门店名称须为1至30个字符' }]
    expect(formRuleSet(groups, { name: own })).toEqual({ name: own })
  })
})

it('a new record has its texts, regions and switches', () => {
  const fields = [
    { type: 'input', prop: 'name' },
    { type: 'input', prop: 'city', defaultValue: '北京' },
    { type: 'input', mode: 'number', prop: 'floors' },
    { type: 'picker', mode: 'cascade', prop: 'region' },
    { type: 'picker', prop: 'kind' },
    { type: 'switch', prop: 'state', config: { activeValue: 1, inactiveValue: 2 } },
  ]
  expect(defaultValues([{ key: 'store', fields }, { key: 'empty' }])).toEqual({ name: '', city: '北京', region: [], state: 2 })
})

describe('a field that is only shown', () => {
  const photos = [{ url: 'a.png' }, { url: 'b.png' }]
  const formatter = () => '两张'
  it.each<[string, Partial<FormFieldConfig>, object]>([
    ['its pictures', { type: 'upload', config: { width: '160rpx' } }, { type: 'image', url: ['a.png', 'b.png'], width: '160rpx' }],
    ['its text before its pictures', { type: 'upload', formatter }, { type: 'format', formatter }],
    ['as the page says', { type: 'input', readonlyConfig: { type: 'number' } }, { type: 'number', key: 'photos' }],
  ])('%s', (_, field, expected) => {
    expect(readonlyConfigOf({ type: '', prop: 'photos', ...field }, { photos })).toMatchObject(expected)
  })
})
