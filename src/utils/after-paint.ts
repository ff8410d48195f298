/** Once what has just changed is on the screen; a phone draws it beside the code. */
export function afterPaint(callback: () => void) {
  // #ifdef H5
  requestAnimationFrame(() => setTimeout(callback))
  // #endif
  // #ifndef H5
  setTimeout(callback, 30)
  // #endif
}

/** When nothing is left to do for a moment, such as while answers are awaited. */
export function whenIdle(callback: () => void) {
  // #ifdef H5
  requestIdleCallback(callback, { timeout: 1000 })
  // #endif
  // #ifndef H5
  setTimeout(callback, 200)
  // #endif
}
