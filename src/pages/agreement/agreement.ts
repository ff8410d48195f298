/** A paragraph; in bold where it limits somebody's rights or is easily missed. */
type Paragraph = string | { strong: string }

export interface Agreement {
  title: string
  /** When it applies from, when it last changed, and what comes before the first section. */
  opening: Paragraph[]
  sections: { heading: string; paragraphs: Paragraph[] }[]
}
