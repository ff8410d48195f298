import { describe, expect, it } from 'vitest'
import { phone } from '@/test/uni-stub'
import { quickOperations } from './entries'

const texts = (keys: string[], type: number, granted?: string[]) =>
  quickOperations(keys, type, (path) => !granted || granted.includes(path)).map(({ text }) => text)

describe('quickOperations', () => {
  it('keeps the order of the named keys and skips unknown ones', () => {
    expect(texts(['sign-contract', 'nothing', 'add-guest', 'sign-contract'], 1)).toEqual(['录合同', '添加潜客', '录合同'])
  })

  it('leaves out what is not permitted', () => {
    expect(texts(['add-guest', 'sign-contract'], 1, [])).toEqual(['录合同'])
  })

  it.each([
    [1, '/member/edit'],
    [2, '/cardMember/edit'],
    [3, '/ptMember/edit'],
    [9, '/ptMember/edit'],
  ])('gifts to members of type %i need %s', (type, path) => {
    expect(texts(['give-experience-card'], type, [path])).toEqual(['赠体验卡'])
    expect(texts(['give-experience-card'], type, ['/none'])).toEqual([])
  })

  it('opens the gift page for the kind of member', () => {
    const [gift] = quickOperations(['give-experience-course'], 1, () => true)
    gift.open?.(1)
    expect(phone().navigateTo.mock.lastCall?.[0].url).toBe('/pages/member/gift-card-course?type=2&memberType=1')
  })
})
