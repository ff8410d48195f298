import { beforeEach, describe, expect, it, vi } from 'vitest'
import { createApp, nextTick, watch } from 'vue'
import { createStores } from '@/store'
import { phone } from '@/test/uni-stub'
import { clearPendingRequests, connectSession } from '@/utils/request'
import { useAnnouncementStore } from './announcement.store'
import { useAreaStore } from './area.store'
import { getScopeStoreId, useAuthStore } from './auth.store'
import { usePermissionStore } from './permission.store'

const brand = { systemId: 1, systemType: 1 }
const shop = { systemId: 2, systemType: 2 }
const stores = [
  { id: 11, name: '滨江店' },
  { id: 12, name: '西湖店' },
]

type Replies = Record<string, unknown>
const replies: Replies = {
  '/listSystem': [brand, shop],
  '/chooseSystem': { member: [{ path: '/member/search' }] },
  '/getInitInfo': { accountInfo: { id: 7, operatorId: 70, name: '周岚' }, brandInfo: { id: 1, name: '维澜' } },
  '/permission/role/listByIds': { 70: [{ code: 'Coach', systemType: 2 }] },
  '/store/listByOperator': stores,
  '/brandComponent': [],
  '/area/tree': [],
}

/** The app as it starts, with what it had stored. */
function startApp() {
  createApp({}).use(createStores())
  const auth = useAuthStore()
  connectSession({ token: () => auth.token, systemType: () => auth.systemType, end: () => auth.logout() })
  return auth
}

/** Answers all that is asked until nothing more comes; a number refuses with that code. */
async function answerAll(changed: Replies = {}) {
  const known = { ...replies, ...changed }
  const { sent } = phone()
  for (let quiet = 0; quiet < 5; quiet++) {
    for (const request of sent.splice(0)) {
      quiet = 0
      const data = known[request.url.replace(/^\/api|\?.*$/g, '')]
      const code = typeof data === 'number' ? data : 0
      request.answer({ statusCode: 200, data: { code, msg: '', data: code ? null : data } })
    }
    await Promise.resolve()
    await new Promise((resolve) => setTimeout(resolve))
  }
}

async function signIn(systemList: object[], changed?: Replies) {
  const auth = startApp()
  auth.setLoginInfo({ token: 'T1', systemList } as Parameters<typeof auth.setLoginInfo>[0])
  await answerAll(changed)
  return auth
}

const closeNotice = () => phone().showModal.mock.calls[0][0].complete()
const noticeText = () => phone().showModal.mock.calls[0]?.[0].content

beforeEach(() => {
  clearPendingRequests()
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {})
})

describe('entering a system', () => {
  it('loads permissions, account with roles and stores, then starts at the home tab', async () => {
    const auth = await signIn([shop])
    auth.handleEnterSystem(2)
    await answerAll()
    expect(auth.staffInfo).toMatchObject({ id: 7, roleList: [{ code: 'Coach' }] })
    expect([auth.isCoach, auth.currentStore?.name, getScopeStoreId()]).toEqual([true, '滨江店', 11])
    expect(usePermissionStore().hasPermissionByPath('member/search/')).toBe(true)
    expect(phone().reLaunch.mock.calls.map(([{ url }]) => url)).toEqual(['/pages/index/index'])
  })

  it('asks again for the regions that signing in did not get', async () => {
    const auth = await signIn([shop], { '/area/tree': 5 })
    auth.handleEnterSystem(2)
    await answerAll({ '/area/tree': [{ code: '33', name: '浙江省', level: 1, pcode: '0' }] })
    expect(useAreaStore().getAreaByCode('33')?.fullName).toBe('浙江省')
  })

  it('takes a second tap for the same wish', async () => {
    const auth = await signIn([shop])
    auth.handleEnterSystem(2)
    auth.handleEnterSystem(2)
    await answerAll()
    expect(phone().showModal).not.toHaveBeenCalled()
    expect(phone().reLaunch).toHaveBeenCalledOnce()
  })

  it('goes on without what failed to load', async () => {
    const auth = await signIn([brand])
    auth.handleEnterSystem(1)
    await answerAll({ '/chooseSystem': 5, '/permission/role/listByIds': 5 })
    expect(auth.staffInfo).toEqual({ id: 7, operatorId: 70, name: '周岚' })
    expect([auth.isCoach, getScopeStoreId(), usePermissionStore().permissionList]).toEqual([false, undefined, null])
    expect(phone().reLaunch).toHaveBeenCalledOnce()
  })

  it('asks again for the account that a weak network kept back, once for all who miss it', async () => {
    const auth = await signIn([shop])
    auth.handleEnterSystem(2)
    await answerAll({ '/getInitInfo': 5 })
    expect(auth.staffId).toBe('')
    const missed = Promise.all([auth.requireEntry(), auth.requireEntry()])
    await answerAll()
    await missed
    expect(auth.staffId).toBe(7)
  })

  it("keeps no rights of the system before, and asks again for its own that didn't come", async () => {
    const auth = await signIn([brand, shop])
    const { hasPermission } = usePermissionStore()
    const rights = () => ['/report', '/member'].map(hasPermission)
    auth.handleEnterSystem(1)
    await answerAll({ '/chooseSystem': { report: [{ path: '/report' }] } })
    auth.handleEnterSystem(2)
    await answerAll({ '/chooseSystem': 5 })
    expect(rights()).toEqual([false, false])
    auth.requireEntry()
    await answerAll({ '/chooseSystem': { member: [{ path: '/member' }] } })
    expect(rights()).toEqual([false, true])
  })

  it('signs nobody out who enters the next system while a page still waits for who this is', async () => {
    const auth = await signIn([brand, shop])
    auth.handleEnterSystem(1)
    await answerAll({ '/getInitInfo': 5 })
    const { sent } = phone()
    const wait = () => new Promise((resolve) => setTimeout(resolve))
    auth.requireEntry()
    await wait()
    auth.requireEntry()
    const before = sent.splice(0)
    auth.handleEnterSystem(2)
    for (const request of before) request.answer({ statusCode: 200, data: { code: 5, data: null } })
    await wait()
    await answerAll()
    expect([auth.staffId, auth.currentStore?.name, noticeText()]).toEqual([7, '滨江店', undefined])
  })

  it('knows that somebody without an account id has no roles, and asks nobody for them', async () => {
    const auth = await signIn([shop])
    auth.handleEnterSystem(2)
    await answerAll({ '/getInitInfo': { accountInfo: { id: 7, name: '周岚' } } })
    expect(await auth.requireEntry()).toBe(true)
  })

  it('asks once more for the stores when their answer got lost: who has none is signed out', async () => {
    const auth = await signIn([shop])
    auth.handleEnterSystem(2)
    const { sent } = phone()
    const [lost] = sent.splice(sent.findIndex(({ url }) => url.includes('/store/listByOperator')), 1)
    lost.answer({ statusCode: 502, data: '' })
    await answerAll()
    expect([auth.isLogin, auth.currentStore?.name, noticeText()]).toEqual([true, '滨江店', undefined])
  })

  it('ends the session when there is no store to work in', async () => {
    const auth = await signIn([shop])
    auth.handleEnterSystem(2)
    await answerAll({ '/store/listByOperator': [] })
    expect(noticeText()).toBe('当前系统已不可用，请重新登录')
    closeNotice()
    expect(auth.isLogin).toBe(false)
  })
})

