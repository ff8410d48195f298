import type { MemberCard } from '@/api/business'
import { formatDateTime } from '@/utils/date'
import { ActivationType } from '@/utils/enumerations'
import { getCardStatusText } from '@/utils/holding-status'
import { cardKindUnit } from '@/utils/value-cycle'
import { line, problemColor, type DetailCard } from './detail-card'

const ended = [3, 4, 5]

/** What of a held card has been bought, given and left. */
export function cardUsage(card: MemberCard): DetailCard {
  const unit = cardKindUnit(card.cardKind)
  const unitName = unit === '次' ? '次数' : '天数'
  const amount = (label: string, count?: number) => line(label + unitName, `${count ?? 0}${unit}`)
  return {
    lines: [
      amount('购买', card.buyCount),
      amount('赠送', card.donateCount),
      amount('购买剩余', card.availableBuyCount),
      amount('赠送剩余', card.availableDonateCount),
      line('会员卡激活', Number(card.activeType) === ActivationType.AT_ONCE ? '立即激活' : '会员自行激活'),
      line('到期时间', formatDateTime(card.expireTime) || '不限'),
      line('会员卡状态', getCardStatusText(card), ended.includes(card.status) ? problemColor : undefined),
    ],
  }
}
