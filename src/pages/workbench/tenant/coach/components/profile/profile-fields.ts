import type { FormFieldConfig, FormGroupConfig } from '@/components/common/form/form-field'
import { isPresent } from '@/utils/display-text'
import { CoachTagCategory } from '@/utils/enumerations'
import { plainText } from '@/utils/plain-text'

const shown = (prop: string, label: string): FormFieldConfig => ({ type: 'input', prop, label, edit: false })

/** Drawn by the page's slot of that name. */
const drawn = (slotName: string, prop: string, label: string, more?: Partial<FormFieldConfig>): FormFieldConfig => ({
  type: 'slot',
  slotName,
  prop,
  label,
  ...more,
})

/** Filled by choosing: an empty one is missed in words of its own. */
const chosen = (prop: string, label: string, message = `请选择${label}`) =>
  drawn('chosen', prop, label, { required: true, rules: { required: true, message } })

interface CountWords {
  unit?: string
  placeholder?: string
  /** When it is missing. */
  message?: string
  note: string
}

function count(prop: string, label: string, { unit = '', placeholder = `请输入${label}`, message, note }: CountWords): FormFieldConfig {
  return {
    type: 'input',
    mode: 'decimal',
    prop,
    label,
    required: true,
    rules: { required: true, message: message ?? placeholder },
    config: { isWhole: true, min: 0, inputmode: 'numeric', clearable: true, suffixText: unit, placeholder },
    formatter: (value) => (isPresent(value) ? `${value}${unit}` : '--'),
    note,
  }
}

/** The parts of a profile in the order of their tabs, which is that in which they are checked. */
const parts: Record<string, FormFieldConfig[]> = {
  base: [
    shown('name', '教练姓名'),
    shown('genderName', '性别'),
    shown('phone', '联系方式'),
    drawn('avatar', 'avatar', '头像'),
    drawn('wecom', 'wecomQrCodeUrl', '企业微信二维码'),
    drawn('photos', 'displayPhotoUrlList', '形象展示图片'),
  ],
  job: [
    ...CoachTagCategory.list.map(({ id, name }) => chosen(`tagNames.${id}`, name)),
    count('experienceYear', '从业年限', { unit: '年', note: '可以设置初始值，后续系统会进行自动更新，每年+1' }),
    count('classCount', '累计上课', { unit: '节', note: '可以设置初始值，后续系统会进行自动更新，每上1节+1节，每周更新1次' }),
    drawn('certificates', 'certificationList', '荣誉&职业认证', {
      required: true,
      rules: { required: true, message: '请添加荣誉&职业认证', validator: (list: unknown[]) => list.length > 0 },
    }),
    drawn('certificateCards', 'certificateCards', '', { cell: false }),
    drawn('description', 'description', '个人简介', {
      required: true,
      rules: { required: true, message: '请输入个人简介', validator: (html: string) => !!plainText(html) },
    }),
  ],
  class: [chosen('courseNames', '教练课程'), chosen('storeNames', '上课门店')],
  display: [
    count('displaySort', '教练展示排序', {
      placeholder: '请输入排序',
      message: '请输入教练展示排序',
      note: '从0到N，值越大排名越靠后，默认值为2',
    }),
  ],
}

export const partOf = (prop: string) => Object.keys(parts).find((part) => parts[part].some((field) => field.prop === prop))!

/** One form over all parts, of which one is seen. */
export const profileGroups = (seen: string): FormGroupConfig[] =>
  Object.entries(parts).map(([key, fields]) => ({
    key,
    type: 'card',
    title: key === 'display' ? '前端展示' : '',
    titleAccent: true,
    bordered: true,
    className: key === seen ? '' : 'unseen',
    labelConfig: { width: '212rpx' },
    layoutConfig: { cellConfig: { valueAlign: 'left', center: false } },
    fields,
  }))
