import type { ApiResponse, PageResult } from '@/utils/request'

/** Some records are only found in their list. */
export async function firstOf<Item>(page: Promise<ApiResponse<PageResult<Item>>>) {
  const reply = await page
  return { ...reply, data: reply.data?.records[0] ?? null }
}
