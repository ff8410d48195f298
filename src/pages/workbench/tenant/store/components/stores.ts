import { storeApi, type Store, type StorePageQuery } from '@/api/store'
import type { ListDescription } from '@/components/business/use-record-list'
import type { RecordField } from '@/components/common/record-card'
import { useAreaStore } from '@/store/modules/area.store'
import { StoreStatus } from '@/utils/enumerations'
import { idTexts } from '@/utils/list-query'

function statusTag({ status = 0 }: Store) {
  const { name, color } = StoreStatus.getItem(status) ?? StoreStatus.list[1]
  return { label: name, color, outlined: true }
}

/** Drawn from the store each time: the names of regions may come after it. */
export const storeFields = (store: Store): RecordField[] => [
  { key: 'name', label: '门店名称', value: store.name, isName: true },
  { key: 'area', label: '所在区域', value: useAreaStore().getAreaByCode(store.districtCode)?.fullName ?? store.districtCode },
  { key: 'address', label: '详细地址', value: store.address },
  { key: 'phone', label: '客服电话', value: store.servicePhone },
  { key: 'end', label: '系统到期时间', value: store.serviceExpireTime },
  { key: 'status', label: '状态', tags: [statusTag(store)] },
]

export const storeList: ListDescription<Store, StorePageQuery, Store> = {
  searchPlaceholder: '请输入门店名称',
  filterColumns: () => [
    { key: 'area', title: '所在区域', type: 'selector-area', attrs: { partial: true } },
    { key: 'status', title: '状态', type: 'radio', options: StoreStatus.options },
  ],
  request: storeApi.getStorePage,
  toQuery({ keyword: storeName, area, status }) {
    const [provinceCode, cityCode, districtCode] = idTexts(area)
    return { provinceCode, cityCode, districtCode, status, storeName, sort: 'create_time,desc' }
  },
  toRow: (store) => store,
  emptyText: '没有符合条件的门店',
  pageSize: 20,
}
