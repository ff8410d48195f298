import { readPicture } from '@/platform/picture-files'
import { downloadFile } from './download'
import { activeEnv, storageDomain } from './environment'
import { inTime } from './in-time'
import { log } from './log'
import { sessionToken } from './request'

/** Said, and thrown, when a picture can't be loaded. */
export const missingPicture = '图片资源加载失败，请检查网络后重试'

/** Of a plain address only: `https://one:1@other/` leads to the other. */
const hostOf = (address: string) => /^https?:\/\/([\w.-]+(:\d+)?)(?=[/?#]|$)/i.exec(address)?.[1].toLowerCase() ?? ''

/** The session's token is for the back end and its file storage: no other host gets it. */
function isOwnAddress(address: string) {
  const host = hostOf(address)
  const [domain] = host.split(':')
  return !!host && (host === hostOf(activeEnv.apiBaseUrl) || `.${domain}`.endsWith(`.${storageDomain}`))
}

async function load(address: string) {
  const header = isOwnAddress(address) ? { Authorization: `Bearer ${sessionToken()}` } : undefined
  const data = await readPicture(/^https?:/i.test(address) ? await downloadFile(address, { header }) : address)
  // Phones take a drawing for a text.
  return /\.svg(\?|$)/i.test(address) ? data.replace(/^data:[^;,]*/, 'data:image/svg+xml') : data
}

/** A picture that a page shows, whole, as a data URL. */
export const pictureData = (address: string) =>
  inTime(load(address), 30).catch((error) => {
    log('error', 'picture-data', `图片下载失败：${address}`, error)
    throw new Error(missingPicture)
  })
