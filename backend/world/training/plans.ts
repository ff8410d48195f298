import type { FitnessAction } from '../../../src/api/training/fitness-library'
import type { PlanForm, PlanStageRecord, StageActionRecord, TrainingPlan } from '../../../src/api/training/fitness-plan'
import type { PlanTemplate } from '../../../src/api/training/plan-template'
import { FrequencyUnit, TemplateType } from '../../../src/utils/enumerations/training'
import { addDays, daysBetween } from '../clock'
import type { Random } from '../random'
import { goalSnapshot, type Goal } from './goals'
import type { TrainingClub } from './club'

export type Plan = Omit<PlanForm, 'stages' | 'userId'> &
  Pick<TrainingPlan, 'id' | 'createTime' | 'goalSnapshot'> & { userId: number; stages: Stage[] }
export type Template = Omit<PlanTemplate, 'stages' | 'goalDirectionName' | 'createUserName' | 'usageCount'> & {
  stages: Stage[]
  createUser: number
}
export type Stage = PlanStageRecord & { id: number; actions: StageActionRecord[] }

export interface PlanRecords {
  plans: Plan[]
  planTemplates: Template[]
}

/** An action keeps the library's entry as it was; it travels as JSON text. */
export function keepActions(library: (FitnessAction & { tagIds?: number[] })[], actions: StageActionRecord[]): StageActionRecord[] {
  return actions.map((action) => {
    const { tagIds: _tags, ...entry } = library.find(({ id }) => id === Number(action.actionId)) ?? { actionName: action.actionName }
    return { ...action, actionSnapshot: JSON.stringify(entry) }
  })
}

/** Stages go by their place: the one that takes it over keeps the id, for lessons were prepared from it. */
export const keepStages = (library: FitnessAction[], stages: PlanStageRecord[], ownerId: number): Stage[] =>
  stages.map((stage) => ({
    ...stage,
    id: ownerId * 10 + (stage.sortOrder ?? 0),
    actions: keepActions(library, stage.actions ?? []),
  }))

interface TemplateLine {
  name: string
  direction: string
  days: number
  perWeek: number
  intro: string
  notes: string
  stages: [name: string, intro: string, sessions: number, actions: string][]
}

const templates: TemplateLine[] = [
  {
    name: '女性减脂塑形8周', direction: '2', days: 56, perWeek: 3, notes: '每两周复测一次体成分；出现膝盖不适时改用臀桥和壶铃动作。',
    intro: '前三周找回发力感觉、养成每周三练的习惯；后五周提高心率区间，减脂的同时保住肌肉。训练日多喝水，蛋白质每天不少于90克。',
    stages: [
      ['基础激活', '纠正骨盆前倾，激活臀部与核心；动作以自重和轻负重为主，每次课后拉伸10分钟。', 10, '高脚杯深蹲,俯身哑铃划船,臀桥,开合跳'],
      ['燃脂强化', '提高心率区间，力量与有氧交替；组间休息控制在45秒以内。', 14, '保加利亚分腿蹲,罗马尼亚硬拉,壶铃摆动,登山跑,波比跳'],
    ],
  },
  {
    name: '增肌入门12周', direction: '1', days: 84, perWeek: 3, notes: '每两周加一次重量，动作变形时先减重量。',
    intro: '从五个基本动作开始，先学会稳定发力，再逐步加重量。每次课记录组数和重量。',
    stages: [
      ['学会动作', '熟悉深蹲、硬拉、卧推与划船的轨迹，重量以能做15次为准。', 12, '高脚杯深蹲,罗马尼亚硬拉,俯卧撑,坐姿器械划船'],
      ['加重量', '每次课主项五组，其余三组；组间充分休息。', 12, '杠铃深蹲,杠铃卧推,俯身哑铃划船,哑铃肩推'],
      ['突破与巩固', '冲击新的重量，最后一周减量并复测。', 12, '杠铃深蹲,杠铃卧推,罗马尼亚硬拉,哑铃弯举,倒蹬'],
    ],
  },
  {
    name: '产后核心恢复6周', direction: '5', days: 42, perWeek: 2, notes: '开始前确认医生允许运动；不做憋气用力的动作。',
    intro: '从呼吸和骨盆稳定开始，循序渐进地恢复核心力量。',
    stages: [['唤醒核心', '每组都先呼气再发力，感受腹部收紧。', 6, '臀桥,单腿臀桥,仰卧桥式伸展'], ['恢复力量', '加入站姿动作，注意骨盆不倾斜。', 6, '弓步蹲,弹力带划船,高脚杯深蹲']],
  },
  {
    name: '周末体能挑战4周', direction: '4', days: 28, perWeek: 2, notes: '',
    intro: '两次课都以循环训练为主，适合已有运动基础的会员。',
    stages: [['循环训练', '六个动作一轮，完成四轮，轮间休息两分钟。', 8, '波比跳,登山跑,壶铃摆动,开合跳,俯卧撑,弓步蹲']],
  },
]

