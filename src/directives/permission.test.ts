import { createPinia, setActivePinia } from 'pinia'
import type { DirectiveBinding } from 'vue'
import { expect, test } from 'vitest'
import { usePermissionStore } from '@/store/modules/permission.store'
import { permission } from './permission'

type Need = { path?: string; url?: string; name?: string } | null | undefined
const hooks = permission as Record<'mounted' | 'updated', (element: HTMLElement, binding: DirectiveBinding<Need>) => void>

test('an element shows only while its permission is granted; the path decides before the name', () => {
  setActivePinia(createPinia())
  usePermissionStore().setPermissions({ member: [{ path: '/member/edit' }, { name: '编辑' }] })
  const element = { style: { display: '' } } as HTMLElement
  const show = (hook: 'mounted' | 'updated', value: Need) => {
    hooks[hook](element, { value } as DirectiveBinding<Need>)
    return element.style.display
  }
  expect(show('mounted', { path: '/member/edit', name: '删除' })).toBe('')
  expect(show('mounted', { path: '/member/delete', name: '编辑' })).toBe('none')
  expect(show('updated', { name: '编辑' })).toBe('')
  expect(show('updated', { url: '/report' })).toBe('none')
  expect([show('updated', undefined), show('updated', null)]).toEqual(['', ''])
})
