/** The kinds of a member by name, each once. */
export function uniqueMemberTypeNames(items: (string | { name?: string })[]) {
  const names = items.map((item) => (typeof item === 'string' ? item : (item.name ?? '')))
  return [...new Set(names.filter(Boolean))]
}
