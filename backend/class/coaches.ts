import { endpoint, type Requests } from '../endpoint'
import { id, maybe, whole } from '../fields'
import { isActiveStaff } from '../world/staff/people'

export const coachRequests = {
  'GET /coach/common/findCoachAll': endpoint(
    { storeId: maybe(id), freeze: maybe(whole) },
    ({ storeId, freeze }, { world }) => {
      const active = new Set(world.staff.filter(isActiveStaff).map((member) => member.id))
      const coaches = storeId ? world.coachesOf(storeId) : world.coaches
      return coaches
        .filter(({ staffId }) => freeze || active.has(staffId))
        .map(({ staffId, name, phone, avatar }) => ({ staffId, name, phone, avatar }))
    },
  ),
} satisfies Requests
