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
  receiverStoreId?: number
  receiverStoreName?: string
  performanceStoreId?: number
  performanceStoreName?: string
  performanceOwnerName?: string
  /** The member's followers. */
  staffId?: number
  staffName?: string
  coachId?: number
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
  /** Pages of the document; empty while it is being made. */
  previewImage: string[]
  pdf?: string
  /** Photos of the signed paper. */
  images: string[]
}