describe('starting again', () => {
  async function restart(changed: Replies, storeId = 12) {
    const auth = await signIn([shop])
    auth.handleEnterSystem(2)
    await answerAll()
    auth.handleStoreSelection(storeId)
    await nextTick() // stored by now
    phone().reLaunch.mockClear()
    const restarted = startApp()
    restarted.initInfo('appOpen')
    await answerAll(changed)
    return restarted
  }

  it('goes on with the session, its system and its store', async () => {
    const auth = await restart({})
    expect([auth.token, auth.systemType, auth.storeId]).toEqual(['T1', 2, 12])
    expect(phone().showModal).not.toHaveBeenCalled()
  })

  it('knows a coach at every moment: without the roles they would see all records', async () => {
    const auth = await restart({})
    const changes: boolean[] = []
    watch(() => auth.isCoach, (isCoach) => changes.push(isCoach), { flush: 'sync' })
    auth.initInfo('appOpen')
    await answerAll()
    expect([auth.isCoach, changes]).toEqual([true, []])
  })

  it.each([
    ['the system is gone', { '/listSystem': [brand] }, '当前系统已不可用，请重新登录'],
    ['the store is gone', { '/store/listByOperator': stores.slice(0, 1) }, '当前门店不可用，请重新选择门店'],
  ])('says so when %s', async (_, changed, text) => {
    const auth = await restart(changed)
    expect(noticeText()).toBe(text)
    closeNotice()
    expect(auth.isLogin).toBe(false)
    expect(phone().reLaunch).toHaveBeenCalledWith(expect.objectContaining({ url: '/pages/login/index' }))
  })

  it('keeps the stored systems when they can not be asked for', async () => {
    const auth = await restart({ '/listSystem': 5 })
    expect([auth.isLogin, auth.systemList]).toEqual([true, [shop]])
  })

  it('stops where the session has ended', async () => {
    const auth = await restart({ '/listSystem': 3 })
    expect(auth.isLogin).toBe(false)
    expect(phone().showModal).not.toHaveBeenCalled()
    expect(phone().reLaunch).toHaveBeenCalledOnce()
  })

  it('shows the login page to who has no session', async () => {
    await startApp().initInfo('appOpen')
    expect(phone().reLaunch).toHaveBeenCalledWith(expect.objectContaining({ url: '/pages/login/index' }))
    expect(phone().sent).toEqual([])
  })
})

it('forgets everything of the session at logout, also answers that come late', async () => {
  const auth = await signIn([shop])
  phone().setStorageSync('token', 'old')
  phone().setStorageSync('coach-schedule-edit-1', { coachList: [{ name: '罗一舟' }] })
  useAnnouncementStore().latestAnnouncementList = [{ title: '四月排班表' } as never]
  auth.handleEnterSystem(2)
  auth.logout()
  await answerAll()
  expect(auth.$state).toEqual({
    ...{ token: '', systemList: [], currentSystem: {}, staffInfo: undefined, brandInfo: undefined },
    ...{ storeList: [], storeId: '' },
  })
  expect(usePermissionStore().permissionList).toBeNull()
  expect(useAnnouncementStore().latestAnnouncementList).toEqual([])
  expect([...phone().storage.keys()].filter((key) => /token|coach/.test(key))).toEqual([])
})

it.each([
  ['a coach', [{ code: 'Coach', systemType: 2 }], [true, false]],
  ['a coaching manager', [{ code: 'Coach', systemType: 2 }, { code: 'StoreManager', systemType: 2 }], [false, true]],
  ['a coach of the head office', [{ code: 'Coach', systemType: 1 }], [false, false]],
])('knows %s by the roles', async (_, roleList, flags) => {
  const auth = startApp()
  auth.staffInfo = { id: 7, name: '周岚', operatorId: 70, roleList } as never
  expect([auth.isCoach, auth.isStoreManager]).toEqual(flags)
})
