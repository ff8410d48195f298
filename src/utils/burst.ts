/** Acts on the first call of a burst. Calls that follow one another within `quiet` ms do nothing. */
export function firstOfBurst<A extends unknown[]>(act: (...args: A) => void, quiet: number) {
  let last = -Infinity
  return (...args: A) => {
    const now = Date.now()
    const isFirst = now - last >= quiet
    last = now
    if (isFirst) act(...args)
  }
}

/** Acts once, `quiet` ms after the last call of a burst. */
export function afterBurst(act: () => void, quiet: number) {
  let timer: ReturnType<typeof setTimeout> | undefined
  const cancel = () => clearTimeout(timer)
  const call = () => {
    cancel()
    timer = setTimeout(act, quiet)
  }
  return Object.assign(call, { cancel })
}
