import type { CourseProduct } from '@/api/business'
import { CourseBillingMode, CourseType, NoYes } from '@/utils/enumerations'

const fromThreshold = 1
const perStep = 2

type Rules = Partial<Pick<CourseProduct, 'cardType' | 'cardTag' | 'bySection' | 'trialCourse'>>

/** Why so many lessons can't be bought, or nothing. */
export function purchaseCountCheck({ cardTag, bySection }: Rules, count: number, isRenewal: boolean) {
  if (cardTag !== CourseBillingMode.LESSON || !bySection) return ''
  const { minBuyCount = 0, isBuyCountLimited, buyCountLimitCount = 0 } = bySection
  if (count < minBuyCount) return `${isRenewal ? '续课购买数量' : '购买数量'}低于最低允许值${minBuyCount}，请重新输入`
  if (isBuyCountLimited === NoYes.YES && buyCountLimitCount > 0 && count > buyCountLimitCount)
    return `该课程最多售卖${buyCountLimitCount}节，请重新输入`
  return ''
}

/** Why so many lessons can't be given with those bought, or nothing. */
export function giftCountCheck({ cardType, cardTag, bySection, trialCourse }: Rules, bought: number, given: number) {
  if (!given) return ''
  if (cardTag === CourseBillingMode.LESSON) {
    const { maxDonateMethod, triggerCount: trigger, donateCount: most } = bySection ?? {}
    if (typeof trigger !== 'number' || typeof most !== 'number') return '未配置赠送方式，不支持赠送'
    if (maxDonateMethod === fromThreshold && (bought < trigger || given > most))
      return `购买满${trigger}节，最多赠送${most}节，请重新输入`
    const allowed = Math.floor(Math.floor(bought / trigger) * most)
    if (maxDonateMethod === perStep && trigger > 0 && given > allowed)
      return `每购买${trigger}节，可赠${most}节，当前最多可赠送${allowed}节，请重新输入`
    return ''
  }
  const most = trialCourse?.buyCountLimitCount ?? 0
  if (cardType === CourseType.TRIAL && trialCourse?.isBuyCountLimited === NoYes.YES && given > most)
    return `该体验课程最多赠送${most}节，请重新输入`
  return ''
}
