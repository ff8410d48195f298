interface Progress {
  progress: number
}

interface DownloadOptions {
  header?: Record<string, string>
  onProgress?: (percent: number) => void
}

/** Fetches a file into the phone's temporary folder; any status but 200 is a failure. */
export const downloadFile = (url: string, { header, onProgress }: DownloadOptions = {}) =>
  new Promise<string>((resolve, reject) => {
    const task = uni.downloadFile({
      url,
      header,
      success: ({ statusCode, tempFilePath }) => {
        if (statusCode === 200) resolve(tempFilePath)
        else reject(new Error(`下载失败: ${statusCode}`))
      },
      fail: reject,
    })
    if (onProgress) task.onProgressUpdate(({ progress }: Progress) => onProgress(progress))
  })
