import { defineStore } from 'pinia'
import { computed, ref } from 'vue'
import type { PermissionEntry, PermissionTree } from '@/api/auth'

/** The one form in which granted and asked paths are compared: a leading "/", no trailing one. */
export function normalizePath<T extends string | undefined>(text: T): T {
  if (!text) return text
  const rooted = text.startsWith('/') ? text : `/${text}`
  return (rooted.length > 1 ? rooted.replace(/\/$/, '') : rooted) as T
}

/** What the signed-in staff member may do in the entered system. */
export const usePermissionStore = defineStore(
  'permission',
  () => {
    const permissionList = ref<PermissionTree | null>(null)

    const permissionIndex = computed(() => {
      const entries = Object.values(permissionList.value ?? {}).filter(Array.isArray).flat()
      const setOf = (field: keyof PermissionEntry, form: (text: string) => string) =>
        new Set(entries.flatMap((entry) => (entry?.[field] ? [form(entry[field])] : [])))
      return {
        byPath: setOf('path', normalizePath),
        byUrl: setOf('url', normalizePath),
        byName: setOf('name', (name) => name),
      }
    })

    const hasPermissionByModule = (key?: string) => !!key && !!permissionList.value?.[key]?.length
    const hasPermissionByPath = (path?: string) => !!path && permissionIndex.value.byPath.has(normalizePath(path))
    const hasPermissionByUrl = (url?: string) => !!url && permissionIndex.value.byUrl.has(normalizePath(url))
    const hasPermissionByName = (name?: string) => !!name && permissionIndex.value.byName.has(name)
    const hasPermission = (value?: string) =>
      hasPermissionByPath(value) || hasPermissionByUrl(value) || hasPermissionByName(value)

    return {
      permissionList,
      permissionIndex,
      hasPermissionByModule,
      hasPermissionByPath,
      hasPermissionByUrl,
      hasPermissionByName,
      hasPermission,
      hasAnyPermission: (values: string[]) => values.some(hasPermission),
      hasAllPermissions: (values: string[]) => values.every(hasPermission),
      getPathPermissions: () => [...permissionIndex.value.byPath],
      getUrlPermissions: () => [...permissionIndex.value.byUrl],
      getNamePermissions: () => [...permissionIndex.value.byName],
      getPermissions: () => permissionList.value,
      setPermissions: (tree: PermissionTree | null) => {
        permissionList.value = tree
      },
      clearPermissions: () => {
        permissionList.value = null
      },
    }
  },
  { persist: { paths: ['permissionList'] } },
)
