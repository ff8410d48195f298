/** Measures the built app with the processor slowed four times: `npm run bench`, or `npm run bench -- start` for one measure. */
import { mkdirSync, writeFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { startSite } from '../e2e/site'
import { withBench, type Note, type Unit } from './bench'
import { measures } from './measures'

const folder = fileURLToPath(new URL('..', import.meta.url))
const results = new Map<string, { unit: Unit; target?: number; values: number[] }>()

const note: Note = (name, unit, value, target) => {
  const result = results.get(name) ?? { unit, target, values: [] }
  result.values.push(value)
  results.set(name, result)
}

const chosen = process.argv.slice(2)
const site = await startSite(process.env.VELANTRA_BUILT_APP ?? `${folder}dist/build/h5`)
for (const [name, { measure, runs = 1 }] of Object.entries(measures)) {
  if (chosen.length && !chosen.includes(name)) continue
  for (let run = 1; run <= runs; run++) {
    console.log(`${name}, run ${run} of ${runs}`)
    site.service.restart({ members: 3000 })
    await withBench({ site, note }, measure)
  }
}
await site.stop()

const round = (value: number) => Math.round(value * 10) / 10
const table = [...results].map(([name, { unit, target, values }]) => {
  const sorted = [...values].sort((a, b) => a - b)
  const median = sorted[Math.floor(sorted.length / 2)]
  return { name, median: round(median), from: round(sorted[0]), to: round(sorted.at(-1)!), unit, target }
})
console.table(table)
mkdirSync(`${folder}bench-results`, { recursive: true })
writeFileSync(`${folder}bench-results/bench.json`, `${JSON.stringify(table, null, 2)}\n`)
const missed = table.filter(({ median, target }) => target !== undefined && median > target)
console.log(missed.length ? `Targets missed: ${missed.map(({ name }) => name).join('; ')}` : 'Every target is met.')
