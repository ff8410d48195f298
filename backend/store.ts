import { endpoint, type Requests } from './endpoint'
import { id, maybe, paging, text, whole } from './fields'
import { holdsText, matches, pageOf, sortRows } from './lists'
import { storeLabels } from './world/stores'

const noStore = { id: 0, name: '无归属门店', status: 1 }

export const storeRequests = {
  'GET /store/allList': endpoint({ sort: maybe(text), storeId: maybe(id) }, ({ sort, storeId }, { world }) => {
    const stores = sortRows(world.stores, sort)
    return storeId === 0 ? [noStore, ...stores] : stores
  }),

  'GET /store/listByOperator': endpoint({}, (_, { world, staff }) => world.storesOf(staff)),

  'GET /store/detail': endpoint({ storeId: id }, ({ storeId }, { world }) =>
    world.stores.find((store) => store.id === storeId),
  ),

  'GET /store/search/page': endpoint(
    {
      ...paging,
      provinceCode: maybe(text),
      cityCode: maybe(text),
      districtCode: maybe(text),
      status: maybe(whole),
      storeName: maybe(text),
    },
    ({ provinceCode, cityCode, districtCode, status, storeName, ...order }, { world }) => {
      const rows = world.stores.filter(
        (store) => matches(store, { provinceCode, cityCode, districtCode, status }) && holdsText(store.name, storeName),
      )
      return pageOf(rows, order)
    },
  ),

  'GET /store/storeLabel/list': endpoint({}, () => storeLabels),
} satisfies Requests
