import { SystemType } from '../../src/utils/enumerations/system'
import { endpoint, type Call, type Endpoint } from '../endpoint'
import type { Fields, Taken } from '../fields'
import { Refusal } from '../refusal'

/** A change that head office makes for all stores. */
export const brandEndpoint = <F extends Fields>(takes: F, answer: (take: Taken<F>, call: Call) => unknown): Endpoint =>
  endpoint(takes, (take, call) => {
    if (call.systemType === SystemType.STORE) throw new Refusal('请在品牌系统中操作')
    return answer(take, call)
  })
