export interface ScanOptions {
  /** The album's pictures aren't offered. */
  onlyFromCamera?: boolean
  scanType?: ('qrCode' | 'barCode')[]
}

const isCancelled = ({ errMsg }: { errMsg?: string }) => !!errMsg?.includes('cancel')

/** The text of a code as it was read; undefined when the person backed out. Rejects with the scanner's failure. */
export function scanCode(options: ScanOptions = {}): Promise<string | undefined> {
  return new Promise((resolve, reject) => {
    const fail = (error: { errMsg?: string }) => (isCancelled(error) ? resolve(undefined) : reject(error))
    // #ifdef APP
    uni.scanCode({ ...options, success: ({ result }) => resolve(result), fail })
    // #endif
    // #ifdef H5
    void options
    uni.showModal({
      title: '浏览器不能扫码',
      editable: true,
      placeholderText: '请输入码的内容',
      success: ({ confirm, content }) => resolve(confirm ? content : undefined),
      fail,
    })
    // #endif
  })
}
