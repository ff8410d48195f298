import { endpoint, type Requests } from '../endpoint'
import { id, maybe, paging, text, whole } from '../fields'
import { holdsText, isWithin, matches, pageOf } from '../lists'

export const roleRequests = {
  'GET /permission/brand/list': endpoint({}, (_, { world }) => world.permissionNodes),

  'GET /role/search/detail': endpoint({ roleId: id }, ({ roleId }, { world }) => world.roles.find((role) => role.id === roleId)),

  // Reports also name their brand and store: a role belongs to neither.
  'GET /role/search/rolePage': endpoint(
    {
      ...paging,
      systemType: maybe(whole),
      name: maybe(text),
      beginTime: maybe(text),
      endTime: maybe(text),
      permTenantId: maybe(id),
      storeId: maybe(id),
    },
    ({ systemType, name, beginTime, endTime, ...order }, { world }) =>
      pageOf(
        world.roles
          .filter((role) => matches(role, { systemType }) && holdsText(role.name, name))
          .filter(({ createTime }) => isWithin(createTime, beginTime, endTime))
          .map(({ permissions: _, ...role }) => role),
        order,
      ),
  ),
} satisfies Requests
