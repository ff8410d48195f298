import type { Directive } from 'vue'
import { usePermissionStore } from '@/store/modules/permission.store'

/** The first that is given decides. */
interface Need {
  path?: string
  url?: string
  name?: string
}

function isGranted(need?: Need | null) {
  const { path, url, name } = need ?? {}
  const permissions = usePermissionStore()
  if (path) return permissions.hasPermissionByPath(path)
  if (url) return permissions.hasPermissionByUrl(url)
  if (name) return permissions.hasPermissionByName(name)
  return true
}

/** v-permission="{ path: '/member/edit' }" hides what the staff member may not use. */
export const permission: Directive<HTMLElement, Need | null | undefined> = {
  mounted(element, { value }) {
    if (!isGranted(value)) element.style.display = 'none'
  },
  updated(element, { value }) {
    element.style.display = isGranted(value) ? '' : 'none'
  },
}
