import type { PermissionNode } from '@/api/staff/role'

export interface PermissionBranch {
  id: number
  name: string
  children: PermissionBranch[]
  /** How many of the permissions that it stands for a role holds. */
  state: 'all' | 'some' | 'none'
}

/** By their digits: a long id is more than a number keeps. */
function inOrder(a: PermissionNode, b: PermissionNode) {
  const [first, second] = [String(a.id), String(b.id)]
  return first.length - second.length || (first < second ? -1 : 1)
}

/**
 * A branch stands for the leaves below it: whether it is granted itself doesn't count. One that would stand below
 * itself, or below something unknown, stands at the top, so that no fault of the list hides a permission.
 */
export function permissionTree(nodes: PermissionNode[], granted: number[]): PermissionBranch[] {
  const byId = new Map(nodes.filter(({ id }) => id).map((node) => [String(node.id), node]))
  const parentOf = ({ parentId }: PermissionNode) => byId.get(String(parentId))

  function isBelowItself(node: PermissionNode) {
    const passed = new Set<PermissionNode>()
    for (let above = parentOf(node); above && !passed.has(above); above = parentOf(above)) {
      if (above === node) return true
      passed.add(above)
    }
    return false
  }

  const childrenOf = new Map<PermissionNode | undefined, PermissionNode[]>()
  for (const node of [...byId.values()].sort(inOrder)) {
    const parent = isBelowItself(node) ? undefined : parentOf(node)
    childrenOf.set(parent, [...(childrenOf.get(parent) ?? []), node])
  }

  const held = new Set(granted.map(String))
  function branch(node: PermissionNode): PermissionBranch {
    const children = (childrenOf.get(node) ?? []).map(branch)
    return { id: node.id, name: node.name, children, state: children.length ? stateOf(children) : held.has(String(node.id)) ? 'all' : 'none' }
  }
  return (childrenOf.get(undefined) ?? []).map(branch)
}

function stateOf(children: PermissionBranch[]) {
  const [first] = children
  return children.every(({ state }) => state === first.state) ? first.state : 'some'
}
