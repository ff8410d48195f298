import { computed } from 'vue'
import { fitnessGoalApi } from '@/api/training/fitness-goal'
import type { TrainingPlan } from '@/api/training/fitness-plan'
import { fitnessPlanTemplateApi } from '@/api/training/plan-template'
import { useDependentList, useDependentRecord } from '@/hooks/use-dependent-list'
import { textOrDashes } from '@/utils/display-text'
import { isConfirmed } from '@/utils/is-confirmed'
import { isSameId } from '@/utils/same-id'
import { valuesOfTemplate, type PlanFormValues } from './plan-values'

/** By their ids. A choice that is gone keeps the name under which the plan knew it. */
function optionsOf(entries: { id: number; name?: string }[], chosen: { id: string; name?: string }) {
  const options = entries.map(({ id, name }) => ({ label: textOrDashes(name), value: String(id) }))
  const isGone = chosen.id && !options.some(({ value }) => value === chosen.id)
  return isGone ? [...options, { label: textOrDashes(chosen.name), value: chosen.id }] : options
}

/** What a plan can be linked with and begin from: the member's goals, and templates. */
export function usePlanChoices(values: PlanFormValues, plan?: TrainingPlan) {
  const goals = useDependentList(() => !!values.userId && { userId: values.userId }, fitnessGoalApi.listByUserId)
  const goal = useDependentRecord(() => !!values.goalRecordId && { id: values.goalRecordId }, fitnessGoalApi.detail)
  const templates = useDependentList(() => ({ page: 1, size: 999 }), fitnessPlanTemplateApi.page)

  /** The template that was taken last, and the stages as it or the plan brought them. */
  const taken = () => ({ id: values.planTemplateId, stages: JSON.stringify(values.stages) })
  let latest = taken()

  async function loadTemplate(id: string) {
    const isUntouched = taken().stages === latest.stages
    if (!isUntouched && !(await isConfirmed('更换模板会替换已编排的训练阶段，确定更换吗？'))) return undefined
    return (await fitnessPlanTemplateApi.detail({ id }).catch(() => undefined))?.data // the request has said why
  }

  async function applyTemplate() {
    const id = values.planTemplateId
    if (isSameId(id, latest.id)) return
    const template = await loadTemplate(id)
    if (!isSameId(id, values.planTemplateId)) return
    if (template) {
      Object.assign(values, valuesOfTemplate(template))
      latest = taken()
    } else values.planTemplateId = latest.id
  }

  return {
    /** Until then the plan has its id, but not what it brings. */
    hasTemplateCome: () => isSameId(values.planTemplateId, latest.id),
    goals,
    goal,
    templates,
    goalOptions: computed(() => optionsOf(goals.rows, { id: values.goalRecordId, name: plan?.goalSnapshot?.name })),
    templateOptions: computed(() =>
      optionsOf(templates.rows.map(({ id, templateName: name }) => ({ id, name })), { id: values.planTemplateId }),
    ),
    applyTemplate,
  }
}