export function makeTemplates({ today, actions, coaches }: TrainingClub): Template[] {
  const byName = new Map(actions.map((action) => [action.actionName, action]))
  return templates.map((line, index) => {
    const isPublic = index < 2
    const stages = line.stages.map(([stageName, stageIntro, suggestedSessions, names], sortOrder): PlanStageRecord => ({
      stageName,
      stageIntro,
      suggestedSessions,
      sortOrder,
      actions: names.split(',').map((name, place) => {
        const { id, actionName, actionType, sets = 3, reps = 12, restSeconds = 60, thumbnailUrl } = byName.get(name)!
        return { actionId: id, actionName, actionType, sets, reps, restSeconds, sortOrder: place, thumbnailUrl }
      }),
    }))
    return {
      id: 401 + index,
      templateName: line.name,
      templateType: isPublic ? TemplateType.PUBLIC : TemplateType.PERSONAL,
      goalDirection: line.direction,
      planIntro: `<p>${line.intro}</p>`,
      durationDays: line.days,
      totalSessions: (line.days / 7) * line.perWeek,
      frequencyValue: line.perWeek,
      frequencyUnit: FrequencyUnit.WEEK,
      coachNotes: line.notes,
      stages: keepStages(actions, stages, 401 + index),
      createUser: isPublic ? 5001 : coaches[index % coaches.length].operatorId,
      createTime: `${addDays(today, -90 + index * 12)} 11:00:00`,
    }
  })
}

const planNames = ['春季减脂塑形', '力量进阶第二期', '找回核心', '夏天之前', '每周三练']

/** One for most who have a goal, and for some who have none. Whoever trains next comes first. */
export function makePlans(club: TrainingClub, goals: Goal[], planTemplates: Template[], random: Random): Plan[] {
  const { today, trainees, actions } = club
  const plans = trainees.flatMap((person): Omit<Plan, 'id'>[] => {
    const goal = goals.find(({ userId }) => userId === person.userId)
    if (!random.chance(goal ? 0.8 : 0.3)) return []
    const template = planTemplates.find(({ goalDirection }) => goal?.goalTags.includes(goalDirection)) ?? random.pick(planTemplates)
    const startDate = addDays(today, -random.whole(5, 70))
    const endDate = addDays(startDate, template.durationDays! - 1)
    const createTime = `${addDays(startDate, -2)} 15:00:00`
    return [
      {
        userId: person.userId,
        planTemplateId: template.id,
        goalRecordId: goal?.id,
        goalSnapshot: goal && goalSnapshot(goal),
        planName: random.pick(planNames),
        goalDirection: template.goalDirection,
        planIntro: template.planIntro,
        intensityPref: random.pick(['1', '2', '3']),
        trainingHobby: random.pick(['1', '2', '3', '4']),
        startDate,
        endDate,
        durationDays: daysBetween(startDate, endDate) + 1,
        totalSessions: template.totalSessions,
        frequencyValue: template.frequencyValue,
        frequencyUnit: template.frequencyUnit,
        expectedWeekDays: ['1', '3', '5'].slice(0, template.frequencyValue!),
        expectedClassTime: random.pick(['19:00', '10:00', '']),
        coachNotes: template.coachNotes,
        stages: template.stages,
        createTime,
      },
    ]
  })
  return plans.sort((a, b) => a.createTime.localeCompare(b.createTime)).map((plan, index) => {
    const id = 26_001 + index
    return { id, ...plan, stages: keepStages(actions, plan.stages, id) }
  })
}
