import type { BusinessRecord } from '@/api/business'
import { getBizProgressText } from '@/utils/business-labels'
import { calcDecimal } from '@/utils/decimal'
import { pointedTime } from '@/utils/display-text'
import { formatThousands } from '@/utils/money'
import { tones, type StatusLook } from '@/utils/tones'

const cardDeals = ['赠体验卡', '购卡', '续卡', '升级', '转卡', '退卡']
const courseDeals = ['赠体验课', '购课', '续课', '升级', '转课', '退课']
const cancellation = 5

/** A cancelled holding is settled one step earlier than a new one. */
function toneOf({ bizType, bizStatus = 0 }: BusinessRecord) {
  if (bizStatus === (bizType === cancellation ? 3 : 4)) return tones.done
  return bizStatus === 2 || bizStatus === 3 ? tones.waiting : tones.failed
}

/** Yuan and the two decimals behind the point. */
function amountOf({ orderAmount, payAmount }: BusinessRecord) {
  const fen = orderAmount ?? payAmount
  return fen === undefined ? ['--', '--'] : formatThousands(calcDecimal(fen, 100, '/')).split('.')
}

export function contractFacts(record: BusinessRecord & { isCourse: boolean }) {
  const [yuan, decimals] = amountOf(record)
  return {
    key: `${record.isCourse}-${record.bizId}`,
    deal: (record.isCourse ? courseDeals : cardDeals)[Number(record.bizType)] ?? '--',
    status: { text: getBizProgressText(record.bizStatus, record.bizType) || '--', color: toneOf(record) } as StatusLook,
    name: record.spuName || '--',
    yuan,
    decimals,
    time: `办理时间：${pointedTime(record.businessTime)}`,
    page: record.bizId && ({ id: record.bizId, type: record.isCourse ? 2 : 1 } as const),
  }
}
