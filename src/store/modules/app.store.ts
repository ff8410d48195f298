import { defineStore } from 'pinia'
import { ref } from 'vue'
import { tabPages } from '@/routes'

/** The name is also the permission module that opens the tab. */
const tabbarItems = tabPages.map(({ path, text, icon }) => ({ name: icon, title: text, icon, url: `/${path}` }))

export const useAppStore = defineStore('app', () => {
  const activeTabName = ref<string>('home')
  return {
    activeTabName,
    tabbarItems,
    setActiveTab: (name: string) => {
      activeTabName.value = name
    },
    getTabbarItem: (name: string) => tabbarItems.find((item) => item.name === name),
  }
})
