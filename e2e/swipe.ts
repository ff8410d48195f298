import type { Locator } from '@playwright/test'

/** A finger that goes sideways over an element, by so many pixels. */
export const swipe = (element: Locator, distance: number) =>
  element.evaluate((target, dx) => {
    const touch = (type: string, clientX: number) => {
      const finger = new Touch({ identifier: 1, target, clientX, clientY: 300 })
      target.dispatchEvent(new TouchEvent(type, { touches: type === 'touchend' ? [] : [finger], changedTouches: [finger] }))
    }
    touch('touchstart', 300)
    touch('touchmove', 300 + Math.sign(dx) * 10)
    touch('touchmove', 300 + dx)
    touch('touchend', 300 + dx)
  }, distance)
