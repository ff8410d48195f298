/**
 * Runs in the page's web view, where the strip follows the finger without asking the app's code in between.
 * The track is three weeks wide; the middle one is seen.
 */
const decidedAfter = 5
const turnsAfter = 40
const duration = 250

function followFinger(track, turn) {
  let start
  let isHorizontal
  let offset = 0
  let isMoving = false

  function place(pixels, isSmooth) {
    offset = pixels
    track.style.transition = isSmooth ? `transform ${duration}ms ease-out` : 'none'
    track.style.transform = `translateX(calc(-100% / 3 + ${pixels}px))`
  }

  track.addEventListener('touchstart', ({ touches: [finger] }) => {
    if (isMoving) return
    start = finger
    isHorizontal = undefined
    place(0)
  })
  track.addEventListener('touchmove', ({ touches: [finger] }) => {
    if (isMoving || !start) return
    const [dx, dy] = [finger.clientX - start.clientX, finger.clientY - start.clientY]
    if (isHorizontal) place(dx)
    else if (isHorizontal === undefined && Math.max(Math.abs(dx), Math.abs(dy)) > decidedAfter)
      isHorizontal = Math.abs(dx) > Math.abs(dy)
  })
  function release() {
    if (isMoving || !isHorizontal) return
    const weeks = Math.abs(offset) > turnsAfter ? -Math.sign(offset) : 0
    isHorizontal = false
    isMoving = true
    place(-weeks * (track.clientWidth / 3), true)
    setTimeout(() => {
      if (weeks) turn(weeks)
      else isMoving = false
    }, duration)
  }
  track.addEventListener('touchend', release)
  track.addEventListener('touchcancel', release)
  return () => {
    isMoving = false
    place(0)
  }
}

/** By track: shows its middle week again. */
const centre = new WeakMap()

export default {
  methods: {
    /** `shown` is the track's id and its week: a new week has been drawn, and stands in the middle. */
    showWeek(shown, _before, owner) {
      const track = document.getElementById(shown.split(' ')[0])
      if (!track) return
      if (!centre.has(track)) centre.set(track, followFinger(track, (weeks) => owner.callMethod('turnWeek', weeks)))
      centre.get(track)()
    },
  },
}
