import { parseRichText, type Attributes, type RichNode } from '@/utils/rich-text-tree'

const names = (list: string) => new Set(list.split(' '))
const escapeHtml = (text: string) => text.replace(/[&<>"\\]/g, (character) => `&#${character.charCodeAt(0)};`)

const knownAttributes = names('class style src alt width height colspan rowspan span start type dir data-oss-path')
/** Only these: the platform sets whatever it is given, and an onerror would run. */
const safe = (attributes: Attributes) => Object.fromEntries(Object.entries(attributes).filter(([name]) => knownAttributes.has(name)))

const viewerTags = names(
  'a abbr address article aside b bdi bdo big blockquote br caption center cite code col colgroup dd del div dl dt em ' +
  'fieldset font footer h1 h2 h3 h4 h5 h6 header hr i img ins label legend li mark nav ol p pre q rt ruby s section small ' +
  'span strong sub sup table tbody td tfoot th thead tr tt u ul',
)

type PlatformNode = { type: 'text'; text: string } | { name: string; attrs: Attributes; children: PlatformNode[] }
const toPlatform = (node: RichNode): PlatformNode =>
  typeof node === 'string' ? { type: 'text', text: escapeHtml(node) } : { ...node, children: node.children.map(toPlatform) }

/** For the platform's rich-text view. Every image gets a style after its own. */
export const viewerNodes = (html: string, imageStyle: string) =>
  parseRichText(html, (name, attributes) => {
    if (!viewerTags.has(name)) return
    const attrs = safe(attributes)
    if (name === 'img') attrs.style = `${(attrs.style ?? '').trim().replace(/([^;])$/, '$1;')} ${imageStyle}`.trim()
    return { name, attrs }
  }).map(toPlatform)

const editorTags = names('a b br del div em h1 h2 h3 h4 h5 h6 hr i img ins li ol p s span strong sub sup u ul')
const lineTags = names('address article blockquote caption center dd dt pre section td th')
const emptyTags = names('br hr img')

function toHtml(node: RichNode): string {
  if (typeof node === 'string') return escapeHtml(node)
  const { name, attrs, children } = node
  const start = `<${name}${Object.entries(attrs).map(([key, value]) => ` ${key}="${escapeHtml(value)}"`).join('')}>`
  return emptyTags.has(name) ? start : `${start}${children.map(toHtml).join('')}</${name}>`
}

/** For the platform's editor, which would lose the words of tags that it doesn't know: they stay, on lines of their own where they had them. */
export const editorHtml = (html: string) =>
  parseRichText(html, (name, { href, ...attributes }) => {
    if (lineTags.has(name)) return { name: 'div', attrs: {} }
    if (!editorTags.has(name)) return
    const { 'data-oss-path': path, ...attrs } = safe(attributes)
    return { name, attrs: { ...attrs, ...(href && { href }), ...(path && { 'data-custom': `ossPath=${path}` }) } }
  }).map(toHtml).join('')
