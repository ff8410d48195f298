import type { Plugin, Rollup } from 'vite'
import { routes } from '../src/routes'

const isShared = (id: string) => /(node_modules|src\/(components|layouts|ui))\/.*type=style/.test(id)

/**
 * In phone packages the framework gives each page a copy of the styles of every component on it: 140 kB a page.
 * This moves the styles of the kit and of shared components to app.css, which every page loads first.
 */
export function sharedStyles(): Plugin {
  return {
    name: 'shared-styles',
    configResolved({ plugins }) {
      const sheets = plugins.find(({ name }) => name === 'vite:css-post') as Pick<Rollup.FunctionPluginHooks, 'generateBundle'>
      const write = sheets.generateBundle
      // The framework gathers a sheet by following imports: from the entry for app.css, from a page for the page's.
      sheets.generateBundle = async function (options, bundle, isWrite) {
        const chunks = Object.values(bundle).filter((file) => file.type === 'chunk')
        const shared = chunks.flatMap(({ modules }) => Object.keys(modules).filter(isShared))
        const getModuleInfo = (id: string) => {
          const { isEntry, importedIds } = this.getModuleInfo(id)!
          return { importedIds: [...importedIds.filter((id) => !isShared(id)), ...(isEntry ? shared : [])] }
        }
        await write.call(Object.assign(Object.create(this), { getModuleInfo }), options, bundle, isWrite)
        // The phone loads a sheet for every page, also for one that has no styles of its own.
        for (const { path } of routes)
          if (!(`${path}.css` in bundle)) this.emitFile({ type: 'asset', fileName: `${path}.css`, source: '' })
      }
    },
  }
}
