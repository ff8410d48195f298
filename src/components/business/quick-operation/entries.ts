import type { MemberKind } from '@/utils/enumerations'
import { catalogue } from './catalogue'

/** Pages number their kinds of member from 1; MemberTypeCode begins at 0. */
export const memberTypeOf = (type: number) => Math.min(Math.max(type - 1, 0), 2) as MemberKind

/** The shortcuts of the named keys that the signed-in person may use; without keys, of the whole catalogue. */
export function quickOperations(keys: string[], type: number, hasPermission: (path: string) => boolean) {
  const named = keys.length ? keys.flatMap((key) => catalogue.find((entry) => entry.key === key) ?? []) : catalogue
  return named.filter(({ permissionPath }) => {
    const path = typeof permissionPath === 'function' ? permissionPath(memberTypeOf(type)) : permissionPath
    return !path || hasPermission(path)
  })
}
