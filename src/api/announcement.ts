import { requestGet } from '@/utils/request'

export interface FileAttachment {
  fileName: string
  /** A URL in replies, an object key in requests. */
  fileUrl: string
}

export interface Announcement {
  id: number
  title: string
  subTitle?: string
  /** Rich text, maybe entity-escaped. */
  content: string
  sendTime: string
  /** 0 unread. */
  isRead: number
  attachmentList?: FileAttachment[]
}

export const announcementApi = {
  getLatestAnnouncements: () =>
    requestGet<Announcement[]>({ url: '/message/notice/search/list', showLoading: false, preventDuplicate: false }),
  getAnnouncementDetail: (data: { id: number | string }) =>
    requestGet<Announcement | null>({ url: '/message/notice/search/detail', data, showLoading: false }),
}
