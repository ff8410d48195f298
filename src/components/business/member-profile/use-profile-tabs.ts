import { computed, reactive, shallowRef, watch } from 'vue'
import { businessApi, type BusinessRecord } from '@/api/business'
import { iotApi } from '@/api/device/iot'
import { memberApi } from '@/api/member'
import { fitnessGoalApi } from '@/api/training/fitness-goal'
import { fitnessPlanApi, type TrainingPlan } from '@/api/training/fitness-plan'
import { healthSurveyApi } from '@/api/training/health-survey'
import { usePaging } from '@/hooks/use-paging'
import { useAuthStore } from '@/store/modules/auth.store'
import { log } from '@/utils/log'
import { loadedRows, dataOf } from '@/utils/records-of'
import type { ApiResponse, PageResult } from '@/utils/request'

export type ProfileTab = 'basic' | 'trial' | 'measure' | 'contract' | 'health' | 'goal' | 'plan'

type ListRequest<Query, Item> = (query: Query) => Promise<ApiResponse<PageResult<Item>>>

const askForRows = async <Query extends object, Item>(request: ListRequest<Query, Item>, query: Query) =>
  loadedRows(await dataOf(query, request))

/** The first of a list, newest first, and how many there are. */
async function loadLatest<Query extends object, Item>(request: ListRequest<Query, Item>, query: Query) {
  const { rows, total = rows.length } = await askForRows(request, query)
  return rows.length > 0 && { latest: rows[0], total }
}

const loadTrial = (userId: string) => loadLatest(businessApi.getCourseExperiencePage, { userId, page: 1, size: 10 })

const loadMeasure = (userId: string) =>
  loadLatest(iotApi.commonGetPtMemberBodyMeasurePage, { userId, page: 1, size: 1, coachRole: false, sort: 'create_time,desc' })

async function loadHealth(userId: string) {
  const { totalCount = 0, least } = (await dataOf({ userId }, healthSurveyApi.getUserSurveyHealthCount)) ?? {}
  return least && { latest: least, total: totalCount }
}

/** The plan's own goal; without a plan the member's newest. */
async function loadGoal(userId: string, plan?: Promise<TrainingPlan | undefined>) {
  const id = plan ? (await plan)?.goalRecordId : (await dataOf({ userId }, fitnessGoalApi.listByUserId))?.[0]?.id
  return dataOf(!!id && { id }, fitnessGoalApi.detail)
}

async function loadPlan(id: string, request: Promise<TrainingPlan | undefined>) {
  const volume = dataOf({ id }, fitnessPlanApi.trainingVolume).catch(() => undefined) // the plan is worth showing without it
  const plan = await request
  return plan && { plan, trainingVolume: await volume }
}

export type ContractRecord = BusinessRecord & { isCourse: boolean }

async function loadContracts(userId: string, page: number, size: number) {
  const { isBrandSystem, storeId } = useAuthStore()
  const query = { userId, page, size, sort: 'fbc.create_time,desc', ...(!isBrandSystem && { storeId: String(storeId) }) }
  const [cards, courses] = await Promise.all([
    askForRows(businessApi.getCommonProductCardBizPage, query),
    askForRows(memberApi.commonGetCourseBusinessPage, query),
  ])
  const mark = (records: BusinessRecord[], isCourse: boolean) => records.map((record) => ({ ...record, isCourse }))
  return {
    rows: [...mark(cards.rows, false), ...mark(courses.rows, true)],
    total: (cards.total ?? 0) + (courses.total ?? 0),
  }
}

/** What one tab shows. It is asked for once, and again only after a failure. */
interface Panel<T> {
  data?: T
  state: 'none' | 'loading' | 'ready' | 'failed'
  load: () => Promise<void>
}

function createPanel<T>(request: () => Promise<T | '' | false | undefined>) {
  const panel = reactive({ data: undefined, state: 'none', load }) as Panel<T>

  async function load() {
    if (panel.state === 'loading' || panel.state === 'ready') return
    panel.state = 'loading'
    try {
      panel.data = (await request()) || undefined
      panel.state = 'ready'
    } catch (failure) {
      log('error', 'use-profile-tabs', '获取会员资料失败:', failure) // the request has said why
      panel.state = 'failed'
    }
  }

  return panel
}

/** Both kinds of business, newest first. */
function createContracts(userId: string) {
  const pageOfEach = 10
  const paging = usePaging((page, size) => loadContracts(userId, page, size / 2), 2 * pageOfEach)
  const newestFirst = (a: BusinessRecord, b: BusinessRecord) => (b.businessTime ?? '').localeCompare(a.businessTime ?? '')
  const states = { ready: 'none', refreshing: 'loading', loading: 'loading', end: 'ready', failed: 'failed' } as const
  return reactive({
    data: computed(() => (paging.rows.length ? { records: [...paging.rows].sort(newestFirst), paging } : undefined)),
    state: computed(() => states[paging.state]),
    load: async () => {
      if (!paging.rows.length) await paging.more()
    },
  })
}

function createPlanPanels(userId: string, planId: string) {
  let request: Promise<TrainingPlan | undefined> | undefined
  /** Both tabs read it; a failed one is asked for again. */
  function plan() {
    request ??= dataOf({ id: planId }, fitnessPlanApi.detail).catch((failure) => {
      request = undefined
      throw failure
    })
    return request
  }
  return {
    goal: createPanel(() => loadGoal(userId, planId ? plan() : undefined)),
    plan: createPanel(async () => planId && loadPlan(planId, plan())),
  }
}

const createMemberPanels = (userId: string) => ({
  trial: createPanel(() => loadTrial(userId)),
  measure: createPanel(() => loadMeasure(userId)),
  health: createPanel(() => loadHealth(userId)),
  contract: createContracts(userId),
})

/** What the club knows of a member, tab by tab. Another member or plan gets panels of their own, so that no late answer reaches them. */
export function useProfileTabs(userId: () => string, planId: () => string, tab: () => ProfileTab) {
  const ofMember = shallowRef(createMemberPanels(userId()))
  const ofPlan = shallowRef(createPlanPanels(userId(), planId()))
  const panels = computed(() => ({ ...ofMember.value, ...ofPlan.value }))

  function load() {
    const active = tab()
    if (userId() && active !== 'basic') panels.value[active].load()
  }

  watch(userId, (id) => (ofMember.value = createMemberPanels(id)), { flush: 'sync' })
  watch([userId, planId], ([user, plan]) => (ofPlan.value = createPlanPanels(user, plan)), { flush: 'sync' })
  watch([userId, planId, tab], load, { immediate: true })

  return panels
}
