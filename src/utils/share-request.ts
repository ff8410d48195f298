import { systemKey } from './request'

/**
 * Calls that come while the same one is under way share its answer. The request client refuses repeated requests:
 * of two lists that want the same rows at the same moment, one would stay empty. What comes once another system is worked in,
 * or whatever else `scopeOf` tells apart, is no answer: nobody keeps it.
 */
export function shareRequest<Arguments extends unknown[], Answer>(
  send: (...args: Arguments) => Promise<Answer>,
  scopeOf = systemKey,
) {
  const underWay = new Map<string, Promise<Answer>>()
  return (...args: Arguments) => {
    const scope = scopeOf()
    const key = scope + JSON.stringify(args)
    const check = (answer: Answer) => (scope === scopeOf() ? answer : Promise.reject(new Error('系统已切换')))
    let answer = underWay.get(key)
    if (!answer) {
      answer = send(...args)
        .then(check)
        .finally(() => underWay.delete(key))
      underWay.set(key, answer)
    }
    return answer
  }
}
