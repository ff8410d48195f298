import type { PlanTemplate } from '../../src/api/training/plan-template'
import type { Staff } from '../../src/api/staff/staff'
import { SystemType } from '../../src/utils/enumerations/system'
import { TemplateType } from '../../src/utils/enumerations/training'
import { endpoint, type Call, type Requests } from '../endpoint'
import { id, maybe, paging, text, whole, type Taken } from '../fields'
import { holdsText, matches, nextId, pageOf } from '../lists'
import { operatorName } from '../names'
import { Refusal } from '../refusal'
import { trainTypeName } from '../world/training/goals'
import { keepStages, type Template } from '../world/training/plans'
import type { World } from '../world/world'
import { bareIds } from './goals'
import { checkPlan, planFields } from './stages'

const content = { ...planFields, templateName: text, templateType: whole }

/** Head office keeps the public ones, everybody their own. */
const kindFor = ({ systemType }: Pick<Call, 'systemType'>) =>
  systemType === SystemType.BRAND ? TemplateType.PUBLIC : TemplateType.PERSONAL

function ownTemplate(world: World, templateId: number, staff: Staff, call: Pick<Call, 'systemType'>) {
  const template = world.planTemplates.find((entry) => entry.id === templateId)
  if (!template) throw new Refusal('计划模板不存在')
  const kind = kindFor(call)
  if (template.templateType !== kind || (kind === TemplateType.PERSONAL && template.createUser !== staff.operatorId))
    throw new Refusal('只能修改自己的计划模板')
  return template
}

function checkTemplate(form: Taken<typeof content>) {
  if (!form.templateName || form.templateName.length > 30) throw new Refusal('模板名称须为1至30个字')
  checkPlan(form)
}

const showTemplate = (world: World, template: Template): PlanTemplate => ({
  ...template,
  goalDirectionName: trainTypeName(template.goalDirection),
  createUserName: operatorName(world, template.createUser),
  usageCount: world.plans.filter(({ planTemplateId }) => planTemplateId === template.id).length,
})

export const planTemplateRequests = {
  'POST /fitnessPlanTemplate/add': endpoint(content, (form, { world, staff, systemType }) => {
    checkTemplate(form)
    if (form.templateType !== kindFor({ systemType })) throw new Refusal('不能在此系统创建这种模板')
    const templateId = nextId(world.planTemplates)
    const stages = keepStages(world.actions, form.stages, templateId)
    world.planTemplates.push({ ...form, id: templateId, stages, createUser: staff.operatorId, createTime: world.clock.time() })
  }),
  'POST /fitnessPlanTemplate/edit': endpoint({ id, ...content }, ({ id: templateId, ...form }, { world, staff, systemType }) => {
    const template = ownTemplate(world, templateId, staff, { systemType })
    checkTemplate(form)
    const { templateType } = template
    Object.assign(template, form, { templateType, stages: keepStages(world.actions, form.stages, templateId) })
  }),
  'POST /fitnessPlanTemplate/delete': endpoint(bareIds, ([templateId], { world, staff, systemType }) => {
    const template = ownTemplate(world, templateId, staff, { systemType })
    world.planTemplates.splice(world.planTemplates.indexOf(template), 1)
  }),

  'GET /fitnessPlanTemplate/search/page': endpoint(
    { ...paging, templateName: maybe(text), templateType: maybe(whole), goalDirection: maybe(text) },
    ({ templateName, templateType, goalDirection, ...take }, { world }) => {
      const rows = world.planTemplates.filter(
        (template) => matches(template, { templateType, goalDirection }) && holdsText(template.templateName, templateName),
      )
      const page = pageOf(rows, take)
      return { ...page, records: page.records.map((template) => showTemplate(world, template)) }
    },
  ),
  'GET /fitnessPlanTemplate/search/detail': endpoint({ id }, (take, { world }) => {
    const template = world.planTemplates.find((entry) => entry.id === take.id)
    return template && showTemplate(world, template)
  }),
} satisfies Requests
