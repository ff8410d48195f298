/** The fixed codes of the wire and the words that screens show for them, one file a subject. */
export * from './contract'
export * from './finance'
export * from './marketing'
export * from './member'
export * from './order'
export * from './product'
export * from './system'
export * from './training'
