import { beforeEach } from 'vitest'
import { createUniStub } from './uni-stub'

/** Every unit test starts with an empty phone. */
beforeEach(() => {
  const stub = createUniStub()
  Object.assign(globalThis, { uni: stub.uni, getCurrentPages: () => stub.pages })
})
