import { defineStore } from 'pinia'
import { ref } from 'vue'
import type { Region } from '@/api/area'

export const useAreaStore = defineStore('area', () => {
  const areaTree = ref<Region[]>([])
  function saveAreaTree(tree: Region[] | null) {
    areaTree.value = tree ?? []
  }
  return { areaTree, saveAreaTree }
})
