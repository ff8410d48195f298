import { requestGet, type PageQuery, type PageResult } from '@/utils/request'

export interface CollegeCategory {
  id: number
  title: string
}

/** What teaches staff to use the system: a document, or a video. */
export interface CollegeContent {
  id: number
  title: string
  briefContent: string
  categorizeTitle: string
  createTime: string
  /** CollegeContentType. */
  type: number
  /** Of a video: its id in the video service, which knows cover and length where they are missing here. */
  videoUrl?: string
  videoCoverUrl?: string
  /** Seconds. */
  duration?: number
  /** HTML, whose entities may be escaped; only in the detail. */
  content?: string
}

export interface CollegeQuery extends PageQuery {
  title: string
  type: string
  categorizeId: number | string
}

export const collegeApi = {
  categorizeList: () => requestGet<CollegeCategory[]>({ url: '/college/categorize/search/categorize' }),
  contentPage: (data: CollegeQuery) => requestGet<PageResult<CollegeContent>>({ url: '/college/content/search/page', data }),
  contentDetail: (data: { id: number | string }) =>
    requestGet<CollegeContent | null>({ url: '/college/content/search/detail', data }),
}
