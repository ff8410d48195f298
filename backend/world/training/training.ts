import { ClassStatus } from '../../../src/utils/enumerations/training'
import type { ClassRecords } from '../class/classes'
import type { CoachRecords } from '../class/coaches'
import { isCourseMember, type MemberRecords } from '../member/records'
import { Random } from '../random'
import type { PeopleRecords } from '../staff/people'
import type { Tools } from '../tools'
import { makeBodyScans, type BodyScanRecords } from './body-scans'
import type { TrainingClub } from './club'
import { makeGoals, type Goal } from './goals'
import { makeLibrary, type LibraryRecords } from './library'
import { makePlans, makeTemplates, type PlanRecords } from './plans'
import { makeQuestionnaires } from './questionnaires'
import { makePreparations, makeReviews, type ResultRecords } from './results'
import { makeSurveys, type SurveyRecords } from './surveys'

export interface TrainingRecords extends BodyScanRecords, LibraryRecords, SurveyRecords, PlanRecords, ResultRecords {
  goals: Goal[]
}

const most = 60

type Club = MemberRecords & ClassRecords & CoachRecords & PeopleRecords

/** Every test starts a fresh club, most of them at the same time. */
let lastMade: { key: string; records: Omit<TrainingRecords, keyof LibraryRecords> } | undefined

/** The coaches' notebook: what members said, want, do and reach. */
export function makeTraining(tools: Tools, club: Club): TrainingRecords {
  // Its pictures belong to the club's own storage.
  const library = makeLibrary(tools)
  const key = [tools.clock.time(), tools.files.host, club.members.length].join()
  if (lastMade?.key !== key) lastMade = { key, records: train(tools, library, club) }
  const records = structuredClone(lastMade.records)
  for (const review of records.reviews)
    if (review.id % 4) review.beforeAfterPhotos = [false, true].map((isAfter) => tools.files.body(review.userId, isAfter))
  return { ...library, ...records }
}

function train(tools: Tools, library: LibraryRecords, { members, classes, evaluations, staff, ...club }: Club) {
  // Chance of its own: the rest of the club stays as it is.
  const random = new Random(9)
  const today = tools.clock.day()
  const now = tools.clock.time()
  const scans = makeBodyScans(tools, { members }, club)
  const booked = new Set(
    classes
      .filter(({ scheduleStartTime }) => scheduleStartTime > now)
      .flatMap(({ places }) => places.filter(({ status }) => status === ClassStatus.BOOKED).map(({ userId }) => userId)),
  )
  const own = members.filter((person) => isCourseMember(person) && person.coachId)
  const trainees = [...own.filter(({ userId }) => booked.has(userId)), ...own.filter(({ userId }) => !booked.has(userId))].slice(0, most)
  const coachIds = new Set(club.coaches.map(({ staffId }) => staffId))
  const records: TrainingClub = {
    ...{ today, classes, evaluations, trainees },
    ...scans,
    ...library,
    persons: new Map(members.map((person) => [person.userId, person])),
    coaches: staff.filter(({ id }) => coachIds.has(id)),
    coachOf: ({ coachId }) => staff.find(({ id }) => id === coachId)!,
  }
  const questionnaires = makeQuestionnaires()
  const goals = makeGoals(records, random)
  const planTemplates = makeTemplates(records)
  const plans = makePlans(records, goals, planTemplates, random)
  const reviews = makeReviews({ ...records, plans, planTemplates }, random)
  return {
    ...scans,
    questionnaires,
    surveys: makeSurveys(records, random, questionnaires),
    goals,
    planTemplates,
    plans,
    reviews,
    preparations: makePreparations({ ...records, plans, planTemplates, now }, reviews),
  }
}
