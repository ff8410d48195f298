/**
 * Runs in the page's web view, where alone elements can be drawn: as they look now, they are copied into an SVG, and that
 * onto a canvas. Neither knows the page's style sheets or may load anything, so looks and pictures stand in the copy itself.
 */
import { addressInStyle, hasLoaded, isSeen, pause, picturesIn, shrink } from './pictures-in-element'

/** Pixels: the most an iPhone's canvas holds, and the longest side of others. */
const largestArea = 2 ** 24
const largestSide = 2 ** 14
const sharpness = Math.min(Math.max(devicePixelRatio, 2), 3)

/** How an element looks that no style sheet speaks of. */
function plainLook() {
  const element = document.body.appendChild(document.createElement('span'))
  element.style.all = 'initial'
  // In a flexible box the initial value is another than the 0 that stands here.
  const { 'min-width': _width, 'min-height': _height, ...look } = readLook(getComputedStyle(element))
  element.remove()
  return look
}

const readLook = (styles) => Object.fromEntries(Array.from(styles, (name) => [name, styles.getPropertyValue(name)]))

/** Copies an element with all in it; the pictures' data stands in place of their addresses. */
function copier(pictures) {
  const plain = plainLook()
  const withData = (value) => value.replace(addressInStyle, (whole, address) => (pictures[address] ? `url("${pictures[address]}")` : whole))

  /** A box that looks so inside one that looks as `around`. What both leave plain needn't be said. */
  function boxOf(look, around, ...more) {
    const box = document.createElement('span')
    const said = Object.keys(look).filter((name) => look[name] !== plain[name] || look[name] !== around[name])
    // Rounded in the look, a width may break the last word of a line.
    const styles = [...said.map((name) => `${name}:${withData(look[name])}`), `width:calc(${look.width} + .02px)`, ...more]
    box.setAttribute('style', styles.join(';'))
    return box
  }

  /** What a style sheet writes before or after an element. */
  function copyPseudo(element, part, around) {
    const styles = getComputedStyle(element, part)
    if (styles.content === 'none' || styles.content === 'normal') return ''
    const box = boxOf(readLook(styles), around)
    box.textContent = styles.content.replace(/^"|"$/g, '')
    return box
  }

  return function copy(element, around = {}) {
    const styles = getComputedStyle(element)
    if (!isSeen(styles)) return ''
    const look = readLook(styles)
    const isCanvas = element.localName === 'canvas'
    if (isCanvas || element.localName === 'img') {
      const data = isCanvas ? element.toDataURL() : (pictures[element.src] ?? element.src)
      return boxOf(look, around, `display:inline-block;background:url("${data}") center/100% 100%`)
    }
    const box = boxOf(look, around)
    const children = Array.from(element.childNodes, (child) => (child instanceof Element ? copy(child, look) : child.cloneNode()))
    box.append(copyPseudo(element, '::before', look), ...children, copyPseudo(element, '::after', look))
    return box
  }
}

/** The drawing of an element, as an SVG that holds all it needs. */
async function svgOf(element, pictures, { width, height }) {
  const copy = copier(pictures)(element)
  copy.setAttribute('xmlns', 'http://www.w3.org/1999/xhtml')
  const content = `<foreignObject width="100%" height="100%">${new XMLSerializer().serializeToString(copy)}</foreignObject>`
  const drawing = new Image()
  drawing.src = `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${content}</svg>`)}`
  await drawing.decode()
  return drawing
}

const isWebKit = /AppleWebKit(?!.*Chrom)/.test(navigator.userAgent)

/** A few points of the canvas, to see whether anything has changed. */
function sampleOf(canvas) {
  const sample = document.createElement('canvas').getContext('2d')
  sample.drawImage(canvas, 0, 0, 300, 150)
  return sample.getImageData(0, 0, 300, 150).data.join()
}

async function draw(element, pictures) {
  const size = element.getBoundingClientRect()
  const drawing = await svgOf(element, pictures, size)
  const scale = Math.min(sharpness, largestSide / size.height, Math.sqrt(largestArea / size.width / size.height))
  const canvas = document.createElement('canvas')
  canvas.width = Math.floor(size.width * scale)
  canvas.height = Math.floor(size.height * scale)
  const paint = () => {
    canvas.getContext('2d').drawImage(drawing, 0, 0, canvas.width, canvas.height)
    return isWebKit && sampleOf(canvas)
  }
  // WebKit leaves large pictures out until it has decoded them, and doesn't say when.
  for (let before = false, now = paint(); now !== before;) {
    await pause(300)
    before = now
    now = paint()
  }
  return canvas.toDataURL()
}

/** The data of each picture that has been sent, by its address. */
const known = {}

async function keep(element, pictures) {
  const shown = picturesIn(element)
  const sizeOf = (address) => {
    const uses = shown.filter((picture) => picture.address === address)
    return { width: Math.max(...uses.map(({ width }) => width)), height: Math.max(...uses.map(({ height }) => height)) }
  }
  for (const [address, data] of Object.entries(pictures)) known[address] = await shrink(data, sizeOf(address), sharpness)
}

const steps = {
  /** Gives the addresses of pictures whose data isn't here yet; false when one can't be shown. */
  async list(element) {
    if (!(await hasLoaded(element))) return false
    return [...new Set(picturesIn(element).map(({ address }) => address))].filter((address) => !known[address])
  },
  keep,
  draw: (element) => draw(element, known),
}

export default {
  methods: {
    async answer({ number, id, step, pictures } = {}, _before, owner) {
      if (!number) return
      try {
        owner.callMethod('receive', { number, value: await steps[step](document.getElementById(id), pictures) })
      } catch (error) {
        owner.callMethod('receive', { number, fault: String(error) })
      }
    },
  },
}
