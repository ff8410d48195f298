import { beforeEach, vi } from 'vitest'
import { createUniStub } from './uni-stub'

// The files share their modules: a clock that one has stopped would meet the next.
vi.useRealTimers()

/** Every unit test starts with an empty phone. */
beforeEach(() => {
  const stub = createUniStub()
  Object.assign(globalThis, { uni: stub.uni, getCurrentPages: () => stub.pages })
})
