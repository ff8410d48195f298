const colors = ['#2f5bea', '#0f8a5f', '#b45309', '#9333ea']

/** Digits as an SVG data URL, a little askew. The digits stand in it as text, so that a test can read them. */
export function drawDigits(code: string) {
  const letters = [...code].map((digit, index) => {
    const x = 18 + index * 26
    const turn = ((Number(digit) * 7 + index * 5) % 30) - 15
    return `<text x="${x}" y="30" transform="rotate(${turn} ${x} 22)" fill="${colors[index % colors.length]}">${digit}</text>`
  })
  const svg =
    '<svg xmlns="http://www.w3.org/2000/svg" width="120" height="44" viewBox="0 0 120 44">' +
    '<rect width="120" height="44" fill="#f1f4fb"/><path d="M0 30 Q40 8 70 26 T120 14" stroke="#c7d2ea" fill="none"/>' +
    `<g font-family="sans-serif" font-size="26" font-weight="700" text-anchor="middle">${letters.join('')}</g></svg>`
  return `data:image/svg+xml;charset=utf-8,${encodeURIComponent(svg)}`
}
