import type { Locator } from '@playwright/test'
import sharp from 'sharp'

/** Small, so that letters which lie half a pixel higher are the same. */
const glance = (image: Buffer) =>
  sharp(image).flatten({ background: '#ffffff' }).resize({ width: 100, height: 500, fit: 'fill' }).toColourspace('srgb').raw().toBuffer()

/** Looks at an element, whole; then tells how far a picture made of it differs, on average: 0 to 1. */
export async function lookAt(element: Locator) {
  const page = element.page()
  const size = page.viewportSize()!
  const { height } = (await element.boundingBox())!
  await page.setViewportSize({ ...size, height: Math.ceil(height) + 300 })
  const seen = await glance(await element.screenshot())
  await page.setViewportSize(size)
  return async (picture: Buffer) => {
    const made = await glance(picture)
    return seen.reduce((sum, value, index) => sum + Math.abs(value - made[index]), 0) / seen.length / 255
  }
}
