/** The pictures that an element shows. Runs in the page's web view. */
export const addressInStyle = /url\("(?!data:)(.+?)"\)/g

/** The framework lays a picture's element, transparent, over the background that shows it. */
export const isSeen = (look) => look.display !== 'none' && look.opacity !== '0'

export const pause = (milliseconds) => new Promise((resolve) => setTimeout(resolve, milliseconds))

/** The framework's images hold a picture once it has loaded. */
const isWaiting = (element) =>
  [...element.querySelectorAll('uni-image')].some((image) => !image.querySelector('img')) ||
  [...element.querySelectorAll('img')].some((image) => !image.complete)

/** False: one doesn't come. */
export async function hasLoaded(element) {
  for (let tries = 0; isWaiting(element); tries++) {
    if (tries > 100) return false
    await pause(100)
  }
  return true
}

/** The address of each picture in and behind an element, and the size at which it is seen. */
export function picturesIn(element) {
  const look = getComputedStyle(element)
  if (!isSeen(look)) return []
  const styles = [look, getComputedStyle(element, '::before'), getComputedStyle(element, '::after')]
  const addresses = styles.flatMap(({ backgroundImage }) => Array.from(backgroundImage.matchAll(addressInStyle), ([, address]) => address))
  if (element.localName === 'img' && !element.src.startsWith('data:')) addresses.push(element.src)
  const { width, height } = element.getBoundingClientRect()
  return [...addresses.map((address) => ({ address, width, height })), ...[...element.children].flatMap(picturesIn)]
}

/** Photos are far larger than they are seen here, which costs memory that phones don't have. */
export async function shrink(data, { width, height }, sharpness) {
  if (data.startsWith('data:image/svg')) return data
  const picture = new Image()
  picture.src = data
  await picture.decode()
  const scale = Math.max((width * sharpness) / picture.naturalWidth, (height * sharpness) / picture.naturalHeight)
  if (scale >= 1) return data
  const canvas = document.createElement('canvas')
  canvas.width = Math.ceil(picture.naturalWidth * scale)
  canvas.height = Math.ceil(picture.naturalHeight * scale)
  canvas.getContext('2d').drawImage(picture, 0, 0, canvas.width, canvas.height)
  return canvas.toDataURL(data.startsWith('data:image/jpeg') ? 'image/jpeg' : 'image/png')
}
