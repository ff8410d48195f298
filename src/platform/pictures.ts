export interface PictureOptions {
  count?: number
  sourceType?: ('album' | 'camera')[]
  sizeType?: ('original' | 'compressed')[]
}

/** Local paths of the pictures chosen or taken; none when the person backed out. Rejects with the phone's failure. */
export function choosePictures({ count = 1, ...options }: PictureOptions = {}): Promise<string[]> {
  return new Promise((resolve, reject) => {
    uni.chooseImage({
      count,
      ...options,
      success: ({ tempFilePaths }) => resolve([tempFilePaths].flat()),
      fail: (error) => (error.errMsg?.includes('cancel') ? resolve([]) : reject(error)),
    })
  })
}
