import { defineStore } from 'pinia'
import { computed, ref } from 'vue'
import { memberApi, type UserTag } from '@/api/member'
import { memberTypesMap, type MemberType } from '@/utils/enumerations'
import { shareRequest } from '@/utils/share-request'
import { forgetWithStore, getScopeStoreId, storeKey } from './auth.store'

export type MemberTypeTag = UserTag & { memberType?: MemberType }

/** The tags that name the kinds of members. */
export const useConfigStore = defineStore('config', () => {
  const memberTypes = ref<MemberTypeTag[]>([])
  forgetWithStore(() => (memberTypes.value = []))

  const requestTags = shareRequest(memberApi.getUserTags, storeKey)
  async function getMemberTypes() {
    const { data } = await requestTags({ bizType: 'lead_type,member_type', storeId: getScopeStoreId() })
    const tags = Array.isArray(data) ? data : []
    memberTypes.value = tags.map((tag) => ({ ...tag, memberType: memberTypesMap[tag.name] }))
    return true
  }

  return { memberTypes: computed(() => memberTypes.value), memberTypesMap, getMemberTypes }
})
