import { storageFolder, type StoredFiles } from './world/files'

/** What an upload must carry, as issued. The same at every start: the app keeps it for as long as it runs. */
export const uploadSignature = {
  policy: 'development-policy',
  xossSignatureVersion: 'development-version',
  xossCredential: 'development-credential',
  xossDate: '20260318T000000Z',
  xossSignature: 'development-signature',
  xossSecurityToken: 'development-token',
}

const issuedFields: Record<string, string> = {
  policy: uploadSignature.policy,
  'x-oss-signature-version': uploadSignature.xossSignatureVersion,
  'x-oss-credential': uploadSignature.xossCredential,
  'x-oss-date': uploadSignature.xossDate,
  'x-oss-signature': uploadSignature.xossSignature,
  'x-oss-security-token': uploadSignature.xossSecurityToken,
  success_action_status: '200',
}

/** Folder of new objects. */
export const uploadFolder = `${storageFolder}/uploads`

/** Takes an upload form; gives the HTTP status. */
export async function takeUpload(files: StoredFiles, form: FormData) {
  const key = form.get('key')
  const file = form.get('file')
  const isIssued = Object.entries(issuedFields).every(([name, value]) => form.get(name) === value)
  if (!isIssued || typeof key !== 'string' || !key.startsWith(`${uploadFolder}/`)) return 403
  if (!(file instanceof File)) return 400
  files.put(key, { type: file.type || 'application/octet-stream', content: new Uint8Array(await file.arrayBuffer()) })
  return 200
}
