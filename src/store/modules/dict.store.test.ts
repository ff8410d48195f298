import { beforeEach, expect, it } from 'vitest'
import { createApp } from 'vue'
import { createStores } from '@/store'
import { phone } from '@/test/uni-stub'
import { clearPendingRequests, connectSession } from '@/utils/request'
import { useAuthStore } from './auth.store'
import { useConfigStore, type MemberTypeTag } from './config.store'
import { useDictStore } from './dict.store'

const entry = { id: 3, name: '自然到店', code: 'walk-in' }

function signIn(systemType: number) {
  createApp({}).use(createStores())
  const auth = useAuthStore()
  auth.$patch({ token: 'T1', currentSystem: { systemId: 1, systemType }, storeId: 11 })
  connectSession({ token: () => auth.token, systemType: () => auth.systemType, end: () => {} })
  return auth
}

const lastSent = () => phone().sent[phone().sent.length - 1]
const answer = (data: unknown) => lastSent().answer({ statusCode: 200, data: { code: 0, data } })

beforeEach(clearPendingRequests)

it('asks for the words of the store, and in the head office for those of the brand', async () => {
  signIn(2)
  useDictStore().getSourceList()
  expect(lastSent().url).toBe('/api/brand/dict/list?groupCode=user_source&storeId=11')
  useDictStore().getFollowUpTypeList()
  expect(lastSent().url).toBe('/api/brand/dict/list?groupCode=user_follow_up_type')
  signIn(1)
  useDictStore().getUserLevelList()
  expect(lastSent().url).toBe('/api/brand/dict/list?groupCode=user_level')
})

it.each([
  ['a list', [entry], [entry]],
  ['a list in an object', { list: [entry] }, [entry]],
  ['an empty object', { list: null }, []],
  ['a single entry', entry, [entry]],
  ['ids that are text', [{ ...entry, id: '3' }], [entry]],
  ['an id too long for a number', [{ ...entry, id: '1955526122200367106' }], [{ ...entry, id: '1955526122200367106' }]],
  ['nothing', null, []],
])('reads %s', async (_, data, entries) => {
  signIn(2)
  const loaded = useDictStore().getSourceList()
  answer(data)
  expect(await loaded).toEqual(entries)
  expect(useDictStore().sourceCache).toEqual(entries)
})

it('answers from memory where that will do, and two at once with one request', async () => {
  signIn(2)
  const dict = useDictStore()
  const both = Promise.all([dict.getIntentionList(false), dict.getIntentionList()])
  expect(phone().sent).toHaveLength(1)
  answer({ user_consume_intention: [entry] })
  expect(await both).toEqual([[entry], [entry]])
  expect(await dict.getIntentionList(false)).toEqual([entry])
  expect(phone().sent).toHaveLength(1)
})

it('takes a group that is no list for an empty one', async () => {
  signIn(2)
  const loaded = useDictStore().getIntentionList()
  answer({ user_consume_intention: { total: 0 } })
  expect(await loaded).toEqual([])
})

it('forgets the words with the session, also those that come late', async () => {
  const auth = signIn(2)
  const dict = useDictStore()
  const loaded = dict.getUserTagList()
  answer([entry])
  await loaded
  expect(dict.userTagCache).toEqual([entry])
  const late = dict.getSourceList()
  auth.logout()
  expect(dict.userTagCache).toEqual([])
  answer([entry])
  await expect(late).rejects.toBeDefined()
  expect(dict.sourceCache).toEqual([])
})

it.each([
  ['system', { currentSystem: { systemId: 2, systemType: 2 } }],
  ['store', { storeId: 12 }],
])('forgets the words of one %s in another', async (_, place) => {
  const auth = signIn(2)
  const [dict, config] = [useDictStore(), useConfigStore()]
  const loaded = [dict.getSourceList(), config.getMemberTypes()]
  phone().sent.forEach((request) => request.answer({ statusCode: 200, data: { code: 0, data: [entry] } }))
  await Promise.all(loaded)
  expect([dict.sourceCache, config.memberTypes]).toMatchObject([[entry], [entry]])
  auth.$patch(place)
  expect([dict.sourceCache, config.memberTypes]).toEqual([[], []])
})

it.each([
  ['system', { currentSystem: { systemId: 2, systemType: 1 } }],
  ['store', { storeId: 12 }],
])('takes no words for those of another %s that were asked for in the last one', async (_, place) => {
  const auth = signIn(2)
  const [dict, config] = [useDictStore(), useConfigStore()]
  const late = [dict.getFollowUpTypeList(), config.getMemberTypes()]
  auth.$patch(place)
  const loaded = dict.getFollowUpTypeList()
  const own = { ...entry, name: '电话' }
  answer([own])
  await loaded
  phone().sent.slice(0, 2).forEach((request) => request.answer({ statusCode: 200, data: { code: 0, data: [entry] } }))
  await Promise.allSettled(late)
  expect([dict.followUpTypeCache, config.memberTypes]).toEqual([[own], []])
})

it('knows which kind of member a tag names', async () => {
  signIn(2)
  const config = useConfigStore()
  const loaded = config.getMemberTypes()
  answer([
    { id: 1, name: '持卡会员' },
    { id: 2, name: '体验' },
  ])
  expect(await loaded).toBe(true)
  expect(config.memberTypes.map((tag: MemberTypeTag) => tag.memberType)).toEqual(['cardMember', undefined])
})
