import { businessApi } from '@/api/business'
import { isDone } from '@/utils/is-done'

/** Takes days back that were given to cards; whether it was done. The back end checks all of them before it changes one. */
export const cancelDelays = (ids: (number | string)[]) =>
  isDone(
    businessApi.cancelDelayValid({ ids }).then(() => businessApi.cancelDelay({ ids })),
    '取消成功',
  )
