const view = { key: 'view', text: '查看', type: 'primary' }
const edit = { key: 'edit', text: '编辑', type: 'primary' }
const remove = { key: 'delete', text: '删除', type: 'error' }

/** A template belongs to the brand, and changes no more once a member holds a coupon of it. */
export const templateButtons = (isBrandSystem: boolean, isDelivered?: number) =>
  isBrandSystem && isDelivered !== 1 ? [view, edit, remove] : [view]
