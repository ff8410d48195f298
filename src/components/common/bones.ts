import type { SkeletonRowCol } from 'wot-design-uni/components/wd-skeleton/types'

/** What stands in the place of a row until it has come, by what it will show. */
export const bones = {
  /** With a photo. */
  person: [
    [
      { type: 'circle', size: '80rpx' },
      { width: '240rpx', height: '36rpx', marginLeft: '20rpx', marginRight: 'auto' },
    ],
    { width: '76%', height: '28rpx' },
    { width: '100%', height: '128rpx' },
  ],
  /** Title and state, then what it is about. */
  record: [
    [
      { width: '46%', height: '36rpx' },
      { width: '110rpx', height: '36rpx', marginLeft: 'auto' },
    ],
    { width: '88%', height: '28rpx' },
    { width: '64%', height: '28rpx' },
  ],
  /** Several lines of a table. */
  table: [{ height: '40rpx' }, { height: '40rpx' }, { height: '40rpx' }],
} satisfies Record<string, SkeletonRowCol[]>

export type Bones = keyof typeof bones | SkeletonRowCol[]
