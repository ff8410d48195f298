import type { ApiResponse, PageResult } from './request'

/** The rows of an answer: of a page, of a list that came whole, or none. */
export const recordsOf = <Item>(data: PageResult<Item> | Item[] | null | undefined): Item[] =>
  (Array.isArray(data) ? data : data?.records) ?? []

/** Some records are only found in their list. */
export async function firstOf<Item>(page: Promise<ApiResponse<PageResult<Item>>>) {
  const reply = await page
  return { ...reply, data: recordsOf(reply.data)[0] ?? null }
}
