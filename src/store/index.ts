import { createPinia } from 'pinia'
import { createPersistedState } from 'pinia-plugin-persistedstate'

export function createStores() {
  const pinia = createPinia()
  pinia.use(
    createPersistedState({
      storage: {
        getItem: (key) => uni.getStorageSync(key) || null,
        setItem: (key, value) => uni.setStorageSync(key, value),
      },
    }),
  )
  return pinia
}
