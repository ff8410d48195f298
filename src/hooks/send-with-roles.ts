import { useAuthStore } from '@/store/modules/auth.store'
import { sendQuietly } from '@/utils/request'

/** For lists in which a coach may see only the own records: asks once it is known who that is. */
export async function sendWithRoles<T>(send: () => Promise<T>) {
  await useAuthStore().requireRoles()
  return sendQuietly(send)
}
