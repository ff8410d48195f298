import { describe, expect, it } from 'vitest'
import type { CouponDeliverRecord, CouponTemplate, MemberCoupon } from '@/api/marketing/coupon'
import { couponRecordGrid, couponTemplateGrid, memberCouponGrid, type CouponLine } from './grids'
import { useUserCouponDataList } from './rows'

const start = '2026-03-01 00:00:00'
const end = '2026-03-31 23:59:59'
const valueOf = (lines: CouponLine[], label: string) => lines.find((line) => line.label === label)?.value

describe('the lines of a coupon', () => {
  it.each<[change: Partial<CouponTemplate>, label: string, value: string]>([
    [{ condition: 2, conditionAmount: 10000 }, '使用条件', '消费满100.00元可用'],
    [{ condition: 2 }, '使用条件', '消费满0.00元可用'],
    [{ condition: 1 }, '使用条件', '无条件'],
    [{}, '使用条件', '--'],
    [{ validType: 2, validDays: 30, validStartTime: start, validEndTime: end }, '有效期', '30天'],
    [{ validType: 1, validStartTime: start, validEndTime: end }, '有效期', '2026-03-01 ~ 2026-03-31'],
    [{ validType: 1, validStartTime: start }, '有效期', '--'],
    [{ validDays: 30 }, '有效期', '--'],
    [{ createTime: 'soon' }, '创建时间', '--'],
  ])('template %j: %s %s', (template, label, value) => {
    expect(valueOf(couponTemplateGrid(template as CouponTemplate), label)).toBe(value)
  })

  it('keeps one known date of a delivery record', () => {
    expect(valueOf(couponRecordGrid({ validStartTime: start } as CouponDeliverRecord), '有效期')).toBe('2026-03-01 ~ --')
  })

  it.each([
    [1, '通用'],
    [2, '购买商城商品'],
  ])("a member's coupon of type %i is good for %s", (couponType, scope) => {
    expect(valueOf(memberCouponGrid({ couponType, category: 2 } as MemberCoupon), '使用范围')).toBe(scope)
  })
})

it("shows a member's frozen coupon as used", () => {
  const [row] = useUserCouponDataList().dataList([{ userCouponId: 5, status: 3, amount: 2000 } as MemberCoupon])
  expect(row).toMatchObject({ id: '5', status: 3, statusText: '已使用', couponAmount: 2000 })
})
