import { defineStore } from 'pinia'

export const useDictStore = defineStore('dict', () => {
  function clearCache() {}
  return { clearCache }
})
