/** What forms store of an uploaded file: its name, its signed address and its object key. */
export interface FormUploadFile {
  name: string
  url: string
  token: string
}

export type UploadResultType = 'string' | 'object' | 'array-string' | 'array-object'

interface ResultShape {
  resultType: UploadResultType
  tokenKey: keyof FormUploadFile
  multiple: boolean
}

/** The files in the shape that a page asks for. */
export function uploadResult(files: FormUploadFile[], { resultType, tokenKey, multiple }: ResultShape) {
  const keys = files.map((file) => file[tokenKey])
  switch (resultType) {
    case 'array-string':
      return keys
    case 'array-object':
      return files
    case 'object':
      return multiple ? Object.fromEntries(files.map((file) => [file.name, file])) : (files[0] ?? {})
    default:
      return multiple ? keys.join(',') : (keys[0] ?? '')
  }
}
