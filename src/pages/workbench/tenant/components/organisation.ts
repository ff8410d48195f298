import type { Department } from '@/api/staff/department'
import { isSameId } from '@/utils/same-id'

/** Where in an organisation a page stands, as its address says it; nothing at the top. */
export interface Place {
  /** Of the departments that it lists; the top has 1. */
  level?: number | string
  orgId?: string
  /** The departments on the way down, and the parent of each. */
  orgName?: string
  parentIds?: string
}

/** What another level is opened with. */
export type NextPlace = Place & { level?: number }

/** Names may hold any sign that can be typed. */
const separator = '\u0000,\u0000'
const join = (parts: string[]) => parts.join(separator)
const split = (text?: string) => (text ? text.split(separator) : [])

export const placeIn = ({ id, level, name, parentId = '' }: Department, { orgName, parentIds }: Place): NextPlace => ({
  level: level + 1,
  orgId: id,
  orgName: join([...split(orgName), name]),
  parentIds: join([...split(parentIds), parentId]),
})

/** The places above one that can be gone back to, the top first. */
export function placesAbove({ orgName, parentIds }: Place): NextPlace[] {
  const [names, parents] = [split(orgName), split(parentIds)]
  return names.map((_, depth) => {
    if (!depth) return {}
    const way = { orgName: join(names.slice(0, depth)), parentIds: join(parents.slice(0, depth)) }
    return { level: depth + 2, orgId: parents[depth], ...way }
  })
}

export const trailTo = (place: Place, top = '') => [top, ...split(place.orgName)]

export const departmentsIn = (all: Department[], { level = 2, orgId }: Place) =>
  all.filter((department) => department.level === Number(level) && (!orgId || isSameId(department.parentId, orgId)))
