import { Parser } from 'htmlparser2'

export type Attributes = Record<string, string>
export interface RichTag { name: string; attrs: Attributes }
export type RichNode = string | (RichTag & { children: RichNode[] })

/** No editor writes so many tags into each other, and drawing thousands would overflow. */
const deepest = 100
const wordless = ['script', 'style']

/** A foreign text as a tree of what `draw` makes of its tags. Where it makes nothing of one, the words in it stay. */
export function parseRichText(html: string, draw: (name: string, attributes: Attributes) => RichTag | undefined) {
  const found: RichNode[] = []
  /** Where the content of each open tag goes, the innermost first. */
  const open = [found]
  const parser = new Parser({
    ontext: (words) => open[0].push(words),
    onopentag(name, attributes) {
      const tag = open.length > deepest ? undefined : draw(name, attributes)
      const children = tag || wordless.includes(name) ? [] : open[0]
      if (tag) open[0].push({ ...tag, children })
      open.unshift(children)
    },
    onclosetag: () => open.shift(),
  })
  parser.end(html)
  return found
}
