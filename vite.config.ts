import { fileURLToPath } from 'node:url'
import * as uniPlugin from '@dcloudio/vite-plugin-uni'
import { defineConfig, type Plugin, type PluginOption } from 'vite'
import { developmentBackend } from './build/development-backend'
import { localIcons } from './build/local-icons'
import { writePagesFile } from './build/pages-file'
import { plainViews } from './build/plain-views'
import { sharedStyles } from './build/shared-styles'
import { viewScript } from './build/view-script'
import { wholeSlots } from './build/whole-slots'

// The framework's tools ask their maker's server for updates unless they run unattended.
process.env.CI ??= 'true'

const root = fileURLToPath(new URL('.', import.meta.url))

// A bundled config finds the plugin's default export one level deeper.
type UniPlugin = (options?: object) => PluginOption
const imported = uniPlugin as unknown as { default: UniPlugin | { default: UniPlugin } }
const uni = typeof imported.default === 'function' ? imported.default : imported.default.default

/** A phone's engine reads one file: what a browser loads later lies in it too. */
const oneScript: Plugin = {
  name: 'one-script',
  outputOptions: ({ manualChunks: _, ...options }) => ({ ...options, inlineDynamicImports: true }),
}

const browserOptions = { vueOptions: { template: { compilerOptions: { nodeTransforms: [plainViews] } } } }

export default defineConfig(({ command, mode }) => {
  // The framework would copy no pictures from there, and call the build complete.
  if (command === 'build' && /[()[\]{}!|*?]/.test(root)) throw new Error(`Rename this folder, its path may have none of ()[]{}!|*? in it: ${root}`)
  const isBrowser = (process.env.UNI_PLATFORM ?? 'h5') === 'h5'
  const withGallery = isBrowser && (command === 'serve' || mode === 'test')
  writePagesFile(`${root}src`, withGallery)
  return {
    plugins: [localIcons(), isBrowser && wholeSlots(), uni(isBrowser ? browserOptions : {}), !isBrowser && [oneScript, sharedStyles(), viewScript()], command === 'serve' && isBrowser && developmentBackend()],
    resolve: { alias: { '@': `${root}src` } },
    define: { __GALLERY__: JSON.stringify(withGallery) },
    server: { host: '127.0.0.1', port: 5173 },
    // A library that only a page brings would load the whole app anew at the first visit of that page.
    optimizeDeps: { entries: ['src/**/*.vue'] },
    build: {
      target: 'es2018',
      chunkSizeWarningLimit: 1500,
      // A browser asks for each file by itself: a hundred small ones take longer than a few.
      ...(isBrowser && { rollupOptions: { output: { experimentalMinChunkSize: 30_000 } } }),
      // In brackets the engine parses the phone's start script once, otherwise twice.
      terserOptions: { format: { wrap_iife: true } },
    },
    css: { preprocessorOptions: { scss: { silenceDeprecations: ['legacy-js-api'] } } },
  }
})
