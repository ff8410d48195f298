import type { usePermissionStore } from '@/store/modules/permission.store'
import { workbenchMenu, type WorkbenchTool } from './menu'

type Permissions = Pick<ReturnType<typeof usePermissionStore>, 'hasPermissionByPath' | 'hasPermissionByUrl'>

function isToolVisible(tool: WorkbenchTool, systemType: number | undefined, permissions: Permissions) {
  if (tool.systemTypes && !tool.systemTypes.some((type) => type === systemType)) return false
  if (tool.permissionUrl) return permissions.hasPermissionByUrl(tool.permissionUrl)
  return !tool.permissionPath || permissions.hasPermissionByPath(tool.permissionPath)
}

/** What the signed-in person finds in this kind of system. A group without a tool isn't there. */
export const visibleMenu = (systemType: number | undefined, permissions: Permissions) =>
  workbenchMenu
    .map(({ title, tools }) => ({ title, tools: tools.filter((tool) => isToolVisible(tool, systemType, permissions)) }))
    .filter(({ tools }) => tools.length)
