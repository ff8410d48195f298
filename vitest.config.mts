import { fileURLToPath } from 'node:url'
import { defineConfig } from 'vitest/config'

const root = fileURLToPath(new URL('.', import.meta.url))

/** Tests of modules that remember something beyond a test, and those that load modules anew or put others in their place. */
const apart = [
  'src/store/**/*.test.ts',
  'src/hooks/use-download-file.test.ts',
  'src/components/common/customer-service-chat.test.ts',
  'src/components/common/picture/save-picture.test.ts',
  'src/utils/{decimal,loading-indicator,picture-data,request}.test.ts',
]

export default defineConfig({
  resolve: { alias: { '@': `${root}src` } },
  test: {
    setupFiles: ['src/test/setup.ts'],
    env: { VITE_API_ENV: 'test' },
    unstubGlobals: true,
    silent: 'passed-only',
    // Some tests make a whole club; on a busy machine that takes a while.
    testTimeout: 30_000,
    projects: [
      // Each module is read once, not once a file.
      { extends: true, test: { name: 'together', include: ['{src,backend,build}/**/*.test.ts'], exclude: apart, isolate: false } },
      { extends: true, test: { name: 'apart', include: apart } },
    ],
  },
})
