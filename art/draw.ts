/** Draws src/static from the table of pictures. Texts in drawings want a Chinese font on the machine (Noto Sans CJK SC). */
import { mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { dirname, extname, join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { Resvg } from '@resvg/resvg-js'
import sharp from 'sharp'
import type { Picture } from './picture'
import { pictures } from './pictures'

const here = fileURLToPath(new URL('.', import.meta.url))
const target = join(here, '../src/static')
const icons = createRequire(import.meta.url)('@iconify-json/ph/icons.json') as {
  icons: Record<string, { body: string } | undefined>
}

function sourceOf({ icon, drawing, svg, color = '#000' }: Picture) {
  if (svg) return svg
  if (drawing) return readFileSync(join(here, 'drawings', `${drawing}.svg`), 'utf8')
  const body = icons.icons[icon ?? '']?.body
  if (!body) throw new Error(`The icon set has no "${icon}"`)
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 256 256">${body.replaceAll('currentColor', color)}</svg>`
}

async function paint(source: string, { icon, size = 144 }: Picture, type: string) {
  const image = new Resvg(source, {
    fitTo: { mode: 'width', value: size },
    font: { loadSystemFonts: !icon, defaultFontFamily: 'Noto Sans CJK SC' },
  })
  const drawn = sharp(image.render().asPng())
  if (type === '.webp') return drawn.webp({ quality: 92 }).toBuffer()
  if (type === '.jpeg') return drawn.flatten({ background: '#fff' }).jpeg({ quality: 90 }).toBuffer()
  return drawn.png({ palette: true, quality: 95 }).toBuffer()
}

for (const [name, picture] of Object.entries(pictures)) {
  const source = sourceOf(picture)
  const file = join(target, name)
  mkdirSync(dirname(file), { recursive: true })
  writeFileSync(file, name.endsWith('.svg') ? source : await paint(source, picture, extname(name)))
}

const files = readdirSync(target, { recursive: true, encoding: 'utf8' }).filter((file) => /\.(png|webp|svg|jpeg)$/.test(file))
const strays = files.filter((file) => !(file.replaceAll('\\', '/') in pictures))
strays.forEach((file) => rmSync(join(target, file)))
console.log(`${Object.keys(pictures).length} pictures drawn, ${strays.length} removed`)
