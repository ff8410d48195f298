/** A province, city or district as the back end sends it. */
export interface RegionNode {
  code?: string
  name?: string
  level?: number
  pcode?: string
  children?: RegionNode[] | null
}

export interface IndexedRegion {
  code: string
  name: string
  /** 1 province, 2 city, 3 district. */
  level: number
  pcode: string
  /** The names from the province down, joined by "-". */
  fullName: string
}

export interface RegionOption {
  value: string
  label: string
  isLeaf: boolean
  children?: RegionOption[]
}

/** Every region by its code. What lacks a code or a name is left out with all below it. */
export function indexRegions(tree: RegionNode[]) {
  const index = new Map<string, IndexedRegion>()
  function walk(nodes: RegionNode[], path: string) {
    for (const { code, name, level = 1, pcode = '0', children } of nodes) {
      if (!code || !name) continue
      const fullName = path ? `${path}-${name}` : name
      index.set(code, { code, name, level, pcode, fullName })
      walk(children ?? [], fullName)
    }
  }
  walk(tree, '')
  return index
}

export function regionOptions(tree: RegionNode[]): RegionOption[] {
  return tree.map(({ code = '', name = '', children }) => ({
    value: code,
    label: name,
    isLeaf: !children?.length,
    ...(children?.length && { children: regionOptions(children) }),
  }))
}

/** The options below a code, at any depth; without a code the options themselves. */
export function findChildrenByCode(options: RegionOption[], code?: string): RegionOption[] | undefined {
  if (!code) return options
  for (const option of options) {
    if (option.value === code) return option.children
    const found = findChildrenByCode(option.children ?? [], code)
    if (found) return found
  }
  return undefined
}
