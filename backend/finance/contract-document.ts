import { ContractStatus } from '../../src/utils/enumerations/contract'
import { OrderBizType } from '../../src/utils/enumerations/order'
import { fenToYuan } from '../../src/utils/money'
import { cardKindUnit } from '../../src/utils/value-cycle'
import { personOf, storeName } from '../names'
import { brand } from '../world/brand'
import type { Order } from '../world/order/sales'
import type { World } from '../world/world'

const house = [
  '# 三、使用',
  '1. 乙方凭会员端二维码或已录入的人脸入场，限本人使用。',
  '2. 乙方可在有效期内请假，请假期间停止计时，销假后顺延。',
  '3. 乙方应如实告知身体状况，患有不宜运动的疾病不得入场。',
  '# 四、转让与退款',
  '1. 乙方可将剩余部分转让他人，须到门店办理并重新签约。',
  '2. 乙方退卡或退课的，按成交价扣除已使用部分的费用后退还余款。',
]
const end = [
  '# 五、门店变动',
  '甲方停业或迁址的，应提前30日通知乙方，乙方可转店或退款。',
  '# 六、个人信息',
  '甲方仅为入场核验与会员服务使用乙方的姓名、手机号和人脸信息，未经乙方同意不得向他人提供。',
  '# 七、争议解决',
  '双方协商不成的，可向甲方所在地人民法院提起诉讼。',
  '# 八、生效',
  '本合同由双方签署后生效，双方各执一份。',
]

function whatIsSold(world: World, { terms, spuName, spuId, cardCategory, contract }: Order) {
  if (!terms) return `乙方向甲方预付${spuName}，用于以后购买会员卡或私教课。`
  const card = world.cardProducts.find((product) => product.spuId === spuId)
  const unit = cardCategory === '0102' ? '节' : cardKindUnit(card?.cardKind)
  const end = contract?.endTime ? `，有效期至${contract.endTime.slice(0, 10)}` : ''
  return `${spuName}，购买${terms.buyCount}${unit}，赠送${terms.donateCount}${unit}${end}。`
}

function opening(world: World, order: Order) {
  const { orderAmount, depositAmount, payAmount, contract } = order
  const deposit = depositAmount ? `，定金抵扣${fenToYuan(depositAmount)}元` : ''
  return [
    `合同编号：${contract!.contractNo}`,
    `甲方：${brand.name}${storeName(world, order.receiverStoreId) ?? ''}`,
    `乙方：${personOf(world, order.userId)?.name ?? ''}`,
    '# 一、约定内容',
    whatIsSold(world, order),
    '# 二、费用',
    `成交价${fenToYuan(orderAmount)}元${deposit}，乙方实付${fenToYuan(payAmount)}元。`,
  ]
}

/** The contract as pictures, one a page, and once it was in force as a document too. */
export function documentOf(world: World, order: Order) {
  const { contractNo, status } = order.contract!
  if (status === ContractStatus.MAKING) return { previewImage: [] }
  const title = `${OrderBizType.get(order.bizType)}合同`
  const first = opening(world, order)
  return {
    previewImage: [
      world.files.page(`${contractNo}-1`, title, [...first, ...house]),
      world.files.page(`${contractNo}-2`, '', end),
    ],
    pdf:
      status >= ContractStatus.IN_FORCE
        ? world.files.document(contractNo, [title, ...first.map((line) => line.replace('# ', ''))])
        : undefined,
  }
}
