import { unescapeHtml } from '@/utils/rich-text-links'

const block = /<\/?(p|div|br|li|ul|ol|table|tr|td|h\d)\b[^>]*>/gi

/** The words of a rich text, whose markup may be escaped. */
export const plainText = (html: string | undefined) =>
  String(unescapeHtml(html ?? ''))
    .replace(block, ' ')
    .replace(/<[^>]*>/g, '')
    .replace(/&nbsp;|\s+/g, ' ')
    .trim()
