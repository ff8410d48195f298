import { endpoint, type Requests } from '../endpoint'
import { id, list, maybe, paging, text, whole } from '../fields'
import { holdsText, isWithin, pageOf } from '../lists'
import { passPage } from './passes'

export const staffRequests = {
  'GET /staff/list': endpoint({ storeId: maybe(id) }, (_, { world }) => world.staff),

  'GET /staff/listByStore': endpoint({ storeId: id }, ({ storeId }, { world }) => world.staffOfStore(storeId)),

  'GET /staff/detail': endpoint({ staffId: id }, ({ staffId }, { world }) =>
    world.staff.find((staff) => staff.id === staffId),
  ),

  'GET /staff/getByRoleId': endpoint({ roleId: id }, ({ roleId }, { world }) =>
    world.staff.filter((staff) => world.rolesOf(staff).some((role) => role.id === roleId)),
  ),

  'GET /staff/search/page': endpoint(
    { ...paging, status: whole, storeId: maybe(id), name: maybe(text), beginTime: maybe(text), endTime: maybe(text) },
    ({ status, storeId, name, beginTime, endTime, ...order }, { world }) => {
      const scope = storeId ? world.staffOfStore(storeId) : world.staff
      const rows = scope.filter(
        (staff) =>
          staff.status === status && holdsText(staff.name, name) && isWithin(staff.createTime, beginTime, endTime),
      )
      return pageOf(rows, order)
    },
  ),

  'GET /staff/searchEntry/listStaffRecordPage': passPage({ isExternal: false }),

  'POST /permission/role/listByIds': endpoint(list(id), (operatorIds, { world }) => {
    const staff = world.staff.filter(({ operatorId }) => operatorIds.includes(operatorId))
    return Object.fromEntries(
      staff.map((member) => [
        member.operatorId,
        world.rolesOf(member).map(({ id, name, code, systemType }) => ({ id, name, code, systemType })),
      ]),
    )
  }),
} satisfies Requests
