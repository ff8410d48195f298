import type { WorkTimeRange } from '@/api/business'
import type { ScheduleDay } from './schedule-week'

/** A loaded picture with its size. */
export interface Picture {
  file: string
  width: number
  height: number
}

export interface SchedulePicture {
  title: string
  days: ScheduleDay[]
  /** A coach a row, with the hours of each day. */
  rows: { avatar?: Picture; hours: WorkTimeRange[][] }[]
  head?: Picture
}

/** In units of the picture, which is 750 wide whatever its size in pixels. */
export const width = 750
const headHeight = 414
const card = { left: 8, top: 282, width: 734, radius: 10 }
const table = { left: 16, top: 290, width: 718, right: 734, titles: 80 }
const narrowColumn = 56
const firstRow = table.top + table.titles
const firstDay = table.left + 2 * narrowColumn
const dayColumn = (table.width - 2 * narrowColumn) / 7
const line = 22
const avatarRadius = 18
const [mostPixels, longestSide] = [16_000_000, 16_384]

const rowHeight = (hours: WorkTimeRange[][]) => Math.max(116, line * Math.max(...hours.map(({ length }) => length)) + 28)

/** The height, and how many pixels a unit gets: as sharp as the phone's screen, as long as phones can still draw it. */
export function measure(rows: Pick<SchedulePicture['rows'][number], 'hours'>[], pixelRatio = 2) {
  const height = firstRow + 8 + rows.reduce((sum, { hours }) => sum + rowHeight(hours), 0) + 10
  const sharp = Math.min(Math.max(pixelRatio, 2), 3)
  const scale = Math.min(sharp, Math.sqrt(mostPixels / (width * height)), longestSide / Math.max(width, height))
  return { height, scale: Math.max(1, Math.floor(scale * 100) / 100) }
}

export function draw(context: UniApp.CanvasContext, { title, days, rows, head }: SchedulePicture) {
  const { height } = measure(rows)
  const bottom = height - 18

  function write(text: string, x: number, y: number, size: number, color = '#1c1c1c') {
    context.setFontSize(size)
    context.setFillStyle(color)
    context.fillText(text, x, y)
  }
  function fill(color: string, x: number, y: number, wide: number, high: number) {
    context.setFillStyle(color)
    context.fillRect(x, y, wide, high)
  }
  const dayCenter = (index: number) => firstDay + dayColumn * (index + 0.5)

  function drawCard() {
    const { left, top, radius } = card
    const [right, end] = [left + card.width, bottom + 8]
    context.beginPath()
    context.moveTo(left + radius, top)
    context.arcTo(right, top, right, end, radius)
    context.arcTo(right, end, left, end, radius)
    context.arcTo(left, end, left, top, radius)
    context.arcTo(left, top, right, top, radius)
    context.closePath()
    context.setFillStyle('#ffffff')
    context.fill()
  }

  function drawAvatar(x: number, y: number, avatar?: Picture) {
    context.beginPath()
    context.arc(x, y, avatarRadius, 0, 2 * Math.PI)
    context.setFillStyle('#e5e7eb')
    context.fill()
    if (!avatar) return
    // Its shorter side fills the circle, which cuts off the rest.
    const zoom = (2 * avatarRadius) / Math.min(avatar.width, avatar.height)
    const [wide, high] = [avatar.width * zoom, avatar.height * zoom]
    context.save()
    context.beginPath()
    context.arc(x, y, avatarRadius, 0, 2 * Math.PI)
    context.clip()
    context.drawImage(avatar.file, x - wide / 2, y - high / 2, wide, high)
    context.restore()
  }

  function drawHours(hours: WorkTimeRange[], x: number, middle: number) {
    if (!hours.length) write('无排课', x, middle, 14, '#9b9b9b')
    const first = middle - ((hours.length - 1) * line) / 2
    hours.forEach(({ startTime, endTime }, index) => write(`${startTime}-${endTime}`, x, first + index * line, 14))
  }

  const lines: [number, number, number, number][] = [
    [table.left, table.top, table.right, table.top],
    [table.left, firstRow, table.right, firstRow],
  ]

  fill('#f1f1f1', 0, 0, width, height)
  if (head) context.drawImage(head.file, 0, 0, width, headHeight)
  fill('#979797', 220, 207, 2, 28)
  context.setTextBaseline('middle')
  context.setTextAlign('left')
  write(title, 238, 222, 24)

  drawCard()
  context.setTextAlign('center')
  write('序号', table.left + narrowColumn / 2, 330, 18)
  write('头像', table.left + narrowColumn * 1.5, 330, 18)
  days.forEach(({ name, date }, index) => {
    write(name, dayCenter(index), 318, 18)
    write(`${Number(date.slice(5, 7))}.${date.slice(8)}`, dayCenter(index), 347, 15, '#747474')
  })

  let top = firstRow
  rows.forEach(({ avatar, hours }, index) => {
    const high = rowHeight(hours)
    const middle = top + high / 2
    if (index % 2 === 0) fill('#f6f7fa', table.left, top, table.width, high)
    write(String(index + 1), table.left + narrowColumn / 2, middle, 20)
    drawAvatar(table.left + narrowColumn * 1.5, middle, avatar)
    hours.forEach((ranges, day) => drawHours(ranges, dayCenter(day), middle))
    top += high
    lines.push([table.left, top, table.right, top])
  })

  const columns = [table.left + narrowColumn, ...Array.from({ length: 8 }, (_, index) => firstDay + dayColumn * index)]
  lines.push(...columns.map((x): [number, number, number, number] => [x, table.top, x, top]))
  context.beginPath()
  for (const [x, y, toX, toY] of lines) {
    context.moveTo(x, y)
    context.lineTo(toX, toY)
  }
  context.setStrokeStyle('#e2e4e8')
  context.setLineWidth(1)
  context.stroke()
}
