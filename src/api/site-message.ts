import { requestGet, requestPost, type PageQuery, type PageResult } from '@/utils/request'

/** A message to one staff member. */
export interface SiteMessage {
  taskNo: string
  title: string
  content: string
  sendTime: string
  /** 0 unread, 1 read. */
  readStatus: number
  /** 1 business, 2 personal, 3 system. */
  msgType: number
  /** 1: a tap opens redirectPath. */
  supportRedirect: number
  redirectPath?: string
}

export const siteMessageApi = {
  getSiteMessagePage: (data: PageQuery & { searchName?: string }) =>
    requestGet<PageResult<SiteMessage>>({ url: '/message/site/search/page', data }),
  readSiteMessage: (data: { taskNo: string }) => requestPost({ url: '/message/site/edit/readSite', data }),
  readAllSiteMessages: () => requestPost({ url: '/message/site/edit/readAll' }),
  countUnreadSiteMessages: () =>
    requestGet<number>({ url: '/message/site/search/countUnread', showLoading: false, showError: false }),
}
