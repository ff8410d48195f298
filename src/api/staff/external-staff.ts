/** Somebody who works in a store without an account, such as a cleaner. */
export interface ExternalStaff {
  /** Also the text of the entry QR code. */
  id: number
  name: string
  phone: string
  storeName: string
  /** 1 cleaning, 2 engineering, 3 other. */
  post: number
  /** 1 fixed QR code, 2 face. */
  entryType: number[]
  createUserName: string
  createTime: string
}
