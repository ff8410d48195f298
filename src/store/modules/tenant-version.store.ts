import { defineStore } from 'pinia'
import { computed, ref, watch } from 'vue'
import { getBrandComponents, type FeatureComponent } from '@/api/brand-component'

/** Which component the brand uses for each feature. */
export const useTenantVersionStore = defineStore(
  'tenant-version',
  () => {
    const featureComponents = ref<FeatureComponent[]>([])
    const loaded = ref(false)
    const loading = ref(false)

    const byFeature = computed(() => new Map(featureComponents.value.map((entry) => [entry.feature?.code, entry])))
    const getFeatureComponent = (feature: string) => byFeature.value.get(feature)
    const getComponent = (feature: string) => getFeatureComponent(feature)?.component?.code

    /** Counts the sessions: a load of the last one must not keep the next from loading. */
    let session = 0

    async function loadConfig() {
      if (loading.value) return
      const own = session
      loading.value = true
      try {
        const { data } = await getBrandComponents()
        featureComponents.value = data ?? []
        loaded.value = true
      } finally {
        if (own === session) loading.value = false
      }
    }

    function clearConfig() {
      session++
      loading.value = false
      featureComponents.value = []
      loaded.value = false
    }

    function waitForConfig() {
      if (loaded.value) return Promise.resolve()
      return new Promise<void>((resolve) => {
        const stop = watch(loaded, (isLoaded) => {
          if (!isLoaded) return
          stop()
          resolve()
        })
      })
    }

    return {
      featureComponents,
      loaded,
      loading,
      loadConfig,
      clearConfig,
      waitForConfig,
      getFeatureComponent,
      getComponent,
      isDefault: (feature: string) => (getFeatureComponent(feature)?.component?.type ?? 1) === 1,
      hasComponent: (feature: string, component: string) => getComponent(feature) === component,
    }
  },
  { persist: { paths: ['featureComponents', 'loaded'] } },
)
