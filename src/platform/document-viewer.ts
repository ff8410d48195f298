/** Opens a downloaded document in the phone's viewer; a browser saves it instead. */
export async function openDocument(filePath: string, name: string) {
  // #ifdef H5
  const link = document.createElement('a')
  link.href = filePath
  link.download = name
  link.click()
  // #endif
  // #ifndef H5
  const fileType = name.split('.').pop()
  await new Promise((resolve, reject) => {
    uni.openDocument({ filePath, fileType, success: resolve, fail: reject })
  })
  // #endif
}
