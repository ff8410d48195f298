import { readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import type { Plugin } from 'vite'

/** The kit's icons come from a foreign server, on HarmonyOS only from there. This takes the font that the kit brings along. */
export function localIcons(): Plugin {
  return {
    name: 'local-icons',
    enforce: 'pre',
    transform(code, id) {
      if (!/wd-icon\.vue\?.*type=style/.test(id)) return
      const styles = readFileSync(join(dirname(id), 'index.scss'), 'utf8')
      const local = styles.replace(/@font-face {[^}]*https:[^}]*}/, '').replace(/\/\*\s*#(ifdef|endif).*?\*\//g, '')
      if (/https?:/.test(local) || !local.includes('wd-icons.ttf')) this.error("The kit's icon font lies elsewhere now")
      return code.replace("@import './index.scss';", local)
    },
  }
}
