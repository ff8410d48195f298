import { existsSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import type { World } from '../backend/world/world'
import type { PageParameters } from '../src/page-parameters'
import { routes, type PagePath } from '../src/routes'
import { pageUrl } from '../src/utils/navigation'
import { pageSamples } from './page-samples'

/** The pages that have a screen. */
export const builtPages = routes
  .map(({ path }) => path)
  .filter((path) => existsSync(fileURLToPath(new URL(`../src/${path}.vue`, import.meta.url))))

export const sampleUrl = (path: PagePath, world: World) =>
  pageUrl(path, pageSamples(world)[path as keyof PageParameters])
