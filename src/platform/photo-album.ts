/** Puts a picture, given by its local path, into the phone's album. A browser downloads it under `name`. */
export function saveToAlbum(path: string, name = 'velantra.png'): Promise<void> {
  // #ifdef APP
  void name
  return new Promise((resolve, reject) => {
    uni.saveImageToPhotosAlbum({ filePath: path, success: () => resolve(), fail: reject })
  })
  // #endif
  // #ifdef H5
  const link = document.createElement('a')
  link.href = path
  link.download = name
  link.click()
  return Promise.resolve()
  // #endif
}
