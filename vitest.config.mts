import { fileURLToPath } from 'node:url'
import { defineConfig } from 'vitest/config'

const root = fileURLToPath(new URL('.', import.meta.url))

export default defineConfig({
  resolve: { alias: { '@': `${root}src` } },
  test: {
    include: ['{src,backend,build}/**/*.test.ts'],
    setupFiles: ['src/test/setup.ts'],
    env: { VITE_API_ENV: 'test' },
    // Each module is read once, not once a file.
    isolate: false,
    unstubGlobals: true,
    silent: 'passed-only',
    // Some tests make a whole club; on a busy machine that takes a while.
    testTimeout: 30_000,
  },
})
