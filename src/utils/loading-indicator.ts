/** The app's one loading sign, for all requests together. */

/** Milliseconds: an answer that comes sooner needs no sign. */
const patience = 300
/** A sign that is taken away before the browser has drawn it would stay forever, and catch every tap. */
const framesToAppear = 4

let running = 0
let isShown = false
let hasAppeared = false
let startedAt = 0
/** Until when a message stands on the screen: the sign would take its place unread. */
let messageEnds = 0
let message: UniApp.ShowToastOptions = { title: '' }
let timer: ReturnType<typeof setTimeout> | undefined

function update() {
  clearTimeout(timer)
  const isWanted = running > 0
  if (isWanted === isShown) return
  if (isWanted) return show(Math.max(startedAt + patience, messageEnds) - Date.now())
  if (!hasAppeared) return // asked again once it has
  isShown = false
  uni.hideLoading()
}

function show(wait: number) {
  if (wait > 0) {
    timer = setTimeout(update, wait)
    return
  }
  isShown = true
  hasAppeared = false
  uni.showLoading({ title: '加载中', mask: true })
  // The framework itself waits 10 ms before it begins to draw.
  setTimeout(() => countFrames(framesToAppear), 20)
}

/** Frames may take long on a busy machine. Where there are none to count, a moment does. */
const nextFrame = (work: () => void) => (typeof requestAnimationFrame === 'function' ? requestAnimationFrame(work) : setTimeout(work, 16))

function countFrames(left: number) {
  if (left > 0) return void nextFrame(() => countFrames(left - 1))
  hasAppeared = true
  update()
}

export function startLoading() {
  if (running++ === 0) startedAt = Date.now()
  update()
}

export function endLoading() {
  running = Math.max(0, running - 1)
  update()
}

/** For a tap that waits for what is sent without the sign. */
export function whileLoading<T>(work: Promise<T>) {
  startLoading()
  return work.finally(endLoading)
}

/** A message takes the sign's place; the sign comes back after it, when it is still wanted. */
export function noteMessage(options: UniApp.ShowToastOptions) {
  const { duration = 1500 } = options
  // A browser takes a message away with the one before it, unless their times differ.
  options.duration = duration === message.duration ? duration + 1 : duration
  message = options
  messageEnds = Date.now() + options.duration
  isShown = false
  update()
}

/** Going back, a phone takes the message away unread: it stands over the page below for the rest of its time. */
export function repeatMessage() {
  const duration = messageEnds - Date.now()
  if (duration > 0) uni.showToast({ ...message, duration })
}
