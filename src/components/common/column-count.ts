/** How many columns of tiles a window has room for. */
export function columnCount(width: number) {
  if (width >= 1024) return 5
  if (width >= 768) return 4
  return width >= 375 ? 3 : 2
}
