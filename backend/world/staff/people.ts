import type { Announcement } from '../../../src/api/announcement'
import type { BrandInfo, PermissionTree, SystemEntry } from '../../../src/api/auth'
import type { Region } from '../../../src/api/area'
import type { BrandProfile } from '../../../src/api/brand'
import type { PermissionNode, RoleDetail } from '../../../src/api/staff/role'
import type { SiteMessage } from '../../../src/api/site-message'
import type { Staff } from '../../../src/api/staff/staff'
import type { Store } from '../../../src/api/store'
import { makeAnnouncements } from '../announcements'
import { brand, brandSettings, makeBrandProfile } from '../brand'
import { timeFormat } from '../clock'
import { makeExternalStaff, type ExternalStaffRecord } from './external-staff'
import { makePasses, type Pass } from './passes'
import { makePermissions } from './permissions'
import { regions } from '../regions'
import { makeRoles } from './roles'
import { makeSiteMessages } from '../site-messages'
import { makeStaff } from './staff'
import { makeStores } from '../stores'
import { systems } from '../systems'
import { makeVideos, type StoredVideo } from '../videos'
import type { Tools } from '../tools'

export interface PeopleRecords {
  brand: BrandInfo
  brandProfile: BrandProfile
  /** By category and code; requests get each as JSON text. */
  brandSettings: typeof brandSettings
  regions: Region[]
  videos: StoredVideo[]
  stores: Store[]
  permissionNodes: PermissionNode[]
  roles: RoleDetail[]
  staff: Staff[]
  externalStaff: ExternalStaffRecord[]
  /** Through the stores' gates, newest first. */
  staffPasses: Pass[]
  /** Newest first. */
  announcements: Announcement[]
  /** Who has read which since the start: "staff id/announcement id". */
  readAnnouncements: Set<string>
  /** By staff id, newest first. */
  siteMessages: Map<number, SiteMessage[]>
  /** Bearer token to staff id. */
  sessions: Map<string, number>
  /** Captcha id to its digits. */
  captchas: Map<string, string>
  /** Phone to the last code sent to it. */
  smsCodes: Map<string, string>
  staffOfSession: (token: string) => Staff | undefined
  rolesOf: (staff: Staff) => RoleDetail[]
  /** The systems in which a staff member holds a role. */
  systemsOf: (staff: Staff) => SystemEntry[]
  /** What the roles of a staff member grant together in one type of system. */
  permissionsOf: (staff: Staff, systemType: number) => PermissionTree
  storesOf: (staff: Staff) => Store[]
  staffOfStore: (storeId: number) => Staff[]
}

const activeStaff = 1

export const isActiveStaff = (staff: Staff) => staff.status === activeStaff

export function makePeople(tools: Tools): PeopleRecords {
  const { permissionNodes, grants } = makePermissions()
  const stores = makeStores(tools)
  const roles = makeRoles(grants, tools.clock.now().subtract(2, 'year').format(timeFormat))
  const staff = makeStaff(tools, roles, stores)
  const externalStaff = makeExternalStaff(tools, stores)
  const sessions = new Map<string, number>()

  const rolesOf = ({ entryBrandInfo, entryStoreInfo }: Staff) => {
    const held = [...(entryBrandInfo?.roleIds ?? []), ...(entryStoreInfo?.roleIds ?? [])]
    return roles.filter(({ id }) => held.includes(id))
  }
  for (const role of roles) role.count = staff.filter((member) => rolesOf(member).includes(role)).length

  const worksIn = ({ entryStoreInfo }: Staff, storeId: number) =>
    entryStoreInfo?.scopeType === 1 || !!entryStoreInfo?.storeIds?.includes(storeId)

  return {
    brand,
    brandProfile: makeBrandProfile(tools, stores),
    brandSettings: structuredClone(brandSettings),
    regions,
    videos: makeVideos(tools.files),
    stores,
    permissionNodes,
    roles,
    staff,
    externalStaff,
    staffPasses: makePasses(tools, staff, stores, externalStaff),
    announcements: makeAnnouncements(tools),
    readAnnouncements: new Set(),
    siteMessages: makeSiteMessages(tools, staff),
    sessions,
    captchas: new Map(),
    smsCodes: new Map(),
    staffOfSession: (token) => staff.find((member) => member.id === sessions.get(token) && isActiveStaff(member)),
    rolesOf,
    systemsOf: (member) =>
      systems.filter(({ systemType }) => rolesOf(member).some((role) => role.systemType === systemType)),
    permissionsOf(member, systemType) {
      const held = new Set(
        rolesOf(member)
          .filter((role) => role.systemType === systemType)
          .flatMap((role) => role.permissions?.map(({ id }) => id) ?? []),
      )
      const tree: PermissionTree = {}
      for (const { id, module, entry } of grants) if (held.has(id)) (tree[module] ??= []).push(entry)
      return tree
    },
    storesOf: (member) => stores.filter(({ id }) => worksIn(member, id)),
    staffOfStore: (storeId) => staff.filter((member) => worksIn(member, storeId)),
  }
}
