import { useAuthStore } from '@/store/modules/auth.store'
import { sendQuietly } from '@/utils/request'

/** For lists in which a coach may see only the own records: asks once it is known who that is. */
export async function sendWithRoles<T>(send: () => Promise<T>) {
  if (!(await useAuthStore().requireEntry())) throw { code: -1, msg: '获取员工角色失败' }
  return sendQuietly(send)
}
