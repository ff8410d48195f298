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
