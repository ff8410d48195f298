/** How long a rich text is to its reader: its tags don't count, and a character that is written as an entity is one. */
export const richTextLength = (html: string) =>
  html
    .replace(/<[^>]*>/g, '')
    .replace(/&nbsp;/gi, ' ')
    .replace(/&(?:#\d+|#x[\da-f]+|[a-z][a-z\d]*);/gi, '.')
    .trim().length

/** A picture says something too. */
export const saysSomething = (html: string) => richTextLength(html) > 0 || /<img\b/i.test(html)
