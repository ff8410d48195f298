import { readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Plugin } from 'vite'

/** `(fails(() => list.sort(undefined)) || !fails(() => list.sort(null)) || …)`: whether sort needs mending, as in old browsers. */
const sortTrial = /\(\w+\(\(function\(\){\w+\.sort\(void 0\)}\)\).*?\)(?=,"Array",{sort:)/

/**
 * Every web view of a phone package runs the framework's view script first. A polyfill in it lets `sort` throw to see
 * whether it does, and Chromium then reads the whole script again to name the line: two thirds of the script's time.
 */
export function viewScript(): Plugin {
  return {
    name: 'view-script',
    closeBundle() {
      const file = join(process.env.UNI_OUTPUT_DIR!, 'uni-app-view.umd.js')
      const script = readFileSync(file, 'utf8').replace(sortTrial, '0')
      if (script.includes('.sort(null)')) this.error('The view script tries its sort in another way now')
      writeFileSync(file, script)
    },
  }
}
