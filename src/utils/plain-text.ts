import { unescapeHtml } from '@/utils/rich-text-links'
import { parseRichText, type RichNode } from '@/utils/rich-text-tree'

const apart = /^(p|div|br|li|ul|ol|table|tr|td|h\d)$/
const words = (node: RichNode): string => (typeof node === 'string' ? node : ` ${node.children.map(words).join('')} `)

/** The words of a rich text, whose markup may be escaped. */
export const plainText = (html: string | undefined) =>
  parseRichText(unescapeHtml(html ?? ''), (name) => (apart.test(name) ? { name, attrs: {} } : undefined))
    .map(words)
    .join('')
    .replace(/\s+/g, ' ')
    .trim()
