import { sessionKey } from './request'

/**
 * Calls that come while the same one is under way share its answer. The request client refuses repeated requests:
 * of two lists that want the same rows at the same moment, one would stay empty.
 */
export function shareRequest<Arguments extends unknown[], Answer>(send: (...args: Arguments) => Promise<Answer>) {
  const underWay = new Map<string, Promise<Answer>>()
  return (...args: Arguments) => {
    const key = sessionKey() + JSON.stringify(args)
    let answer = underWay.get(key)
    if (!answer) {
      answer = send(...args).finally(() => underWay.delete(key))
      underWay.set(key, answer)
    }
    return answer
  }
}
