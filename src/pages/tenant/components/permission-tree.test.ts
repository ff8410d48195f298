import { expect, test } from 'vitest'
import type { PermissionNode } from '@/api/staff/role'
import { permissionTree, type PermissionBranch } from './permission-tree'

const node = (id: number | string, parentId?: number | string) => ({ id, parentId, name: String(id), systemType: 2 }) as PermissionNode
const marks = { all: '✓', some: '-', none: '' }
/** "1-(2✓ 3)": 1 half ticked, with 2 and 3 below it. */
const text = (branches: PermissionBranch[]): string =>
  branches.map(({ id, state, children }) => `${id}${marks[state]}${children.length ? `(${text(children)})` : ''}`).join(' ')

test.each([
  ['ordered by id, whatever the order of the list', [node(12, 2), node(2), node(3, 1), node(11, 2), node(1, 0)], [], '1(3) 2(11 12)'],
  ['ordered by the last digit of a long id', [node('1955526122200367107', 9), node('1955526122200367106', '9'), node(9)], [], '9(1955526122200367106 1955526122200367107)'],
  ['half ticked with some of its leaves', [node(1), node(2, 1), node(3, 1), node(4, 1)], [2, 3], '1-(2✓ 3✓ 4)'],
  ['ticked with all of them, without its own id', [node(1), node(2, 1), node(3, 2), node(4, 2)], [3, 4], '1✓(2✓(3✓ 4✓))'],
  ['not ticked by its own id alone', [node(1), node(2, 1)], [1], '1(2)'],
  ['half ticked through a branch below that is', [node(1), node(2, 1), node(3, 2), node(4, 2)], [4], '1-(2-(3 4✓))'],
  ['at the top when its parent is unknown', [node(5, 99), node(6, 5)], [6], '5✓(6✓)'],
  ['left out without an id, with nothing below it', [{ name: '无' } as PermissionNode, node(5)], [], '5'],
  ['at the top when it stands below itself', [node(1, 1), node(2, 3), node(3, 2), node(4, 3)], [4], '1 2 3✓(4✓)'],
])('a permission is %s', (_, nodes, granted, expected) => {
  expect(text(permissionTree(nodes, granted))).toBe(expected)
})
