import type { FormGroupConfig } from '@/components/common/form/form-field'
import { YesNo } from '@/utils/enumerations'
import ReceivingStoreField from '../components/fields/ReceivingStoreField.vue'
import {
  activationLine,
  countLines,
  giftCoursesLine,
  heldLines,
  productLines,
  teachingLines,
  validityLines,
} from './goods-lines'
import { amount, check, fact, lost, money, must, note, part, type Line, type Lines } from './lines'
import type { OrderForm } from './order-form'
import type { OrderAction } from './order-form-kinds'
import { memberLines, ownerLine, performanceLines, receiverLines, storeLine } from './people-lines'
import { priceLines } from './price-lines'

/** A card of lines. One with a title can be folded. */
type Section = [title: string, lines: Lines]

const remark = note('remark', '备注', '请输入备注')

const buy = (order: OrderForm): Section[] => [
  [
    '',
    [
      ...memberLines(order, '会员姓名', '请选择潜客或者会员'),
      order.kind.isCourse && storeLine(order, '无业绩归属门店'),
      ...productLines(order),
    ],
  ],
  ['', [...countLines(order), ...validityLines(order)]],
  ['', priceLines(order)],
  ['', [giftCoursesLine(order), ...(order.kind.isCourse ? [ownerLine(order)] : performanceLines(order)), remark]],
]

function renew(order: OrderForm): Section[] {
  const held = [...memberLines(order, '会员姓名', '请选择会员'), ...heldLines(order)]
  const counts = [...countLines(order), ...validityLines(order)]
  if (!order.kind.isCourse)
    return [
      ['', held],
      ['', counts],
      ['', priceLines(order)],
      ['', [...performanceLines(order), remark]],
    ]
  const product = [storeLine(order), fact('spuName', '私教产品名称', () => ({ text: order.held.data?.spuName ?? '--' }))]
  const sale = [...product, ...teachingLines(order), ...counts, ...priceLines(order), ownerLine(order), remark]
  return [
    ['原私教课信息', held],
    ['续课信息', sale],
  ]
}

function upgrade(order: OrderForm): Section[] {
  const member = memberLines(order, '会员姓名', '请选择会员')
  const sale = [...productLines(order), ...countLines(order), ...validityLines(order), ...priceLines(order)]
  if (order.kind.isCourse)
    return [
      ['原私教课信息', [...member, ...heldLines(order)]],
      ['新私教课信息', [storeLine(order), ...sale, ownerLine(order), remark]],
    ]
  return [
    ['会员信息', member],
    ['原会员卡信息', heldLines(order)],
    ['新会员卡信息', [...sale, ...performanceLines(order), remark]],
  ]
}

function transfer(order: OrderForm): Section[] {
  const { values, held } = order
  /** A fee of nothing is no fee. */
  const settleFee = (fee?: number) => (values.haveTransferAmount = fee && fee > 0 ? YesNo.YES : YesNo.NO)
  const fee = { bindEvents: { blur: settleFee } }
  const end = [...performanceLines(order), remark]
  if (!order.kind.isCourse)
    return [
      ['转出信息', [...memberLines(order, '会员姓名', '请选择会员姓名'), ...heldLines(order)]],
      [
        '转入信息',
        [
          ...receiverLines(order, '转入会员姓名'),
          activationLine(order),
          amount('transferAmount', '转卡费', { placeholder: '请输入转卡费' }, fee),
          ...end,
        ],
      ],
    ]
  const isCharged = values.haveTransferAmount === YesNo.YES
  const missing = check(() => (isCharged && typeof values.transferAmount !== 'number' ? '请输入转让费用' : ''))
  return [
    ['私教课信息', [...memberLines(order, '原会员姓名', '请选择会员'), ...heldLines(order)]],
    [
      '转让信息',
      [
        ...receiverLines(order, '转入会员', '请选择转入会员'),
        fact('spuName', '私教产品名称', () => ({ text: held.data?.spuName })),
        fact('transferCount', '转让课程数量', () => ({ text: held.data?.availableCount ?? 0, unit: '节' })),
        {
          type: 'radio',
          prop: 'haveTransferAmount',
          label: '收取转让费',
          options: [
            { label: '收取', value: YesNo.YES },
            { label: '不收取', value: YesNo.NO },
          ],
          ...must('请选择是否收取转让费'),
        },
        isCharged && amount('transferAmount', '转让费', {}, { ...fee, rules: missing }),
        ...end,
      ],
    ],
  ]
}

