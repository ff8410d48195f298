import { withBench } from '../bench/bench'
import { measures } from '../bench/measures'
import { expect, test } from './test'

// A machine that runs tests tells no times, but a measure has to find its way through the app.
for (const [name, { measure }] of Object.entries(measures))
  test(`the measure "${name}" reaches its end`, async ({ site }) => {
    const taken: number[] = []
    site.service.restart()
    await withBench({ site, isTrial: true, note: (_name, _unit, value) => taken.push(value) }, measure)
    expect(taken.length && taken.every(Number.isFinite)).toBe(true)
  })
