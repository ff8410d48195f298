import { endpoint, type Requests } from '../endpoint'
import { id, maybe, paging, text, whole } from '../fields'
import { holdsText, isWithin, matches, pageOf } from '../lists'
import { passPage } from './passes'

export const externalStaffRequests = {
  'POST /externalStaff/search/page': endpoint(
    {
      ...paging,
      name: maybe(text),
      post: maybe(whole),
      storeId: maybe(id),
      beginTime: maybe(text),
      endTime: maybe(text),
    },
    ({ name, post, storeId, beginTime, endTime, ...order }, { world }) => {
      const rows = world.externalStaff.filter(
        (person) =>
          matches(person, { post, storeId }) && holdsText(person.name, name) && isWithin(person.createTime, beginTime, endTime),
      )
      return pageOf(rows, order)
    },
  ),

  'GET /externalStaff/detail': endpoint({ staffId: id }, ({ staffId }, { world }) =>
    world.externalStaff.find((person) => person.id === staffId),
  ),

  'GET /externalStaff/searchEntry/listStaffRecordPage': passPage({ isExternal: true }),
} satisfies Requests
