import type { CourseSchedule } from '@/api/business'
import type { FormFieldConfig } from '@/components/common/form/form-field'
import { membersOf } from '../members'
import { mustBeChosen } from './booking'

const everybody = 'all'
/** Everybody, or one member's userId. */
export type Scope = typeof everybody | number | undefined
const [all, oneOfSeveral] = [0, 1]

const hasSeveralSeats = ({ teachingMethod }: CourseSchedule) => Number(teachingMethod) > 1

/** Whom a change is about, as the back end is told. */
export function scopeOf(lesson: CourseSchedule, scope: Scope) {
  if (hasSeveralSeats(lesson) && scope && scope !== everybody) return { scopeType: oneOfSeveral, userIdList: [scope] }
  return { scopeType: all, userIdList: membersOf(lesson).flatMap(({ userId }) => userId || []) }
}

/** Asks whom a change is about, where a class has room for several. */
export function scopeField(lesson: CourseSchedule, label: string, whom: string, showsPhone = false): FormFieldConfig[] {
  if (!hasSeveralSeats(lesson)) return []
  const options = membersOf(lesson)
    .filter(({ userId }) => userId)
    .map(({ userId, userName = '', phone = '' }) => ({ label: showsPhone ? `${userName}(${phone})` : userName, value: userId }))
  return [
    {
      type: 'picker',
      prop: 'scope',
      label,
      placeholder: whom,
      options: [{ label: '所有人员', value: everybody }, ...options],
      ...mustBeChosen(`请选择${whom}`),
    },
  ]
}

/** What stands in the form and can't be changed. */
export const factField = (prop: string, label: string, text?: string): FormFieldConfig => ({
  type: 'input',
  prop,
  label,
  edit: false,
  defaultValue: text || '-',
})

export const reasonField = (label: string, placeholder: string): FormFieldConfig => ({
  type: 'input',
  mode: 'textarea',
  prop: 'reason',
  label,
  config: { placeholder, maxlength: 200, showWordLimit: true, autoHeight: true },
  labelConfig: { position: 'vertical' },
  required: true,
  rules: { required: true, message: placeholder },
})
