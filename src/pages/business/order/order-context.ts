import { computed, inject, provide, reactive, toRefs, type InjectionKey } from 'vue'
import { approvalApi, type PaymentOrder, type RefundOrder } from '@/api/finance/approval'
import type { Contract } from '@/api/finance/contract'
import type { Member } from '@/api/member'
import { orderKinds, type OrderType } from '@/utils/enumerations'
import type { OrderResultType } from './rules/results'

export const OrderStep = { SELECT: 0, FORM: 1, CONTRACT: 2, COMPLETION: 3 } as const
type OrderStep = (typeof OrderStep)[keyof typeof OrderStep]

/** Whoever opened the wizard may have chosen any of this. */
interface Preset {
  orderType?: OrderType
  userId?: string
  cardId?: string
}

interface OrderState {
  orderType: OrderType | undefined
  currentStep: OrderStep
  /** Whose order was sent. */
  userData: Member | undefined
  /** What the order request answered: an order to be paid, or money to be given back. */
  orderData: PaymentOrder | undefined
  refundData: RefundOrder | undefined
  contractData: Contract | undefined
  resultType: OrderResultType | undefined
  /** Whether this kind needs approval, and whether somebody is set up to give it. */
  approval: { isOn: boolean; isFlow: boolean }
}

function createOrderContext(preset: Preset) {
  const state = reactive<OrderState>({
    orderType: preset.orderType,
    currentStep: preset.orderType ? OrderStep.FORM : OrderStep.SELECT,
    userData: undefined,
    orderData: undefined,
    refundData: undefined,
    contractData: undefined,
    resultType: undefined,
    approval: { isOn: false, isFlow: false },
  })
  const kind = computed(() => state.orderType && orderKinds[state.orderType])

  async function getApprovalConfig() {
    const { bizFlowType, bizFlowItem = '' } = kind.value ?? {}
    const [settings, flow] = await Promise.all([
      approvalApi.approvalSettingGet({ bizFlowType, bizFlowItem }),
      approvalApi.approvalSettingGetFlow({ bizFlowType }),
    ])
    state.approval = {
      isOn: settings.data?.[bizFlowItem]?.isOn === 1,
      isFlow: !!flow.data?.assignees?.levelOneRoles,
    }
    return state.approval
  }

  return reactive({
    ...toRefs(state),
    userId: preset.userId,
    cardId: preset.cardId,
    orderTypeName: computed(() => kind.value?.name ?? ''),
    /** A card or course is given back: there is no contract, and money goes out. */
    isRefund: computed(() => kind.value?.bizFlowType === 'refund'),
    /** The kind was chosen outside: whoever cancels leaves the page. */
    isExternalEntry: !!preset.orderType,
    getApprovalConfig,
  })
}

export type OrderContext = ReturnType<typeof createOrderContext>
const key: InjectionKey<OrderContext> = Symbol('order')

/** What the steps of one order share. */
export function useProvideOrderContext(preset: Preset) {
  const context = createOrderContext(preset)
  provide(key, context)
  return context
}

export function useOrderContext() {
  const context = inject(key, undefined)
  if (!context) throw new Error('useOrderContext() 必须在 useProvideOrderContext() 的子组件中使用')
  return context
}
