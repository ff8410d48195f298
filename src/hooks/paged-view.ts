/** What a list page asks of the list on its screen (components/common/PagedList.vue). None of these rejects. */
export interface PagedView<T = unknown> {
  /** From the first page, with an empty list until it has come: for a new filter. */
  reload(): Promise<void>
  /** The pages shown, again, while the old rows stay: for coming back to the list. */
  refresh(): Promise<void>
  /** Answers a query: the page's rows, or false when it failed. */
  complete(rows: T[] | false): Promise<void>
  /** The same, told whether more pages exist. */
  completeByNoMore(rows: T[], noMore: boolean): Promise<void>
  /** The page failed; the reason shows in the list. */
  completeByError(reason?: string): Promise<void>
  /** Answers with the whole list at once, which is then shown page by page. */
  setLocalPaging(rows: T[], isOk?: boolean): Promise<void>
  scrollToTop(): void
}
