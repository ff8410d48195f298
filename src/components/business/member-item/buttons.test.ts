import { describe, expect, it } from 'vitest'
import { memberButtons, type MemberListContext } from './buttons'

const me = 7
const mine = { staffId: '7', coachId: 3 }
const iCoach = { staffId: 3, coachId: me }
const others = { staffId: 3, coachId: 4 }

const keys = (row: object, context: Partial<MemberListContext>) =>
  memberButtons(row, {
    listType: 'lead',
    memberType: 0,
    isBrandSystem: false,
    staffId: me,
    hasPermission: () => true,
    ...context,
  })
    .map(({ key }) => key)
    .join(' ')

describe('memberButtons', () => {
  const both = 'assign-coach-staff assign-member-staff'
  it.each<[list: string, tab: number | undefined, system: 'brand' | 'store', row: object, expected: string]>([
    ['', undefined, 'brand', mine, 'assign-store edit'],
    ['lead', undefined, 'store', mine, `${both} edit`],
    ['card', undefined, 'brand', mine, 'edit'],
    ['card', undefined, 'store', mine, `${both} write-follow-up edit`],
    ['card', undefined, 'store', iCoach, `${both} edit`],
    ['course', 6, 'store', iCoach, 'write-follow-up edit'],
    ['course', 6, 'brand', iCoach, 'edit'],
    ['course', 0, 'store', iCoach, `${both} write-follow-up edit`],
    ['course', 0, 'brand', iCoach, `${both} edit`],
    ['assignment-lead', 5, 'brand', mine, 'assign-store'],
    ['assignment-lead', 5, 'store', mine, ''],
    ['assignment-lead', 3, 'brand', others, 'assign-member-staff'],
    ['assignment-lead', 4, 'store', others, 'assign-coach-staff'],
    ['assignment-lead', 1, 'store', iCoach, 'write-follow-up'],
    ['assignment-lead', 1, 'store', others, ''],
    ['assignment-lead', 1, 'brand', mine, ''],
    ['assignment-card', 11, 'store', others, 'assign-member-staff'],
    ['assignment-card', 12, 'store', others, 'assign-coach-staff'],
    ['assignment-card', 14, 'store', mine, 'write-follow-up'],
    ['assignment-card', 14, 'store', iCoach, ''],
    ['assignment-card', 3, 'store', mine, ''],
    ['assignment-pt', 11, 'store', others, 'assign-member-staff'],
    ['assignment-pt', 0, 'store', iCoach, 'write-follow-up'],
    ['assignment-pt', 0, 'store', mine, ''],
    ['leave', undefined, 'store', mine, 'edit'],
  ])('%s, tab %s, %s system, %j', (listType, tabCode, system, row, expected) => {
    expect(keys(row, { listType, tabCode, isBrandSystem: system === 'brand' })).toBe(expected)
  })

  it('never offers a follow-up to a session without a staff id', () => {
    expect(keys({ staffId: '', coachId: undefined }, { listType: 'card', staffId: '' })).toBe(`${both} edit`)
  })

  it.each([
    ['lead', 0, '/member/edit'],
    ['lead', 1, '/cardMember/edit'],
    ['card', 0, '/cardMember/edit'],
    ['lead', 2, '/ptMember/edit'],
    ['course', 0, '/ptMember/edit'],
    ['course', 1, '/cardMember/edit'],
  ])('list %s of member type %i: editing needs %s', (listType, memberType, path) => {
    const context = { listType, memberType, isBrandSystem: true }
    expect(keys(others, { ...context, hasPermission: (asked) => asked === path })).toContain('edit')
    expect(keys(others, { ...context, hasPermission: (asked) => asked !== path })).not.toContain('edit')
  })
})
