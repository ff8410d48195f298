/** The app's one loading sign, for all requests together. */

/** Milliseconds: an answer that comes sooner needs no sign. */
const patience = 300
/** A sign that is taken away in the very frame in which it appears stays forever in the browser. */
const leastStay = 150

let running = 0
let isShown = false
let shownAt = 0
let startedAt = 0
/** Until when a message stands on the screen: the sign would take its place unread. */
let messageEnds = 0
let timer: ReturnType<typeof setTimeout> | undefined

function update() {
  clearTimeout(timer)
  const isWanted = running > 0
  if (isWanted === isShown) return
  const due = isWanted ? Math.max(startedAt + patience, messageEnds) : shownAt + leastStay
  if (due > Date.now()) {
    timer = setTimeout(update, due - Date.now())
    return
  }
  isShown = isWanted
  if (!isWanted) return uni.hideLoading()
  shownAt = Date.now()
  uni.showLoading({ title: '加载中', mask: true })
}

export function startLoading() {
  if (running++ === 0) startedAt = Date.now()
  update()
}

export function endLoading() {
  running = Math.max(0, running - 1)
  update()
}

/** A message takes the sign's place; the sign comes back after it, when it is still wanted. */
export function noteMessage(duration = 1500) {
  messageEnds = Date.now() + duration
  isShown = false
  update()
}
