import { sendQuietly, type ApiResponse, type PageResult } from './request'

type Listed<Item> = PageResult<Item> | Item[] | null | undefined

/** The rows of an answer: of a page, of a list that came whole, or none. */
export const recordsOf = <Item>(data: Listed<Item>): Item[] => (Array.isArray(data) ? data : data?.records) ?? []

/** The same for whoever loads page by page: a list that came whole has no next page. */
export const loadedRows = <Item>(data: Listed<Item>) => ({
  rows: recordsOf(data),
  total: Array.isArray(data) ? data.length : data?.total,
  isWhole: Array.isArray(data),
})

/** What a request gives that stands behind another one's answer: nothing is sent where that one doesn't say what to ask for. */
export async function dataOf<Query extends object, T>(
  query: Query | false | undefined,
  request: (query: Query) => Promise<ApiResponse<T | null>>,
): Promise<T | undefined> {
  return (query ? (await sendQuietly(() => request(query))).data : undefined) ?? undefined
}

/** Some records are only found in their list. */
export async function firstOf<Item>(page: Promise<ApiResponse<PageResult<Item>>>) {
  const reply = await page
  return { ...reply, data: recordsOf(reply.data)[0] ?? null }
}
