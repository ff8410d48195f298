import type { CardProduct } from '@/api/business'
import { formatDateTime } from '@/utils/date'
import { isPresent } from '@/utils/display-text'
import { fenToYuan } from '@/utils/money'
import { CardKind, CardType, getCardKindText, getUseStoreTypeText, UseStoreType, YesNo } from '@/utils/enumerations'
import { cardKindUnit } from '@/utils/value-cycle'
import { line, type DetailLine } from './detail-card'

/** Everything about a card on sale; `stores` are the names of those that sell it. */
export function productLines(product: CardProduct, stores: string): DetailLine[] {
  const { cardKind, cardType, useCount, donateCount, validDays, saleBeginTime, saleEndTime } = product
  const unit = cardKindUnit(cardKind)
  const isCounted = cardKind === CardKind.COUNT
  const amount = (count?: number) => (isPresent(count) ? `${count}${unit}` : '')
  const validity = validDays ? `${validDays}天` : '不限'
  const period = [saleBeginTime, saleEndTime].map((time) => formatDateTime(time)).filter(Boolean).join(' 至 ')

  const common = [
    line('会员卡名称', product.name || product.spuName),
    line('会员卡适用范围', getUseStoreTypeText(product.useStoreType)),
    ...(product.useStoreType === UseStoreType.ONE ? [line('会员卡售卖门店', stores)] : []),
    line('会员卡卡种', getCardKindText(cardKind)),
    line('会员卡属性', CardType.get(cardType)),
    line('会员卡标签', product.cardTagName),
  ]
  const terms =
    cardType === CardType.TRIAL
      ? [line(`体验${unit}数`, amount(useCount)), ...(isCounted ? [line('使用有效期', validity)] : [])]
      : [
          line(`基础${unit}数`, amount(useCount)),
          line(`赠送${unit}数`, amount(donateCount)),
          ...(isCounted ? [line('有效天数', validity)] : []),
          line('售卖时间', period),
          line('会员端自动上架', product.memberSaleStatusAuto === YesNo.YES ? '开启' : '关闭'),
          line('会员卡原价(￥)', fenToYuan(product.originPrice ?? 0)),
          line('会员卡售价(￥)', fenToYuan(product.salePrice ?? 0)),
          line('赠送私教体验课', product.donateTrialCourse === YesNo.YES ? '开启' : '关闭'),
        ]
  return [...common, ...terms, line('会员卡介绍', product.description)]
}
