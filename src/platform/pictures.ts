export interface PictureOptions {
  count?: number
  sourceType?: ('album' | 'camera')[]
  sizeType?: ('original' | 'compressed')[]
}

export interface PictureFile {
  /** Where it lies on the phone. */
  path: string
  /** In bytes; not every phone tells. */
  size?: number
  name?: string
}

/** Android calls it a wrong code when somebody leaves the camera, and gives no reason when they close the question for the source. */
const isCancelled = ({ errMsg = '' }: { errMsg?: string }) => /cancel|resultCode is wrong|:fail$/.test(errMsg)

/** The pictures chosen or taken; none when the person backed out. Rejects with the phone's failure. */
export function choosePictureFiles({ count = 1, ...options }: PictureOptions = {}): Promise<PictureFile[]> {
  return new Promise((resolve, reject) => {
    uni.chooseImage({
      count,
      ...options,
      success: ({ tempFiles }) => resolve([tempFiles as PictureFile | PictureFile[]].flat()),
      fail: (error) => (isCancelled(error) ? resolve([]) : reject(error)),
    })
  })
}

/** Their local paths. */
export const choosePictures = async (options?: PictureOptions) =>
  (await choosePictureFiles(options)).map(({ path }) => path)
