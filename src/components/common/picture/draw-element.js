/**
 * Runs in the page's web view, where alone elements can be drawn: as they look now, they are copied into an SVG, and that
 * onto a canvas. Neither knows the page's style sheets or may load anything, so looks and pictures stand in the copy itself.
 */
const addresses = /url\("(?!data:)(.+?)"\)/g

/** Pixels: the most an iPhone's canvas holds, and the longest side of others. */
const largestArea = 2 ** 24
const largestSide = 2 ** 14

/** The framework lays a picture's element, transparent, over the background that shows it. */
const isSeen = (look) => look.display !== 'none' && look.opacity !== '0'

const pause = (milliseconds) => new Promise((resolve) => setTimeout(resolve, milliseconds))

/** The framework's images hold a picture once it has loaded. */
const isWaiting = (element) =>
  [...element.querySelectorAll('uni-image')].some((image) => !image.querySelector('img')) ||
  [...element.querySelectorAll('img')].some((image) => !image.complete)

/** False: one doesn't come. */
async function hasLoaded(element) {
  for (let tries = 0; isWaiting(element); tries++) {
    if (tries > 100) return false
    await pause(100)
  }
  return true
}

/** Addresses of the pictures in and behind an element. */
function picturesIn(element) {
  const look = getComputedStyle(element)
  if (!isSeen(look)) return []
  const behind = [null, '::before', '::after'].flatMap((part) => [...getComputedStyle(element, part).backgroundImage.matchAll(addresses)])
  const own = element.localName === 'img' && !element.src.startsWith('data:') ? [element.src] : []
  return [...behind.map(([, address]) => address), ...own, ...[...element.children].flatMap(picturesIn)]
}

/** How an element looks that no style sheet speaks of. */
function plainLook() {
  const element = document.body.appendChild(document.createElement('span'))
  element.style.all = 'initial'
  const look = readLook(getComputedStyle(element))
  element.remove()
  return look
}

const readLook = (styles) => Object.fromEntries(Array.from(styles, (name) => [name, styles.getPropertyValue(name)]))

/** Copies an element with all in it; the pictures' data stands in place of their addresses. */
function copier(pictures) {
  const plain = plainLook()
  const withData = (value) => value.replace(addresses, (whole, address) => (pictures[address] ? `url("${pictures[address]}")` : whole))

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
  const sharpness = Math.min(Math.max(devicePixelRatio, 2), 3)
  const scale = Math.min(sharpness, largestSide / size.height, Math.sqrt(largestArea / size.width / size.height))
  const canvas = document.createElement('canvas')
  canvas.width = Math.floor(size.width * scale)
  canvas.height = Math.floor(size.height * scale)
  const paint = () => {
    canvas.getContext('2d').drawImage(drawing, 0, 0, canvas.width, canvas.height)
    return isWebKit && sampleOf(canvas)
  }
  // WebKit leaves large pictures out until it has decoded them, and doesn't say when.
  for (let before = false, now = paint(); now !== before; ) {
    await pause(300)
    before = now
    now = paint()
  }
  return canvas.toDataURL()
}

export default {
  methods: {
    /** First a request comes for the addresses of all pictures, then one with the data of each, for the drawing. */
    async answer({ number, id, pictures } = {}, _before, owner) {
      if (!number) return
      try {
        const element = document.getElementById(id)
        const value = pictures ? await draw(element, pictures) : (await hasLoaded(element)) && [...new Set(picturesIn(element))]
        owner.callMethod('receive', { number, value })
      } catch (error) {
        owner.callMethod('receive', { number, fault: String(error) })
      }
    },
  },
}
