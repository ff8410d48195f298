import { defineStore } from 'pinia'
import { computed, ref, shallowRef } from 'vue'
import { areaApi, type Region } from '@/api/area'
import { areaTreeKey, areaUpdateKey } from '@/utils/enumerations'
import { findChildrenByCode, indexRegions, regionOptions, type IndexedRegion } from '@/utils/region'

const levels = { province: 1, city: 2, district: 3 }

/** Provinces, cities and districts. The tree is fetched at sign-in and kept on the phone. */
export const useAreaStore = defineStore('area', () => {
  const areaTree = shallowRef<Region[]>(uni.getStorageSync(areaTreeKey) || [])
  const areaLastUpdate = ref<number | undefined>(uni.getStorageSync(areaUpdateKey) || undefined)

  /** A reply without regions leaves those of before. */
  function saveAreaTree(tree: Region[] | null) {
    if (!tree?.length) return
    areaTree.value = tree
    areaLastUpdate.value = Date.now()
    uni.setStorageSync(areaTreeKey, tree)
    uni.setStorageSync(areaUpdateKey, areaLastUpdate.value)
  }

  let request: Promise<void> | undefined
  /** Who enters a system right after signing in shares the request of then. */
  function requestAreaTree() {
    request ??= areaApi
      .getAreaTree()
      .then(({ data }) => saveAreaTree(data))
      .finally(() => (request = undefined))
    return request
  }

  const areaMap = computed(() => indexRegions(areaTree.value))
  const cascaderOptions = computed(() => regionOptions(areaTree.value))

  const getAreaByCode = (code?: string) => (code ? areaMap.value.get(code) : undefined)
  const getAreasByLevel = (level: number) => [...areaMap.value.values()].filter((area) => area.level === level)
  const getChildrenByParentCode = (code: string) => [...areaMap.value.values()].filter(({ pcode }) => pcode === code)

  const optionsOfLevel = (level: number) =>
    computed(() =>
      getAreasByLevel(level)
        .sort((a, b) => (a.code < b.code ? -1 : 1))
        .map((area) => ({ ...area, value: area.code, label: area.name })),
    )
  const cities = optionsOfLevel(levels.city)
  const districts = optionsOfLevel(levels.district)

  function searchAreas(text: string) {
    const wanted = text.toLowerCase()
    return wanted ? [...areaMap.value.values()].filter(({ fullName }) => fullName.toLowerCase().includes(wanted)) : []
  }

  const selectedProvince = ref<IndexedRegion>()
  const selectedCity = ref<IndexedRegion>()
  const selectedDistrict = ref<IndexedRegion>()
  const selectedAreas = computed(() =>
    [selectedProvince.value, selectedCity.value, selectedDistrict.value].flatMap((area) => area ?? []),
  )

  function choose(province?: IndexedRegion, city?: IndexedRegion, district?: IndexedRegion) {
    selectedProvince.value = province
    selectedCity.value = city
    selectedDistrict.value = district
  }
  const parentOf = (area?: IndexedRegion) => getAreaByCode(area?.pcode)

  // Without a code each of these clears its level and what lies below; a code of another level changes nothing.
  function selectProvince(code?: string) {
    const province = getAreaByCode(code)
    if (!code) choose()
    else if (province?.level === levels.province) choose(province)
  }
  function selectCity(code?: string) {
    const city = getAreaByCode(code)
    if (!code) choose(selectedProvince.value)
    else if (city?.level === levels.city) choose(parentOf(city), city)
  }
  function selectDistrict(code?: string) {
    const district = getAreaByCode(code)
    const city = parentOf(district)
    if (!code) choose(selectedProvince.value, selectedCity.value)
    else if (district?.level === levels.district) choose(parentOf(city), city, district)
  }

  return {
    areaTree,
    areaLastUpdate,
    saveAreaTree,
    requestAreaTree,
    hasAreaData: computed(() => areaTree.value.length > 0),
    areaMap,
    cascaderOptions,
    getCascaderOptions: () => cascaderOptions.value,
    provinces: optionsOfLevel(levels.province),
    cities,
    districts,
    findChildrenByCode,
    getAreaByCode,
    getAreasByLevel,
    getProvinces: () => getAreasByLevel(levels.province),
    getChildrenByParentCode,
    getCitiesByProvince: getChildrenByParentCode,
    getDistrictsByCity: getChildrenByParentCode,
    searchAreas,
    selectedProvince,
    selectedCity,
    selectedDistrict,
    selectProvince,
    selectCity,
    selectDistrict,
    clearSelectedAreas: () => choose(),
    getSelectedAreaNames: () => selectedAreas.value.map(({ name }) => name).join(' / ') || '未选择',
    getSelectedAreaCodes: () => selectedAreas.value.map(({ code }) => code),
    getCitiesBySelectedProvince: () =>
      selectedProvince.value ? getChildrenByParentCode(selectedProvince.value.code) : cities.value,
    getDistrictsBySelectedCity: () =>
      selectedCity.value ? getChildrenByParentCode(selectedCity.value.code) : districts.value,
  }
})
