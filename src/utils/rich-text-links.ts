import { ossApi } from '@/api/oss'
import { storageDomain } from './environment'
import { shareRequest } from './share-request'

type Html = string | null | undefined

/** Limits a picture in rich text to the width around it. */
export const richTextImageStyle = 'max-width: 100%; height: auto; box-sizing: border-box;'

/** The double-quoted value of an attribute in the text of a tag; empty when there is none. */
export const readHtmlAttribute = (tag: string, name: string) => new RegExp(`${name}="([^"]*)"`, 'i').exec(tag)?.[1] ?? ''

/** An editor and its preview show the same pictures at the same moment. */
const getSignedUrls = shareRequest(ossApi.getSignedUrls)

/** For showing: "oss://" pictures get their signed address and keep their key beside it. */
export async function resolveOssImageUrls<T extends Html>(html: T): Promise<T> {
  if (!html) return html
  const text = html.replace(/\sdata-oss-path="[^"]*"/g, '')
  const keys = new Set([...text.matchAll(/oss:\/\/([^"'\s)]+)/g)].map(([, key]) => key))
  if (!keys.size) return text as T
  const { data } = await getSignedUrls({ objectNames: [...keys] })
  return text.replace(/src="oss:\/\/([^"]*)"/g, (source, key: string) => {
    const url = data?.[key]
    return url ? `src="${url}" data-oss-path="${key}"` : source
  }) as T
}

/** An editor keeps a picture's key among the entries of its own attribute. */
function editorKey(tag: string) {
  const prefix = 'ossPath='
  const entry = readHtmlAttribute(tag, 'data-custom')
    .split(';')
    .find((part) => part.startsWith(prefix))
  return entry?.slice(prefix.length)
}

const storageAddress = new RegExp(
  `src="https?://(?:[^/"]*\\.)?${storageDomain.replace(/\./g, '\\.')}(?::\\d+)?/([^"?]*)(?:\\?[^"]*)?"`,
  'g',
)

/** For saving: pictures are named by their keys, never by an address that expires. */
export function toOssImageUrls<T extends Html>(html: T): T {
  if (!html) return html
  return html
    .replace(/<img(?!\w)[^>]*>/gi, (tag) => {
      const key = readHtmlAttribute(tag, 'data-oss-path') || editorKey(tag)
      if (!key) return tag
      return tag
        .replace(/\s(?:data-oss-path|data-custom)="[^"]*"/gi, '')
        .replace(/\ssrc="[^"]*"/i, () => ` src="oss://${key}"`)
    })
    .replace(storageAddress, (_, path: string) => `src="oss://${path}"`) as T
}

/** In this order: an ampersand comes after the brackets, so that a text escaped twice is unescaped once. */
const replacements: [from: string, to: string][] = [
  ['&lt;', '<'],
  ['&gt;', '>'],
  ['&amp;', '&'],
  ['&quot;', '"'],
  ['&apos;', "'"],
  ['&nbsp;', ' '],
  ['<img', '<img class="rich-text-img"'],
  // The platform's rich-text view knows these tags under other names.
  ['<font', '<span'],
  ['</font>', '</span>'],
  ['<u>', '<ins>'],
  ['<u ', '<ins '],
  ['</u>', '</ins>'],
  ['<s>', '<del>'],
  ['<s ', '<del '],
  ['</s>', '</del>'],
]

/** Entity-escaped rich text as HTML for the platform's rich-text view. */
export const unescapeHtml = (value: unknown) =>
  replacements.reduce((text, [from, to]) => text.split(from).join(to), String(value ?? ''))
