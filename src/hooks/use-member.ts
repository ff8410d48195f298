import { reactive, watch } from 'vue'
import { memberApi, type Member } from '@/api/member'
import { sendQuietly } from '@/utils/request'

/** The member whom a form is about. Whoever is chosen last counts, however late the others' records come. */
export interface ChosenMember {
  data?: Member
  /** Gives the record, asking for it where it hasn't come yet. */
  load: () => Promise<Member | undefined>
}

export function useMember(userId: () => number | string | null | undefined) {
  const member = reactive({ data: undefined, load }) as ChosenMember
  const isChosen = (id: unknown) => String(userId()) === String(id)

  async function load() {
    const id = userId()
    if (!member.data || !isChosen(member.data.userId)) {
      member.data = undefined
      if (!id) return undefined
      const { data } = await sendQuietly(() => memberApi.commonGetMemberDetail({ userId: String(id) }))
      if (isChosen(id)) member.data = data ?? undefined
    }
    return member.data
  }

  watch(userId, () => load().catch(() => {}), { immediate: true }) // the request has said why
  return member
}
