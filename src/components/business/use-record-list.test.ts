import { beforeEach, expect, it } from 'vitest'
import { createApp } from 'vue'
import { createStores } from '@/store'
import { useAuthStore } from '@/store/modules/auth.store'
import { emptyPage } from '@/utils/request'
import { useRecordList } from './use-record-list'

interface Query {
  name: string
  storeId?: number | string
  kind?: number
  staffIds?: number[]
}

beforeEach(() => void createApp({}).use(createStores()))

/** What a list asks for with each of these filters. */
async function ask(...filters: Record<string, unknown>[]) {
  const asked: Query[] = []
  const page = useRecordList({
    filterColumns: () => [],
    toQuery: ({ name = '', ...filter }, { storeId = filter.storeId }) => ({ ...filter, name, storeId }),
    request: async (query: Query) => {
      asked.push(JSON.parse(JSON.stringify(query)))
      return emptyPage
    },
    toRow: () => undefined,
  })
  for (const filter of filters) {
    page.setFilter(filter)
    await page.reload()
  }
  return asked
}
const whole = { page: 1, size: 10 }

it('asks with a cleared filter as with one that nobody has touched, and for what has the code 0', async () => {
  const cleared = { name: ' ', storeId: null, kind: '', staffIds: [] }
  expect(await ask({}, cleared, { ...cleared, kind: 0, staffIds: [7] })).toEqual([
    { ...whole, name: '' },
    { ...whole, name: '' },
    { ...whole, name: '', kind: 0, staffIds: [7] },
  ])
})

it.each([
  ['a store its own', 2, 101],
  ['head office the chosen one, whatever store somebody worked in before', 1, 102],
])('lists of %s', async (_, systemType, storeId) => {
  useAuthStore().$patch({ currentSystem: { systemId: 1, systemType }, storeId: 101 } as never)
  expect(await ask({ storeId: 102 })).toEqual([{ ...whole, name: '', storeId }])
})

it('lets several be chosen again after a tab that hides the field', () => {
  const request = async () => emptyPage
  const list = { filterColumns: () => [], defaultFilter: () => ({ staffIds: [7] }), toQuery: () => ({}), request, toRow: () => undefined }
  const { filterData, setFilter } = useRecordList(list)
  setFilter({ kind: 1 })
  expect(filterData.value).toEqual({ kind: 1, staffIds: [] })
})
