/** What coaches want to know of a member while they plan. */
export const profileTabs = [
  { value: 'basic' as const, label: '基础信息' },
  { value: 'trial' as const, label: '体验课信息' },
  { value: 'measure' as const, label: '体测信息' },
  { value: 'contract' as const, label: '签约信息' },
  { value: 'health' as const, label: '健康档案' },
  { value: 'goal' as const, label: '训练目标' },
]
