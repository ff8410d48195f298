const [width, height, margin] = [290, 120, 10]

/** A metric's way as a bare curve: an image source. Empty without values. */
export function trendCurve(values: readonly number[], color: string) {
  if (!values.length) return ''
  const [low, high] = [Math.min(...values), Math.max(...values)]
  const step = (width - 2 * margin) / Math.max(values.length - 1, 1)
  const points = values.map((value, index) => ({
    x: Math.round(margin + index * step),
    y: Math.round(high === low ? height / 2 : margin + ((high - value) / (high - low)) * (height - 4 * margin)),
  }))
  const [first] = points
  const last = points[points.length - 1]
  const curve = points.slice(1).map(({ x, y }, index) => {
    const before = points[index]
    const middle = Math.round((before.x + x) / 2)
    return `C${middle} ${before.y} ${middle} ${y} ${x} ${y}`
  })
  const line = `M${first.x} ${first.y}${curve.join('')}`
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width * 2}" height="${height * 2}" viewBox="0 0 ${width} ${height}">
    <linearGradient id="g" x2="0" y2="1"><stop stop-color="${color}" stop-opacity=".28"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></linearGradient>
    <path d="${line}V${height}H${first.x}z" fill="url(#g)"/><path d="${line}" fill="none" stroke="${color}" stroke-width="4" stroke-linecap="round"/>
    <circle cx="${last.x}" cy="${last.y}" r="6" fill="#fff" stroke="${color}" stroke-width="4"/></svg>`
  return `data:image/svg+xml,${encodeURIComponent(svg.replace(/\n\s*/g, ''))}`
}
