/** The art of the long pictures that members get: a sky with a figure, numbers of its parts, marks of its calendar. */
import { svg, words, type Picture } from './picture'

const limb = (path: string, color: string, width: number) => `<path d="${path}" stroke="${color}" stroke-width="${width}"/>`
const [skin, shade, hair, shirt, trousers, sole] = ['#f3c6a3', '#dca67f', '#2b2320', '#ff8a3d', '#10305f', '#fff']

const head = (x: number, y: number, tilt: number) =>
  `<g transform="translate(${x} ${y}) rotate(${tilt})"><circle r="8.5" fill="${skin}"/><path d="M-8.8 3a9 9 0 0 1 15.5-9.5c-3 3.5-7 3-10 3.5-1.5 2-2 5-5.5 6z" fill="${hair}"/><circle cx="-9" cy="-4.5" r="3.8" fill="${hair}"/></g>`

const figures = {
  running: [
    limb('M84.5 23.8L97 32.2L104.4 20.3', shade, 7),
    limb('M78 50L67.9 70.7L51 68.9', '#2f5a94', 10),
    limb('M46 68.4L45 74.3', '#c9d3e0', 7),
    limb('M78 50L100.8 53.2L99 70.1', trousers, 11),
    limb('M98.5 75.1L104.4 75.9', sole, 7.5),
    limb('M78 50L79.2 45.1', trousers, 15),
    limb('M79 46.1L83.6 27.7', shirt, 15.5),
    limb('M84.5 23.8L86.7 16.1', skin, 6.5),
    head(88.9, 8.4, 16),
    limb('M84.5 23.8L74.5 34.9L85.8 43.2', skin, 7.5),
    limb('M84.5 23.8L80.5 28.3', shirt, 9),
  ],
  cheering: [
    limb('M46 6L49 9M112 4L109 8', '#ffd45e', 3.5),
    limb('M50 26L46 28M116 24L112 23M107 -3L109 1', '#fff', 3),
    limb('M40 17L42 14M118 13L121 15M52 -3L51 0', '#8fe3b0', 3.5),
    limb('M84 24L98 15L101 -1', shade, 7),
    limb('M79 50L71 63L72 80', '#2f5a94', 10.5),
    limb('M71 84L66 84.5', '#c9d3e0', 7),
    limb('M80 50L88 64L88 80', trousers, 11),
    limb('M88.5 84L94 84.5', sole, 7.5),
    limb('M79.5 51L80 46', trousers, 16),
    limb('M80 46L80.5 28', shirt, 16),
    limb('M80.5 24L80.5 16', skin, 6.5),
    head(80.5, 7, 4),
    limb('M77 25L62 16L59 0', skin, 7.5),
    limb('M77 25L71 21.5', shirt, 9),
    limb('M84 25L90 21', shirt, 9),
  ],
  lifting: [
    '<g transform="translate(14 17) scale(.8)">',
    limb('M46 -4L114 -4', '#c9d3e0', 3.5),
    limb('M50 -15L50 7M110 -15L110 7', '#0b3f86', 7),
    limb('M42 -10L42 2M118 -10L118 2', '#2f5a94', 6),
    limb('M79 50L66 62L67 79', '#2f5a94', 11),
    limb('M66 83.5L60 84', '#c9d3e0', 7),
    limb('M81 50L94 62L93 79', trousers, 11),
    limb('M94 83.5L100 84', sole, 7.5),
    limb('M80 51L80 46', trousers, 17),
    limb('M80 46L80 28', shirt, 17),
    limb('M80 24L80 17', skin, 6.5),
    head(80, 9, 0),
    limb('M75 25L64 15L66 -3', skin, 7.5),
    limb('M85 25L96 15L94 -3', skin, 7.5),
    limb('M75 25L70 20.5M85 25L90 20.5', shirt, 9),
    '</g>',
  ],
}

const rings = [430, 396, 362, 328, 294, 260].map((r) => `<ellipse cx="300" cy="396" rx="${r}" ry="${r * 0.59}"/>`).join('')

/** The upper end of the picture: a sky that fades into the ground of the cards. */
export const shareGround: Picture = {
  size: 1125,
  svg: svg(
    375,
    560,
    `<linearGradient id="sky" x2=".35" y2="1"><stop stop-color="#0350b5"/><stop offset=".45" stop-color="#0a7bea"/><stop offset="1" stop-color="#58b4ff"/></linearGradient>
     <linearGradient id="fade" x2="0" y2="1"><stop stop-color="#eaf3fd" stop-opacity="0"/><stop offset="1" stop-color="#eaf3fd"/></linearGradient>
     <radialGradient id="sun"><stop stop-color="#fff" stop-opacity=".42"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>
     <rect width="375" height="560" fill="url(#sky)"/><circle cx="312" cy="72" r="150" fill="url(#sun)"/>
     <g fill="none" stroke="#fff" stroke-opacity=".26" stroke-width="1.5">${rings}</g>
     <g fill="none" stroke="#fff" stroke-opacity=".13" stroke-width="18"><ellipse cx="300" cy="396" rx="413" ry="244"/><ellipse cx="300" cy="396" rx="345" ry="204"/></g>
     <rect y="230" width="375" height="330" fill="url(#fade)"/><rect y="420" width="375" height="140" fill="url(#fade)"/>`,
  ),
}

/** Stands on the sky, at the right of the title. */
export const shareFigure = (name: keyof typeof figures): Picture => ({
  size: 450,
  svg: svg(
    150,
    150,
    `<ellipse cx="81" cy="145" rx="42" ry="4" fill="#033f8f" opacity=".38"/>
     <g transform="translate(-31 10) scale(1.43)" fill="none" stroke-linecap="round" stroke-linejoin="round">${figures[name].join('')}</g>`,
  ),
})

/** The number before the heading of a part. */
export const shareNumeral = (part: number): Picture => ({
  size: 288,
  svg: svg(
    48,
    36,
    `<linearGradient id="n" x2="0" y2="1"><stop stop-color="#016fde"/><stop offset="1" stop-color="#6bbcff"/></linearGradient>
     <g transform="skewX(-8)">${words(`0${part}`, 6, 31, 36, 'url(#n)', 'start')}</g>`,
  ),
})

const barbell =
  '<path fill="#fff" d="M200 64v128a16 16 0 0 1-16 16h-16a16 16 0 0 1-16-16v-56h-48v56a16 16 0 0 1-16 16H72a16 16 0 0 1-16-16V64a16 16 0 0 1 16-16h16a16 16 0 0 1 16 16v56h48V64a16 16 0 0 1 16-16h16a16 16 0 0 1 16 16M36 72h-4a16 16 0 0 0-16 16v32H8.27A8.18 8.18 0 0 0 0 127.47A8 8 0 0 0 8 136h8v32a16 16 0 0 0 16 16h4a4 4 0 0 0 4-4V76a4 4 0 0 0-4-4m220 55.47a8.18 8.18 0 0 0-8.25-7.47H240V88a16 16 0 0 0-16-16h-4a4 4 0 0 0-4 4v104a4 4 0 0 0 4 4h4a16 16 0 0 0 16-16v-32h8a8 8 0 0 0 8-8.53"/>'

/** A day of training in its stage's colour; without a stage it leaves room for the day's number. */
export const shareMarker = (color?: string): Picture => ({
  size: 96,
  svg: svg(
    32,
    32,
    `<circle cx="16" cy="16" r="16" fill="${color ?? '#cfe6fd'}"/>${color ? `<g transform="translate(6.4 6.4) scale(.075)">${barbell}</g>` : ''}`,
  ),
})
