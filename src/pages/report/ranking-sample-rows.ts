export interface RankedMember {
  rank: number
  name: string
  avatar: string
  storeName: string
  entryCount: number
}

const surnames = ['张', '李', '王', '赵', '陈', '杨', '黄', '周', '吴', '刘']
const stores = [
  ...['朝阳门店朝阳门店朝阳门店朝阳门店', '海淀门店', '西城门店', '东城门店'],
  ...['丰台门店', '通州门店', '大兴门店', '石景山门店'],
]

/** Until the service ranks members. */
export const rankingSampleRows: RankedMember[] = Array.from({ length: 45 }, (_, index) => ({
  rank: index + 1,
  name: `${surnames[index % surnames.length]}${index + 1}`,
  avatar: '/static/avatar.jpeg',
  storeName: stores[index % stores.length],
  entryCount: Math.round(50_000 / (index + 2)),
}))
