import { readFileSync } from 'node:fs'
import { harmonyIcons, iconFile, iconSizes } from '../build/app-icons'
import type { Picture } from './picture'

const logo = readFileSync(new URL('./drawings/logo.svg', import.meta.url), 'utf8')
/** Each phone cuts the corners its own way. */
const icon = logo.replace(' rx="15"', '')
const [ground] = /<rect[^>]*>/.exec(icon)!
const inStatic = (file: string) => file.replace('static/', '')

export const appIconPictures: Record<string, Picture> = {
  ...Object.fromEntries(iconSizes.map((size) => [inStatic(iconFile(size)), { svg: icon, size }])),
  [inStatic(harmonyIcons.foreground)]: { svg: icon.replace(ground, ''), size: 1024 },
  [inStatic(harmonyIcons.background)]: { svg: icon.replace(/<path.*<circle[^>]*>/, ''), size: 1024 },
}
