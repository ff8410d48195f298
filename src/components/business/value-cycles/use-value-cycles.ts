import { computed, ref } from 'vue'
import { businessApi } from '@/api/business'
import { ProductCategory, ValueWay } from '@/utils/enumerations'
import { listToMap } from '@/utils/lookup'
import { fenToYuan } from '@/utils/money'
import { cyclesOf, sumOf } from '@/utils/value-cycle'
import { countUnit, valueTable, type ValuedHolding } from './table'

export interface ValueSource {
  /** Fetches the holding; `data` is then not used. */
  cardId?: number | string | null
  data?: ValuedHolding
}

/** The value of one held card or course, purchase by purchase. */
export function useValueCycles(options: ValueSource & { category: string }) {
  const { category } = options
  const isCard = category === ProductCategory.CARD
  const data = ref<ValuedHolding>({ ...options.data })
  const loading = ref(false)
  const error = ref<string>()
  /** The latest refresh: an answer to an earlier one comes too late. */
  let latest = 0

  async function refresh(source: ValueSource = {}) {
    const cardId = source.cardId ?? options.cardId
    const run = ++latest
    error.value = undefined
    loading.value = !!cardId
    if (!cardId) {
      if (source.data) data.value = { ...source.data }
      return
    }
    try {
      const fetchDetail = isCard ? businessApi.getCommonMemberCardDetail : businessApi.commomGetCourseDetail
      const reply = await fetchDetail({ cardId })
      if (run === latest) data.value = { ...reply.data }
    } catch (failure) {
      if (run !== latest) return
      const { msg, message } = failure as { msg?: string; message?: string }
      error.value = msg || message || (isCard ? '会员卡详情获取失败' : '课程详情获取失败')
    } finally {
      if (run === latest) loading.value = false
    }
  }

  const valueCycles = computed(() => cyclesOf(data.value))
  const columnCount = computed(() => valueCycles.value.length)
  const unit = computed(() => countUnit(category, data.value.cardKind))
  const sumTotalValue = computed(() => sumOf(valueCycles.value, 'totalValue'))
  const sumAvailableValue = computed(() => sumOf(valueCycles.value, 'availableValue'))
  const sumTotalCount = computed(() => sumOf(valueCycles.value, 'totalCount'))
  const sumAvailableCount = computed(() => sumOf(valueCycles.value, 'availableCount'))
  const usedCount = computed(() => sumTotalCount.value - sumAvailableCount.value)

  return {
    category,
    data,
    loading,
    error,
    refresh,
    setData: refresh,
    columns: computed(() => valueCycles.value.map((_, index) => ({ index: index + 1, label: `第${index + 1}次` }))),
    rows: computed(() => valueTable(category, data.value)),
    columnCount,
    hasMultiCycle: computed(() => columnCount.value > 1),
    unit,
    wayData: listToMap(ValueWay.list),
    valueCycles,
    lastCycle: computed(() => valueCycles.value[valueCycles.value.length - 1]),
    sumTotalValue,
    sumAvailableValue,
    sumTotalCount,
    sumAvailableCount,
    usedCount,
    progressText: computed(() => `${usedCount.value}/${sumTotalCount.value}${unit.value}`),
    availableValueYuan: computed(() => fenToYuan(sumAvailableValue.value)),
  }
}
