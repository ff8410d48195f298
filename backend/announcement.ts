import type { Announcement } from '../src/api/announcement'
import type { Staff } from '../src/api/staff/staff'
import { endpoint, type Requests } from './endpoint'
import { id } from './fields'
import type { World } from './world/world'

const readBy = (staff: Staff, { id }: Announcement) => `${staff.id}/${id}`

const asSeenBy = (world: World, staff: Staff, announcement: Announcement) =>
  world.readAnnouncements.has(readBy(staff, announcement)) ? { ...announcement, isRead: 1 } : announcement

export const announcementRequests = {
  'GET /message/notice/search/list': endpoint({}, (_, { world, staff }) =>
    world.announcements.map((announcement) => asSeenBy(world, staff, announcement)),
  ),

  // No other request marks one as read.
  'GET /message/notice/search/detail': endpoint({ id }, (take, { world, staff }) => {
    const announcement = world.announcements.find((entry) => entry.id === take.id)
    if (!announcement) return null
    world.readAnnouncements.add(readBy(staff, announcement))
    return asSeenBy(world, staff, announcement)
  }),
} satisfies Requests
