const allowedAttributes = new Set(
  'class style src alt width height colspan rowspan span start type dir data-oss-path'.split(' '),
)

const comment = '<!--[\\s\\S]*?(?:-->|$)'
const attribute = '[^\\s"\'<>/=]+(?:\\s*=\\s*(?:"[^"]*"|\'[^\']*\'|[^\\s"\'>]+))?'
const tag = `<(/?)([a-z][\\w:-]*)((?:\\s+${attribute})*)\\s*(/?)>`
const markup = new RegExp(`${comment}|${tag}|<`, 'gi')
const eachAttribute = /([^\s"'<>/=]+)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'>]+))/g

/** A backslash at the end would make the platform read on over the quote, and take what follows for attributes. */
const safeValue = (value: string) => value.replace(/"/g, "'").replace(/[<>]/g, '').replace(/\\+$/, '')

function safeAttributes(text: string, others: string[]) {
  return Array.from(text.matchAll(eachAttribute))
    .map(([, name, double, single, bare]) => ({ name: name.toLowerCase(), value: double ?? single ?? bare }))
    .filter(({ name }) => allowedAttributes.has(name) || others.includes(name))
    .map(({ name, value }) => ` ${name}="${safeValue(value)}"`)
    .join('')
}

/**
 * The platform's rich-text view drops scripts, yet sets every attribute as it comes: an onerror would run.
 * Every "<" of the result is written here, so that nothing else can become a tag.
 */
export function safeHtml(html: string, otherAttributes: string[] = []) {
  const withoutScripts = html.replace(/<(script|style)\b[\s\S]*?(<\/\1\s*>|$)/gi, '')
  return withoutScripts.replace(markup, (found, closing?: string, name?: string, attributes = '', unary = '') => {
    if (found === '<') return '&lt;'
    if (!name || /^(script|style)$|\W/i.test(name)) return '' // Word's own tags, as in <o:p>, too
    return closing ? `</${name}>` : `<${name}${safeAttributes(attributes, otherAttributes)}${unary}>`
  })
}

const tagNames = (names: string) => new Set(names.split(' '))
const eachTag = /<(\/?)(\w+)[^>]*>/g

const drawnTags = tagNames(
  'a abbr address article aside b bdi bdo big blockquote br caption center cite code col colgroup dd del div dl dt em ' +
  'fieldset font footer h1 h2 h3 h4 h5 h6 header hr i img ins label legend li mark nav ol p pre q rt ruby s section small ' +
  'span strong sub sup table tbody td tfoot th thead tr tt u ul',
)

/** Takes safe text. A tag that the platform's rich-text view doesn't draw, such as a video's, freezes the page when it stands in no other. */
export const drawableHtml = (html: string) =>
  html.replace(eachTag, (tag, _, name: string) => (drawnTags.has(name.toLowerCase()) ? tag : ''))

const editedTags = tagNames('a b br del div em h1 h2 h3 h4 h5 h6 hr i img ins li ol p s span strong sub sup u ul')
const lineTags = tagNames('address article blockquote caption center dd dt pre section td th')

/** Takes safe text. The platform's editor loses the words after a tag that it doesn't know: they stay, on lines of their own where they had them. */
export const editableHtml = (html: string) =>
  html.replace(eachTag, (tag, slash: string, name: string) => {
    if (editedTags.has(name.toLowerCase())) return tag
    return lineTags.has(name.toLowerCase()) ? `<${slash}div>` : ''
  })

/** Gives every image a style after its own. */
export function styleImages(html: string, imageStyle: string) {
  const ownStyle = /\sstyle\s*=\s*(?:"([^"]*)"|'([^']*)')/i
  return html.replace(/<img(?![a-z0-9_])[^>]*>/gi, (image) => {
    const found = image.match(ownStyle)
    if (!found) return image.replace(/^<img/i, (start) => `${start} style="${imageStyle}"`)
    const own = (found[1] ?? found[2]).trim().replace(/([^;])$/, '$1;')
    return image.replace(ownStyle, () => ` style="${`${own} ${imageStyle}`.trim()}"`)
  })
}
