import { readFileSync } from 'node:fs'

const sheet = new URL('actions.svg', import.meta.url)
let drawings: Map<string, { frame: string; body: string }> | undefined

/** Somebody doing an exercise. The sheet has one on each line, with the frame that shows it. */
function readDrawings() {
  const lines = [...readFileSync(sheet, 'utf8').matchAll(/<view id="(\w+)" viewBox="([^"]+)"\/>(.*)/g)]
  return new Map(lines.map(([, pose, frame, body]) => [pose, { frame, body }]))
}

export function drawAction(pose: string) {
  drawings ??= readDrawings()
  const drawing = drawings.get(pose)
  if (!drawing) throw new Error(`Nobody is drawn doing "${pose}"`)
  const [, , width, height] = drawing.frame.split(' ')
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${Number(width) * 3}" height="${Number(height) * 3}" viewBox="${drawing.frame}">${drawing.body}</svg>`
}