function cancel(order: OrderForm): Section[] {
  const { kind, values, held } = order
  const member = memberLines(order, '会员姓名', '请选择会员')
  const most = order.heldValue / 100
  if (kind.isCourse)
    return [
      ['私教课信息', [...member, ...heldLines(order)]],
      [
        '退课信息',
        [
          fact('spuName', '退课产品名称', () => ({ text: held.data?.spuName })),
          fact('refundCount', '退课节数', () => ({ text: held.data?.availableCount ?? 0, unit: '节' })),
          money('heldValue', '原课程剩余价值', () => order.heldValue),
          amount('serviceFee', '退课服务费', { max: most, placeholder: '0代表不收取' }, must('请填写退课服务费')),
          money('refundAmount', '退款金额', () => order.refundAmount, 'strong'),
          note('refundReason', '退课原因', '请填写合同撤销原因'),
        ],
      ],
    ]
  const penalty = { max: values.inputRefundAmount ?? 0, placeholder: '请输入违约金' }
  return [
    ['', [...member, ...heldLines(order)]],
    [
      '',
      [
        amount('inputRefundAmount', '退款金额', { max: most, placeholder: '请输入退款金额' }, must('请输入退款金额')),
        amount('deditAmount', '违约金', penalty, must('请输入违约金，￥0代表不收取违约金')),
        money('refundAmount', '退款金额合计', () => order.refundAmount, 'strong'),
        note('refundReason', '合同撤销原因', '请输入原因', must('请输入合同撤销的原因')),
      ],
    ],
  ]
}

function deposit(order: OrderForm): Section[] {
  const { values, depositRule } = order
  const missing = must(depositRule.isAdjustable ? '请输入定金金额' : '定金收费标准未设置，请设置后操作')
  const nothing = check(() => ((values.orderAmount ?? 0) > 0 ? '' : '定金金额必须大于0'))
  const settings = { ...missing, rules: [missing.rules, nothing], disabled: !depositRule.isAdjustable }
  return [
    [
      '',
      [
        ...memberLines(order, '会员姓名', '请输入潜客或者会员姓名'),
        depositRule.hasFailed
          ? lost('orderAmount', '定金金额', depositRule.load, missing)
          : amount('orderAmount', '定金金额', { min: 0.01, placeholder: '请输入定金金额' }, settings),
        part('receiverStoreId', '收款门店', ReceivingStoreField, order),
        remark,
      ],
    ],
  ]
}

const sections: Record<OrderAction, (order: OrderForm) => Section[]> = { buy, renew, upgrade, transfer, cancel, deposit }

const counts = ['buyCount', 'donateCount', 'validDays', 'activeType']
const amounts = ['manualAmount', 'inputRefundAmount', 'deditAmount', 'serviceFee']
/** What is held or sold sets them when it comes: until then nobody can fill them in. */
const setByGoods = new Set([...counts, ...amounts])
const waiting = (line: Line): Line => ({ ...line, disabled: true, config: { ...line.config, placeholder: '加载中…' } })

/** What the form of an order shows, from top to bottom. */
export const orderLines = (order: OrderForm): FormGroupConfig[] =>
  sections[order.kind.action](order).map(([title, lines], index) => ({
    key: `${index}`,
    type: 'card',
    title,
    bordered: true,
    collapsible: true,
    fields: lines
      .filter((line): line is Line => !!line)
      .map((line) => (order.areGoodsLoading && setByGoods.has(line.prop) ? waiting(line) : line)),
  }))
