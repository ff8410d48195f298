import type { CardProduct, CardTag } from '../../../src/api/business'
import { CardKind, CardType, UseStoreType, YesNo } from '../../../src/utils/enumerations/product'
import { shelve, type ProductLine } from './products-shelf'
import type { Tools } from '../tools'

const { COUNT: visits, PERIOD: days } = CardKind
const { MAIN: main, ATTRACTION: attraction, TRIAL: trial } = CardType

export const cardTags: CardTag[] = [
  { id: 1, name: '长期卡' },
  { id: 2, name: '短期卡' },
  { id: 3, name: '次数卡' },
  { id: 4, name: '亲子' },
  { id: 5, name: '学生' },
  { id: 6, name: '新客体验' },
]

interface CardLine extends ProductLine {
  kind: number
  type: number
  tag: number
  /** Times or days: sold, and given free with them. */
  count: number
  free?: number
  /** Validity of a count card. */
  validDays?: number
  /** Good only in the store where it was bought. */
  oneStore?: boolean
  trialCourses?: number[]
  description?: string
}

const lines: CardLine[] = [
  { spuId: 2001, name: '澜山年卡', kind: days, type: main, tag: 1, count: 365, free: 30, originPrice: 3980, salePrice: 2980, trialCourses: [4013, 4014], description: '全部门店通用，含团课与淋浴。' },
  { spuId: 2002, name: '澜山两年尊享卡', kind: days, type: main, tag: 1, count: 730, free: 60, originPrice: 6980, salePrice: 4980, trialCourses: [4013, 4014, 4015], description: '赠专属储物柜与每季一次体测。' },
  { spuId: 2003, name: '澜山季卡', kind: days, type: main, tag: 2, count: 90, free: 7, originPrice: 1280, salePrice: 980, trialCourses: [4013] },
  { spuId: 2004, name: '澜山月卡', kind: days, type: main, tag: 2, count: 30, originPrice: 498, salePrice: 398 },
  { spuId: 2005, name: '亲子双人年卡', kind: days, type: main, tag: 4, count: 365, originPrice: 5680, salePrice: 4280, description: '一位家长与一位14岁以下儿童同时入场。' },
  { spuId: 2006, name: '30次通用卡', kind: visits, type: main, tag: 3, count: 30, free: 2, originPrice: 1500, salePrice: 1180, validDays: 365 },
  { spuId: 2007, name: '50次通用卡', kind: visits, type: main, tag: 3, count: 50, free: 5, originPrice: 2400, salePrice: 1780, validDays: 540 },
  { spuId: 2008, name: '湖滨店10次卡', kind: visits, type: main, tag: 3, count: 10, free: 1, originPrice: 480, salePrice: 380, validDays: 180, soldIn: [101], oneStore: true },
  { spuId: 2009, name: '学生暑期卡', kind: days, type: attraction, tag: 5, count: 60, originPrice: 498, salePrice: 328, description: '凭学生证办理。' },
  { spuId: 2010, name: '晨练月卡', kind: days, type: attraction, tag: 2, count: 30, originPrice: 298, salePrice: 198, oneStore: true, description: '每日07:00至10:00入场。' },
  { spuId: 2011, name: '泳池20次卡', kind: visits, type: main, tag: 3, count: 20, originPrice: 900, salePrice: 760, soldIn: [102, 103], description: '不限有效期。' },
  { spuId: 2012, name: '周末畅练半年卡（含团课、泳池、毛巾服务与停车优惠）', kind: days, type: main, tag: 2, count: 183, free: 15, originPrice: 2080, salePrice: 1680, soldIn: [102, 103] },
  { spuId: 2013, name: '七日体验卡', kind: days, type: trial, tag: 6, count: 7, originPrice: 99, salePrice: 19.9 },
  { spuId: 2014, name: '单次体验卡', kind: visits, type: trial, tag: 6, count: 1, originPrice: 59, salePrice: 9.9, validDays: 30 },
  { spuId: 2015, name: '三次体验卡', kind: visits, type: trial, tag: 6, count: 3, originPrice: 159, salePrice: 49, validDays: 60, soldIn: [103], oneStore: true },
  { spuId: 2016, name: '周年庆限定年卡', kind: days, type: attraction, tag: 1, count: 365, free: 60, originPrice: 3980, salePrice: 2580, isWithdrawn: true },
]

export const makeCardProducts = (tools: Tools): CardProduct[] =>
  lines.map((line, index) => {
    const product = shelve(line, index, tools)
    return {
      ...product,
      imagePath: tools.files.cover(line.kind === visits ? 'ticket' : 'identification-card', line.spuId),
      categoryLevel2: '0101',
      cardKind: line.kind,
      cardType: line.type,
      cardTag: line.tag,
      cardTagName: cardTags.find(({ id }) => id === line.tag)?.name,
      useStoreType: line.oneStore ? UseStoreType.ONE : UseStoreType.ALL,
      useCount: line.count,
      donateCount: line.free ?? 0,
      validDays: line.validDays,
      memberSaleStatus: product.saleStatus,
      memberSaleStatusAuto: YesNo.YES,
      donateTrialCourse: line.trialCourses ? YesNo.YES : YesNo.NO,
      donateTrialCourseProductIds: line.trialCourses ?? [],
      description: line.description,
      content: line.description && `<p>${line.description}</p>`,
    }
  })
