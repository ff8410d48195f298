import { defineStore } from 'pinia'
import { computed, ref, watch } from 'vue'
import { authApi, type BrandInfo, type LoginReply, type SystemEntry } from '@/api/auth'
import { staffApi, type Role, type Staff } from '@/api/staff/staff'
import { storeApi, type Store } from '@/api/store'
import { SystemType } from '@/utils/enumerations'
import { forgetCoaches } from '@/utils/hand-over'
import { endLoading, startLoading, whileLoading } from '@/utils/loading-indicator'
import { log } from '@/utils/log'
import { getCurrentRoute, restartAt } from '@/utils/navigation'
import { isSameId } from '@/utils/same-id'
import { shareRequest } from '@/utils/share-request'
import { useAreaStore } from './area.store'
import { usePermissionStore } from './permission.store'
import { useTenantVersionStore } from './tenant-version.store'

export type AccountInfo = Staff & { roleList?: Role[] }
export type StoreId = Store['id'] | ''

const place = 'auth.store'

/** Who is signed in, and the system and store that they work in. */
export const useAuthStore = defineStore(
  'auth',
  () => {
    const token = ref('')
    const systemList = ref<SystemEntry[]>([])
    const currentSystem = ref<Partial<SystemEntry>>({})
    const staffInfo = ref<AccountInfo>()
    const brandInfo = ref<BrandInfo>()
    const storeList = ref<Store[]>([])
    const storeId = ref<StoreId>('')

    const systemType = computed(() => currentSystem.value.systemType)
    const isBrandSystem = computed(() => systemType.value === SystemType.BRAND)
    const staffId = computed(() => staffInfo.value?.id ?? '')
    const currentStore = computed(() => storeList.value.find(({ id }) => isSameId(id, storeId.value)))
    const isLogin = computed(() => token.value !== '')

    const isStoreRole = (role: Role, code: string) => role.systemType === SystemType.STORE && role.code === code
    const roles = computed(() => staffInfo.value?.roleList ?? [])
    /** A coach and nothing else: their lists are fixed to themselves. */
    const isCoach = computed(() => roles.value.length === 1 && isStoreRole(roles.value[0], 'Coach'))
    const isStoreManager = computed(() => roles.value.some((role) => isStoreRole(role, 'StoreManager')))

    function checkLogin(redirect = true) {
      if (isLogin.value) return true
      if (redirect) {
        log('warn', place, '用户未登录,将跳转到登录页面')
        showLogin()
      }
      return false
    }

    async function setLoginInfo(reply: LoginReply) {
      token.value = reply.token ?? ''
      systemList.value = reply.systemList ?? []
      currentSystem.value = systemList.value[0] ?? {}
      await requestRegions()
      await useTenantVersionStore().loadConfig()
    }

    const requestRegions = () =>
      useAreaStore()
        .requestAreaTree()
        .catch((error) => log('error', place, '获取地区失败:', error))

    let isEntering = false
    async function handleEnterSystem(systemId: number) {
      if (isEntering) return // a second tap
      const system = systemList.value.find((entry) => isSameId(entry.systemId, systemId))
      if (!system) return log('error', place, `System with ID ${systemId} not found`)
      isEntering = true
      startLoading()
      // Where this system's rights don't come, those of the one before would pass for them, and nobody would ask again.
      if (!isSameId(systemId, currentSystem.value.systemId)) usePermissionStore().clearPermissions()
      currentSystem.value = system
      try {
        await initInfo()
        if (isLogin.value) restartAt('pages/index/index')
      } catch (error) {
        log('error', place, 'Failed to choose system:', error)
      } finally {
        isEntering = false
        endLoading()
      }
    }

    /** Tells later whether the session and its system are still the same: an answer to others counts for nothing. */
    function rememberSession() {
      const [usedToken, usedSystem] = [token.value, currentSystem.value.systemId]
      return () => token.value === usedToken && isSameId(currentSystem.value.systemId, usedSystem)
    }

    let entering = Promise.resolve()

    /** Loads what the current system needs; at the app's start it first asks whether the account still has that system. */
    function initInfo(mode?: 'login' | 'appOpen') {
      return (entering = loadInfo(mode))
    }

    async function loadInfo(mode: 'login' | 'appOpen' = 'login') {
      if (!checkLogin()) return
      const isSameSession = rememberSession()
      if (!useAreaStore().hasAreaData) requestRegions() // those that signing in didn't get
      try {
        if (mode === 'appOpen') {
          await requestSystemList()
          if (!isSameSession()) return
          const isOffered = systemList.value.some(({ systemId }) => isSameId(systemId, currentSystem.value.systemId))
          if (!isOffered) return showUnavailable()
        }
        const inStore = systemType.value === SystemType.STORE
        await Promise.allSettled([requestPermissions(), requestAccount(), inStore && requireStoreList()])
        if (!isSameSession()) return
        useTenantVersionStore()
          .loadConfig()
          .catch((error) => log('error', place, '获取品牌功能配置失败:', error))
        // Another system has other stores: only a restart insists on the one worked in before.
        if (inStore) handleStoreSelection(mode === 'login' && !currentStore.value ? storeList.value[0]?.id : undefined)
      } catch (error) {
        log('error', place, '获取初始化信息失败:', error)
        throw error
      }
    }

    async function requestSystemList() {
      try {
        const { data } = await authApi.listSystem()
        systemList.value = data ?? []
      } catch (error) {
        log('error', place, '获取系统列表失败:', error)
      }
    }

    async function requestPermissions() {
      if (currentSystem.value.systemId === undefined) return
      const isSameSession = rememberSession()
      try {
        const { data } = await authApi.chooseSystem(currentSystem.value.systemId)
        if (isSameSession()) usePermissionStore().setPermissions(data)
      } catch (error) {
        log('error', place, 'Failed to choose system:', error)
      }
    }

    async function requestAccount() {
      const isSameSession = rememberSession()
      try {
        const { data } = await authApi.getInitInfo()
        if (!isSameSession()) return
        // The roles known so far hold until the new ones have come: without them a coach would see everybody's records.
        const isSamePerson = isSameId(staffInfo.value?.operatorId, data?.accountInfo?.operatorId)
        const roleList = isSamePerson ? staffInfo.value?.roleList : undefined
        staffInfo.value = data?.accountInfo && { ...data.accountInfo, roleList }
        brandInfo.value = data?.brandInfo
      } catch (error) {
        return log('error', place, '获取员工信息失败:', error)
      }
      const operatorId = staffInfo.value?.operatorId
      if (!operatorId) {
        if (staffInfo.value) staffInfo.value.roleList = [] // roles are kept by that id
        return
      }
      try {
        const { data } = await staffApi.listRoleByOperatorIds([operatorId])
        if (isSameSession() && staffInfo.value) staffInfo.value = { ...staffInfo.value, roleList: data?.[operatorId] ?? [] }
      } catch (error) {
        log('error', place, '获取员工角色失败:', error)
      }
    }

    /** Somebody may enter the next system while the last one is still loading: two at once would refuse each other's requests. */
    async function settled() {
      let last: typeof entering
      do {
        last = entering
        await last.catch(() => {})
      } while (last !== entering)
    }

    const enterAgain = shareRequest(() => initInfo())
    const hasEntered = () => !!staffInfo.value?.roleList && !!usePermissionStore().permissionList

    /**
     * Asks again for what a weak network kept back when the system was entered: who this is, and what they may see and do.
     * Every page does so when it is shown; whoever can't go on without it waits, and learns whether it is known by then.
     * Without the account a tap would send an empty id: until it is there the loading sign takes all taps.
     */
    async function requireEntry() {
      if (isLogin.value && !hasEntered() && !getCurrentRoute().startsWith('pages/login/')) {
        const work = settled().then(() => (isLogin.value && !hasEntered() ? enterAgain().catch(() => {}) : undefined))
        await (staffInfo.value ? work : whileLoading(work))
      }
      return !!staffInfo.value?.roleList
    }

    async function requestStoreList() {
      const isSameSession = rememberSession()
      const reply = await storeApi.listByOperator()
      if (isSameSession()) storeList.value = reply.data ?? []
      return reply
    }

    /** Who has no store is signed out: one answer that got lost doesn't mean that there is none. */
    const requireStoreList = () => requestStoreList().catch((failure) => (isLogin.value ? requestStoreList() : Promise.reject(failure)))

    /** Selects a store of the list; without an id it checks the one selected before, or takes the first. */
    function handleStoreSelection(id?: StoreId) {
      if (!storeList.value.length) {
        storeId.value = ''
        return showUnavailable()
      }
      const candidate = id || storeId.value || storeList.value[0].id
      if (storeList.value.some((store) => isSameId(store.id, candidate))) storeId.value = candidate
      else showUnavailable('当前门店不可用，请重新选择门店')
    }

    function showUnavailable(content = '当前系统已不可用，请重新登录') {
      uni.showModal({ title: '提示', content, complete: () => logout() })
    }

    function logout(redirect = true) {
      usePermissionStore().clearPermissions()
      useTenantVersionStore().clearConfig()
      systemList.value = []
      token.value = ''
      currentSystem.value = {}
      staffInfo.value = undefined
      brandInfo.value = undefined
      storeList.value = []
      storeId.value = ''
      uni.removeStorageSync('token')
      forgetCoaches()
      if (redirect) showLogin()
    }

    return {
      token,
      systemList,
      currentSystem,
      staffInfo,
      brandInfo,
      storeList,
      storeId,
      systemType,
      isBrandSystem,
      staffId,
      currentStore,
      isCoach,
      isStoreManager,
      isLogin,
      checkLogin,
      getToken: () => token.value,
      setLoginInfo,
      handleEnterSystem,
      initInfo,
      requireEntry,
      requestStoreList,
      handleStoreSelection,
      logout,
    }
  },
  {
    persist: {
      paths: ['token', 'systemList', 'currentSystem', 'staffInfo', 'brandInfo', 'storeList', 'storeId'],
    },
  },
)

/** Every other page closes: none may be reached again without a session. */
function showLogin() {
  const login = 'pages/login/index'
  if (getCurrentRoute() !== login) restartAt(login)
}

/** For what is kept of one system and store: it counts for no other, nor for the next person. */
export function forgetWithStore(forget: () => void) {
  watch(storeKey, forget, { flush: 'sync' })
}

/** Differs from store to store, and from system to system. */
export function storeKey() {
  const { token, currentSystem, storeId } = useAuthStore()
  return [token, currentSystem.systemId, storeId].join()
}

/** The store that dictionaries and tags are asked for: none in a brand system. */
export function getScopeStoreId() {
  const auth = useAuthStore()
  return auth.isBrandSystem ? undefined : auth.storeId || undefined
}
