import type { BusinessRecord } from '@/api/business'
import { getBizProgressText } from '@/utils/business-labels'
import { calcDecimal } from '@/utils/decimal'
import { parseOptionalNumber, pointedTime } from '@/utils/display-text'
import { BizProgressStatus, CardBizType, RefundProgressStatus } from '@/utils/enumerations'
import { formatThousands } from '@/utils/money'
import { tones, type StatusLook } from '@/utils/tones'

const cardDeals = ['赠体验卡', '购卡', '续卡', '升级', '转卡', '退卡']
const courseDeals = ['赠体验课', '购课', '续课', '升级', '转课', '退课']

/** A cancelled holding is settled one step earlier than a new one. */
function toneOf({ bizType, bizStatus = 0 }: BusinessRecord) {
  const { APPROVING, SIGNING, DONE } = BizProgressStatus
  if (bizStatus === (bizType === CardBizType.CANCEL ? RefundProgressStatus.DONE : DONE)) return tones.done
  return bizStatus === APPROVING || bizStatus === SIGNING ? tones.waiting : tones.failed
}

/** Yuan and the two decimals behind the point. */
function amountOf({ orderAmount, payAmount }: BusinessRecord) {
  const fen = parseOptionalNumber(orderAmount) ?? parseOptionalNumber(payAmount)
  return fen === undefined ? ['--', '--'] : formatThousands(calcDecimal(fen, 100, '/')).split('.')
}

export function contractFacts(deal: BusinessRecord & { isCourse: boolean }) {
  const record = { ...deal, bizType: Number(deal.bizType) }
  const [yuan, decimals] = amountOf(record)
  return {
    key: `${record.isCourse}-${record.bizId}`,
    deal: (record.isCourse ? courseDeals : cardDeals)[record.bizType] ?? '--',
    status: { text: getBizProgressText(record.bizStatus, record.bizType) || '--', color: toneOf(record) } as StatusLook,
    name: record.spuName || '--',
    yuan,
    decimals,
    time: `办理时间：${pointedTime(record.businessTime)}`,
    page: record.bizId && ({ id: record.bizId, type: record.isCourse ? 2 : 1 } as const),
  }
}
