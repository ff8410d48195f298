import type { TrainingOutcome, TrainingVolume } from '../../../src/api/training/fitness-plan'
import type { LessonPreparation } from '../../../src/api/training/lesson-preparation'
import type { TrainingReview } from '../../../src/api/training/fitness-review'
import { ClassStatus } from '../../../src/utils/enumerations/training'
import { wasTrained, type ClassRecord, type ClassRecords } from '../class/classes'
import { addDays } from '../clock'
import type { Random } from '../random'
import { readingsOf, type BodyScanRecords } from './body-scans'
import type { Plan, PlanRecords, Stage } from './plans'
import type { TrainingClub } from './club'

/** A plan's result. What it says of the plan is as it was when it was written. */
export type Review = Omit<TrainingReview, 'recipeList'> & { beforeAfterPhotos: string[]; recipeIds: number[] }
export type Preparation = Omit<LessonPreparation, 'resDto' | 'userPlanId' | 'userStageId'> & {
  createTime: string
  userPlanId?: number
  userStageId?: number
  stage: Partial<Stage>
  actions: Stage['actions']
}

export interface ResultRecords {
  reviews: Review[]
  preparations: Preparation[]
}

/** The classes that a member had while a plan ran, oldest first. */
export const trainedClasses = ({ classes }: ClassRecords, { userId, startDate, endDate }: Plan): ClassRecord[] =>
  classes
    .filter(
      ({ scheduleStartTime, places }) =>
        scheduleStartTime >= startDate &&
        scheduleStartTime <= `${endDate} 23:59:59` &&
        places.some((place) => place.userId === userId && wasTrained(place)),
    )
    .sort((a, b) => a.scheduleStartTime.localeCompare(b.scheduleStartTime))

const [strength, cardio] = [1, 2]

export function volumeOf(records: ClassRecords & Pick<ResultRecords, 'preparations'>, plan: Plan): TrainingVolume {
  const classes = trainedClasses(records, plan)
  const actions = plan.stages.flatMap((stage) => stage.actions)
  const setsOf = (type: number) =>
    actions.filter(({ actionType }) => actionType === type).reduce((sum, { sets = 0 }) => sum + sets, 0)
  const calories = actions.reduce((sum, { sets = 0, reps = 0, actionSnapshot }) => {
    const { caloriesBurned = 0 } = JSON.parse(String(actionSnapshot)) as { caloriesBurned?: number }
    return sum + sets * reps * caloriesBurned
  }, 0)
  return {
    classCount: classes.length,
    classDurationMinutes: classes.reduce((sum, { duration }) => sum + duration, 0),
    trainingCycleDays: plan.durationDays ?? 0,
    stageCount: plan.stages.length,
    preparationCount: records.preparations.filter(({ userPlanId }) => userPlanId === plan.id).length,
    trainingActionSets: setsOf(strength),
    aerobicActionSets: setsOf(cardio),
    totalCalories: Math.round(calories * 100) / 100,
  }
}

/** The targets beside the first and the last scan of the plan's time. */
export function outcomeOf({ bodyScans }: BodyScanRecords, { userId, startDate, endDate, goalSnapshot }: Plan): TrainingOutcome {
  const scans = bodyScans
    .filter((scan) => scan.userId === userId && scan.createTime >= startDate && scan.createTime <= `${endDate} 23:59:59`)
    .map((scan) => ({ ...scan, ...readingsOf(scan) }))
    .filter(({ weight }) => weight !== undefined)
  return { metricList: goalSnapshot?.goalMetricSnapshot ?? [], oldestBodyMeasure: scans[0], latestBodyMeasure: scans.at(-1) }
}

const [reached, partly, missed] = [1, 2, 3]
const summaries = [
  '每周三练坚持了下来，只缺课一次。减脂目标提前完成，深蹲重量从8公斤到16公斤。下一期以增肌为主，重量每两周加一次。',
  '前半程很稳定，最后三周出差较多。动作质量明显提高，下一期把每周次数减到两次，更容易坚持。',
]

/** Plans of the past, most of them reviewed. */
export function makeReviews(club: TrainingClub & PlanRecords, random: Random): Review[] {
  const { today, plans, persons, coachOf, recipes } = club
  return plans
    .filter(({ endDate }) => endDate < today)
    .filter((_, index) => index % 4 !== 3)
    .sort((a, b) => a.endDate.localeCompare(b.endDate))
    .map((plan, index) => {
      const createTime = `${addDays(plan.endDate, 1)} 20:41:00`
      const outcome = outcomeOf(club, plan)
      const person = persons.get(plan.userId)!
      return {
        id: 501 + index,
        userPlanId: plan.id,
        userId: plan.userId,
        reviewName: `${person.name}复盘报告【${coachOf(person).name}教练】${createTime.replace(/\D/g, '').slice(0, 10)}`,
        deliveryResult: [reached, missed, reached, partly][index % 4],
        beforeAfterPhotos: [],
        summaryAdvice: summaries[index % 2],
        dietAdvice: '训练日早餐加一个鸡蛋，晚餐主食减到一拳；每天喝水不少于2升，周末可以有一餐随意。',
        recipeIds: recipes.slice(index % 4, (index % 4) + 3).map(({ id }) => id),
        trainingSummary: volumeOf({ ...club, preparations: [] }, plan),
        trainingOutcome: {
          ...outcome,
          metricList: outcome.metricList?.map((target) => ({
            ...target,
            metricEvaluation: random.chance(0.6) ? '降得稳，没有掉肌肉，继续保持每周称重。' : undefined,
          })),
        },
        createTime,
      }
    })
}

/** Of the classes to come, some members are prepared for: of two in one class only the first. */
export function makePreparations({ now, classes, plans }: TrainingClub & PlanRecords & { now: string }, reviews: Review[]): Preparation[] {
  const closed = new Set(reviews.map(({ userPlanId }) => userPlanId))
  const coming = classes
    .filter(({ scheduleStartTime }) => scheduleStartTime > now)
    .flatMap((lesson) => {
      const place = lesson.places.find(({ status }) => status === ClassStatus.BOOKED)
      const plan = plans.find(({ id, userId }) => userId === place?.userId && !closed.has(id))
      return place && plan ? [{ lesson, place, plan }] : []
    })
  return coming
    .filter((_, index) => index % 3 !== 2)
    .map(({ lesson, place, plan }, index) => {
      const [{ id: userStageId, actions, ...stage }] = plan.stages
      return {
        id: 801 + index,
        classNo: lesson.classNo,
        userId: place.userId,
        trainingGoal: '学会髋部主导的发力',
        lessonIntro: '热身8分钟后进入正题，前两组只求动作稳定，后面再加重量；最后拉伸臀腿10分钟。',
        intensityPref: 2,
        trainingHobby: 1,
        userPlanId: plan.id,
        userStageId,
        coachNotes: '右膝有旧伤，跳跃动作换成踏步。',
        stage,
        actions: actions.slice(0, 4),
        createTime: `${now.slice(0, 10)} 08:${10 + (index % 50)}:00`,
      }
    })
}
