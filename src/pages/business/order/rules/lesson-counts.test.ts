import { expect, test } from 'vitest'
import { purchaseCountCheck, giftCountCheck } from './lesson-counts'

const lessons = (rules: object) => ({ cardTag: 1, cardType: 1, bySection: rules as never })

test.each([
  { rules: lessons({ minBuyCount: 10 }), count: 10, fault: '' },
  { rules: lessons({ minBuyCount: 10 }), count: 8, fault: '购买数量低于最低允许值10，请重新输入' },
  { rules: lessons({ minBuyCount: 10 }), count: 0, isRenewal: true, fault: '续课购买数量低于最低允许值10，请重新输入' },
  { rules: lessons({ isBuyCountLimited: 2, buyCountLimitCount: 50 }), count: 51, fault: '该课程最多售卖50节，请重新输入' },
  { rules: lessons({ isBuyCountLimited: 1, buyCountLimitCount: 50 }), count: 51, fault: '' },
  { rules: { ...lessons({ minBuyCount: 10 }), cardTag: 2 }, count: 1, fault: '' },
])('$count lessons bought: "$fault"', ({ rules, count, isRenewal = false, fault }) => {
  expect(purchaseCountCheck(rules, count, isRenewal)).toBe(fault)
})

const threshold = lessons({ maxDonateMethod: 1, triggerCount: 10, donateCount: 2 })
const steps = lessons({ maxDonateMethod: 2, triggerCount: 10, donateCount: 2 })
const trial = { cardTag: 2, cardType: 3, trialCourse: { includeCount: 1, validDays: 7, isBuyCountLimited: 2, buyCountLimitCount: 3 } }

test.each([
  { rules: threshold, bought: 8, given: 0, fault: '' },
  { rules: threshold, bought: 8, given: 1, fault: '购买满10节，最多赠送2节，请重新输入' },
  { rules: threshold, bought: 30, given: 2, fault: '' },
  { rules: threshold, bought: 30, given: 3, fault: '购买满10节，最多赠送2节，请重新输入' },
  { rules: steps, bought: 25, given: 4, fault: '' },
  { rules: steps, bought: 25, given: 5, fault: '每购买10节，可赠2节，当前最多可赠送4节，请重新输入' },
  { rules: lessons({}), bought: 25, given: 1, fault: '未配置赠送方式，不支持赠送' },
  { rules: trial, bought: 1, given: 4, fault: '该体验课程最多赠送3节，请重新输入' },
  { rules: { cardTag: 2, cardType: 1 }, bought: 1, given: 4, fault: '' },
])('$given given with $bought: "$fault"', ({ rules, bought, given, fault }) => {
  expect(giftCountCheck(rules, bought, given)).toBe(fault)
})
