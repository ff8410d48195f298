/** Pictures between files of the phone and data URLs, the form in which a web view can draw them. */

/** Takes the path of a file, or the address that a web view has for one of the app's own. Rejects with the phone's failure. */
export function readPicture(path: string): Promise<string> {
  return new Promise((resolve, reject) => {
    // #ifdef APP-PLUS
    const read = (file: PlusIoFile) => {
      const reader = new plus.io.FileReader()
      reader.onload = () => resolve(reader.result!)
      reader.onerror = reject
      reader.readAsDataURL(file)
    }
    const own = path.replace(/^file:.*\/(?=static\/)/, '_www/')
    plus.io.resolveLocalFileSystemURL(own, (entry) => (entry as unknown as Required<PlusIoFileEntry>).file(read, reject), reject)
    // #endif
    // #ifdef APP-HARMONY
    const success = ({ data }: { data: string | ArrayBuffer }) => resolve(`data:image/png;base64,${data}`)
    uni.getFileSystemManager().readFile({ filePath: path.replace('file://', ''), encoding: 'base64', success, fail: reject })
    // #endif
    // #ifdef H5
    const reader = new FileReader()
    reader.onload = () => resolve(reader.result as string)
    fetch(path)
      .then(async (file) => reader.readAsDataURL(await file.blob()))
      .catch(reject)
    // #endif
  })
}

/** Gives the path of the new file; a browser's lasts until the app is closed. */
export function writePicture(data: string): Promise<string> {
  const name = `dom-image-capture-${Date.now()}`
  return new Promise((resolve, reject) => {
    // #ifdef APP-PLUS
    const bitmap = new plus.nativeObj.Bitmap!(name)
    const end = (work: () => void) => {
      bitmap.clear()
      work()
    }
    const fail = (error: unknown) => end(() => reject(error))
    const path = `_doc/${name}.png`
    const save = () => bitmap.save(path, { overwrite: true }, () => end(() => resolve(path)), fail)
    bitmap.loadBase64Data(data, save, fail)
    // #endif
    // #ifdef APP-HARMONY
    const filePath = `${(uni as unknown as { env: { CACHE_PATH: string } }).env.CACHE_PATH}/${name}.png`
    const content = { data: data.replace(/^.*?,/, ''), encoding: 'base64' as const }
    uni.getFileSystemManager().writeFile({ filePath, ...content, success: () => resolve(filePath), fail: reject })
    // #endif
    // #ifdef H5
    fetch(data)
      .then(async (picture) => resolve(URL.createObjectURL(await picture.blob())))
      .catch(reject)
    // #endif
  })
}
