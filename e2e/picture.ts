import type { Locator } from '@playwright/test'
import sharp from 'sharp'

/** Small, so that letters which lie half a pixel higher are the same. */
const glance = (image: sharp.Sharp) => image.resize({ width: 100 }).removeAlpha().toColourspace('srgb').raw().toBuffer()

/** Looks at the upper end of an element; then tells how far a picture made of it differs, on average: 0 to 1. */
export async function lookAt(element: Locator) {
  const { y, width } = (await element.boundingBox())!
  const height = 500
  const seen = await glance(sharp(await element.page().screenshot({ clip: { x: 0, y, width, height }, scale: 'css' })))
  return async (picture: Buffer) => {
    const whole = await sharp(picture).resize({ width }).flatten({ background: '#ffffff' }).png().toBuffer()
    const made = await glance(sharp(whole).extract({ left: 0, top: 0, width, height }))
    return seen.reduce((sum, value, index) => sum + Math.abs(value - made[index]), 0) / seen.length / 255
  }
}
