import { requestGet, requestPost, type PageQuery, type PageResult } from '@/utils/request'

/** The contract of one paid order; money in fen. */
export interface Contract {
  id: number
  contractNo: string
  /** ContractStatus. */
  contractStatus: number
  /** ContractSignType. */
  signType: number
  /** OrderBizType, 1 to 5, and its name. */
  bizType: number
  bizTypeName: string
  orderNo: string
  orderType: number
  sourceType?: number
  spuName?: string
  userId: number
  name: string
  gender?: number
  phone: string
  photo?: string
  originPrice: number
  salePrice: number
  orderAmount: number
  couponAmount: number
  depositAmount: number
  payAmount: number
  /** Where it was signed, and who is credited. */
  receiverStoreName?: string
  performanceStoreName?: string
  performanceOwnerName?: string
  /** The member's followers. */
  staffName?: string
  coachName?: string
  orderCreateTime: string
  signTime?: string
  /** None: no limit. */
  endTime?: string
  /** None: it needed no approval. */
  approver?: number
  approverName?: string
  approveTime?: string
  approveComment?: string
  cancelTime?: string
  cancelReason?: string
  refundAmount?: number
  refundTime?: string
  /** Pages of the document, a single one also without a list; empty while it is being made. */
  previewImage: string[] | string
  pdf?: string
  /** Photos of the signed paper. */
  images: string[]
}

export interface ContractQuery extends PageQuery {
  /** ContractStatus. */
  contractStatus?: number
  performanceStoreId?: number | string
  receiverStoreId?: number | string
  userId?: number | string
  staffId?: number | string
  coachId?: number | string
  signType?: number
  contractNo?: string
  spuName?: string
  bizType?: number
  /** 1 with a document, 2 without. */
  hasPdf?: number
  contractCreateTimeBegin?: string
  contractCreateTimeEnd?: string
}

type OfContract = { contractId: number | string }
type OfOrder = { orderNo: string }

export const contractApi = {
  page: (data: ContractQuery) => requestGet<PageResult<Contract>>({ url: '/contract/search/page', data }),
  info: (data: OfContract) => requestGet<Contract | null>({ url: '/contract/search/info', data }),
  infoByOrderNo: (data: OfOrder) => requestGet<Contract | null>({ url: '/contract/search/detailByOrderNo', data }),
  /** For the order wizard, whose user may lack the permission for contracts. */
  commonInfoByOrderNo: (data: OfOrder) =>
    requestGet<Contract | null>({ url: '/contract/common/detailByOrderNo', data }),
  /** Changes an electronic contract that waits for the member into one signed on paper. */
  transferOffline: (data: OfContract) => requestGet({ url: '/contract/edit/transferOffline', data }),
  /** Object keys of the photos; they replace all earlier ones. */
  uploadContractImage: (data: OfContract & { images: string[] }) =>
    requestPost({ url: '/contract/edit/uploadContractImage', data }),
}
