import { reactive, watch } from 'vue'
import { memberApi, type Member } from '@/api/member'
import { sendQuietly } from '@/utils/request'
import { isSameId } from '@/utils/same-id'

/** The member whom a form is about. Whoever is chosen last counts, however late the others' records come. */
export interface ChosenMember {
  data?: Member
  hasFailed: boolean
  /** Gives the record, asking for it where it hasn't come yet. */
  load: () => Promise<Member | undefined>
  /** The same from the screen. */
  retry: () => Promise<unknown>
}

export function useMember(userId: () => number | string | null | undefined) {
  const retry = () => load().catch(() => {}) // the request has said why
  const member = reactive({ data: undefined, hasFailed: false, load, retry }) as ChosenMember
  const isChosen = (id: number | string) => isSameId(userId(), id)

  async function load() {
    const id = userId()
    if (member.data && isChosen(member.data.userId)) return member.data
    Object.assign(member, { data: undefined, hasFailed: false })
    if (!id) return undefined
    try {
      const { data } = await sendQuietly(() => memberApi.commonGetMemberDetail({ userId: String(id) }))
      if (isChosen(id)) Object.assign(member, { data: data ? { ...data, userId: data.userId ?? id } : undefined, hasFailed: !data })
    } catch (failure) {
      if (isChosen(id)) member.hasFailed = true
      throw failure
    }
    return member.data
  }

  watch(userId, retry, { immediate: true })
  return member
}
