import { createRequire } from 'node:module'

const grounds = ['#dbeafe', '#dcf5e8', '#fdeeda', '#fbe4ea', '#e9e6fb']
const shirts = ['#016fde', '#0f8a5f', '#26364d', '#b4532a', '#6b4fc4', '#c2413b']
const skins = ['#f6d3b8', '#eec19f', '#e3b08b']
const hairs = ['#2b2320', '#3d2c24', '#1f2430', '#5a3d2b']
const depths = ['#1d4a78', '#a8683a', '#1f6b57', '#5b4a8a', '#8a3b4f']

/** Entries of several lists, chosen by one number so that neighbours differ. */
const choose = (seed: number) => <T>(values: T[], step = 1) => values[Math.floor(seed / step) % values.length]

const svg = (width: number, height: number, body: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${body}</svg>`

const longHair = 'M72 112c-8-60 12-82 48-82s56 22 48 82c-2 22 4 40 8 52H64c4-12 10-30 8-52z'
const shortHair = 'M76 104c-10-48 14-72 46-72 34 0 54 26 42 72-6-22-14-34-26-38-18 8-44 6-52 4-4 10-8 20-10 34z'
const fringe = 'M80 96c4-36 20-48 42-48 20 0 36 16 38 48-14-6-24-16-30-28-10 14-28 24-50 28z'

/** A head-and-shoulders picture; sex 2 is a woman. */
export function drawPortrait(seed: number, sex: number) {
  const pick = choose(seed)
  const [skin, hair] = [pick(skins, 2), pick(hairs, 3)]
  const isWoman = sex === 2
  return svg(
    240,
    240,
    `<rect width="240" height="240" fill="${pick(grounds)}"/>` +
      (isWoman ? `<path d="${longHair}" fill="${hair}"/>` : '') +
      `<path d="M32 240c2-44 34-62 62-68h52c28 6 60 24 62 68z" fill="${pick(shirts, 2)}"/>` +
      `<path d="M102 144h36v30c0 12-36 12-36 0z" fill="${skin}"/>` +
      `<ellipse cx="120" cy="104" rx="38" ry="46" fill="${skin}"/>` +
      `<path d="${isWoman ? fringe : shortHair}" fill="${hair}"/>` +
      '<g fill="#2b2320"><circle cx="106" cy="106" r="3.5"/><circle cx="134" cy="106" r="3.5"/></g>' +
      '<path d="M108 126q12 10 24 0" stroke="#b0604a" stroke-width="3.5" fill="none" stroke-linecap="round"/>',
  )
}

/** Somebody before the mirror, at the beginning of a plan or after it. */
export function drawBody(seed: number, isAfter: boolean) {
  const pick = choose(seed)
  const [skin, hair, shirt] = [pick(skins, 2), pick(hairs, 3), pick(shirts, 2)]
  const [shoulder, waist] = isAfter ? [27, 18] : [30, 28]
  const [left, right] = [95 - shoulder, 95 + shoulder]
  return svg(
    570,
    798,
    '<g transform="scale(3)"><rect width="190" height="266" fill="#e6ebf2"/><rect x="14" width="162" height="222" fill="#f3f6fa"/>' +
      '<path d="M14 0l60 0-60 90zM150 222l26-40v40z" fill="#fff" opacity=".7"/><rect y="222" width="190" height="44" fill="#cfd7e3"/>' +
      `<path d="M${left} 92c-8 26-12 48-12 74M${right} 92c8 26 12 48 12 74" stroke="${skin}" stroke-width="${waist / 3 + 4}" fill="none" stroke-linecap="round"/>` +
      `<path d="M89 62h12v24h-12z" fill="${skin}"/><path d="M${left} 84l14-5q${shoulder - 14} 16 ${2 * shoulder - 28} 0l14 5C${right} 104 ${95 + waist} 108 ${95 + waist} 124v26H${95 - waist}v-26C${95 - waist} 108 ${left} 104 ${left} 84z" fill="${shirt}"/>` +
      `<path d="M${95 - waist - 2} 138h${2 * waist + 4}q6 10 5 26l-${waist / 2 - 2} 74h-13l-9-66h-2l-9 66h-13l-${waist / 2 - 2}-74q-1-16 5-26z" fill="#2b3a52"/>` +
      '<g fill="#fff"><ellipse cx="78" cy="241" rx="9" ry="4.5"/><ellipse cx="112" cy="241" rx="9" ry="4.5"/></g>' +
      `<ellipse cx="95" cy="48" rx="15" ry="18" fill="${skin}"/><path d="M79 48c-2-22 8-24 16-24s18 2 16 24c-4-10-8-12-16-13-8 1-12 3-16 13z" fill="${hair}"/></g>`,
  )
}

/** The inside of a club: windows, mirrors, a rack of dumbbells. */
export function drawRoom(seed: number) {
  const pick = choose(seed)
  const windows = [40, 190, 340].map(
    (x) => `<rect x="${x}" y="50" width="120" height="130" rx="4" fill="#e8f3fd"/><path d="M${x + 60} 50v130" stroke="#b9cbe0" stroke-width="4"/>`,
  )
  const weights = Array.from({ length: 9 }, (_, index) => {
    const x = 62 + index * 44
    return `<path d="M${x} 236h24" stroke="#8794a8" stroke-width="5"/><rect x="${x - 5}" y="226" width="8" height="20" rx="2"/><rect x="${x + 21}" y="226" width="8" height="20" rx="2"/>`
  })
  return svg(
    500,
    340,
    `<rect width="500" height="340" fill="${pick(grounds)}"/><rect y="262" width="500" height="78" fill="${pick(depths)}"/>` +
      `${windows.join('')}<rect x="40" y="248" width="420" height="10" rx="3" fill="#4b5a70"/><g fill="#26364d">${weights.join('')}</g>` +
      '<path d="M54 258v22M446 258v22" stroke="#4b5a70" stroke-width="8"/>',
  )
}

const escape = (text: string) => text.replace(/[&<>]/g, (sign) => `&#${sign.charCodeAt(0)};`)
const lineLength = 32

/** One page of a document: a heading, and paragraphs that wrap. "# " begins a smaller heading. */
export function drawPage(title: string, paragraphs: string[]) {
  let y = title ? 130 : 50
  const lines = paragraphs.flatMap((paragraph) => {
    const isHeading = paragraph.startsWith('# ')
    const text = isHeading ? paragraph.slice(2) : paragraph
    const parts = text.match(new RegExp(`.{1,${lineLength}}`, 'gu')) ?? ['']
    if (isHeading) y += 12
    return parts.map((part) => `<text x="68" y="${(y += 36)}"${isHeading ? ' font-weight="600"' : ''}>${escape(part)}</text>`)
  })
  return svg(
    780,
    1104,
    '<rect width="780" height="1104" fill="#fff"/><g fill="#1f2430" font-family="sans-serif" font-size="20">' +
      `<text x="390" y="104" font-size="32" font-weight="600" text-anchor="middle">${escape(title)}</text>${lines.join('')}</g>`,
  )
}

let icons: Record<string, { body: string } | undefined> | undefined

/** A cover with one icon of the Phosphor set on a deep ground. */
export function drawCover(icon: string, seed: number) {
  icons ??= (createRequire(import.meta.url)('@iconify-json/ph/icons.json') as { icons: NonNullable<typeof icons> }).icons
  const body = icons[icon]?.body
  if (!body) throw new Error(`The icon set has no "${icon}"`)
  const ground = choose(seed)(depths)
  return svg(
    480,
    320,
    `<rect width="480" height="320" fill="${ground}"/><circle cx="400" cy="40" r="130" fill="#fff" opacity=".07"/>` +
      `<g transform="translate(144 64) scale(.75)" color="#fff" opacity=".9">${body}</g>`,
  )
}
