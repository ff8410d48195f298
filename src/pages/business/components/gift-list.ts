import { businessApi, type GiftRecordQuery } from '@/api/business'
import type { GiftRecord } from '@/api/member'
import { formatDateTimeOrDash, maskPhone, textOrDash } from '@/utils/display-text'
import { ActivationType, anyMember, ProductCategory } from '@/utils/enumerations'
import type { Fact } from '@/utils/grid'
import { dayRange } from '@/utils/list-query'
import { openPage } from '@/utils/navigation'
import { memberTypeOptions, type MemberRecordList } from './member-record-list'
import { one } from '@/components/business/use-record-list'

export const isUsed = (gift: Pick<GiftRecord, 'isUsed'>) => Number(gift.isUsed) === 1
export const isCourseGift = ({ cardCategory }: Pick<GiftRecord, 'cardCategory'>) => cardCategory === ProductCategory.COURSE
export const giftKind = (gift: Pick<GiftRecord, 'cardCategory'>) => (isCourseGift(gift) ? '赠私教课' : '赠体验卡')
export const activationOf = ({ activeType, activateType }: GiftRecord) => ActivationType.get(Number(activeType ?? activateType))
export const giftName = ({ cardName, spuName }: GiftRecord) => textOrDash(cardName || spuName)
export const giftCourses = ({ courseNames, courseName }: GiftRecord) =>
  courseNames?.length ? courseNames : courseName ? [courseName] : []

const productFacts = (gift: GiftRecord): Fact[] =>
  isCourseGift(gift)
    ? [
        { label: '私教课名称', value: '', names: giftCourses(gift) },
        { label: '私教产品名称', value: textOrDash(gift.spuName) },
      ]
    : [{ label: '会员卡名称', value: giftName(gift) }]

const open = ({ id, cardCategory }: GiftRecord) =>
  openPage('pages/business/donate-record-detail', { id, cardCategory: cardCategory || ProductCategory.CARD })

/** The trial cards and courses that members were given. */
export const giftList: MemberRecordList<GiftRecord, GiftRecordQuery> = {
  searchFor: anyMember,
  loadOptions: memberTypeOptions,
  filterColumns: ({ isBrandSystem, storeId }, memberTypes) => [
    { key: 'userTypeTagId', title: '会员类型', type: 'radio', options: memberTypes },
    { key: 'donateReason', title: '赠送原因', type: 'input', attrs: { placeholder: '请输入' } },
    {
      key: 'isUsed',
      title: '使用状态',
      type: 'radio',
      options: [
        { label: '未使用', value: 0 },
        { label: '已使用', value: 1 },
      ],
    },
    { key: 'createUser', title: '赠送操作人', type: 'selector-staff', attrs: { ...one, valueKey: 'operatorId' } },
    {
      key: 'cardCategory',
      title: '赠送类型',
      type: 'radio',
      options: [
        { label: '赠体验卡', value: ProductCategory.CARD },
        { label: '赠私教课', value: ProductCategory.COURSE },
      ],
    },
    {
      key: 'storeId',
      title: '赠送操作门店',
      type: 'selector-store',
      attrs: { disabled: !isBrandSystem, resetValue: isBrandSystem ? null : storeId },
    },
    { key: 'createTime', title: '赠送操作时间', type: 'daterange' },
  ],
  defaultFilter: ({ isBrandSystem, storeId }) => ({ storeId: isBrandSystem ? null : storeId }),
  request: businessApi.getCardDonateRecordPage,
  toQuery({ createTime, ...filter }, { storeId = filter.storeId }) {
    const [createTimeStart, createTimeEnd] = dayRange(createTime)
    return { ...filter, storeId, createTimeStart, createTimeEnd, sort: 'create_time,desc' }
  },
  toRow: (gift) => ({
    key: gift.id,
    record: gift,
    id: gift.userId,
    name: textOrDash(gift.userName),
    phone: maskPhone(gift.phone),
    photo: gift.photo,
    tags: gift.memberTypeTagNames?.length ? [{ name: gift.memberTypeTagNames.join('、') }] : [],
    grid: [
      { label: '赠送操作时间', value: formatDateTimeOrDash(gift.createTime) },
      { label: '赠送操作人', value: textOrDash(gift.createUserName) },
      { label: '赠送类型', value: giftKind(gift) },
      ...productFacts(gift),
      { label: '生效方式', value: activationOf(gift) ?? '立即生效' },
      { label: '赠送操作门店', value: textOrDash(gift.storeName) },
      { label: '使用状态', value: isUsed(gift) ? '已使用' : '未使用' },
      { label: '赠送原因', value: textOrDash(gift.donateReason), class: 'note' },
    ],
  }),
  /** Nothing is known of a gift that nobody has used. */
  open: (gift) => void (isUsed(gift) && open(gift)),
  emptyText: '暂无赠送记录',
}
