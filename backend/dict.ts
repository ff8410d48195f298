import { endpoint, type Requests } from './endpoint'
import { id, maybe, text } from './fields'
import { Refusal } from './refusal'
import { brandDictionaries, dictionaries } from './world/dictionaries'

function groupOf(groups: typeof dictionaries, code: string) {
  if (!(code in groups)) throw new Refusal(`没有这个字典：${code}`)
  return groups[code]
}

export const dictRequests = {
  'GET /dict/getDictByGroups': endpoint({ groups: text }, ({ groups }) => ({ [groups]: groupOf(dictionaries, groups) })),

  // The same for every store.
  'GET /brand/dict/list': endpoint({ groupCode: text, storeId: maybe(id) }, ({ groupCode }) =>
    groupOf(brandDictionaries, groupCode),
  ),
} satisfies Requests
