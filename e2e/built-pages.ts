import type { World } from '../backend/world/world'
import type { PageParameters } from '../src/page-parameters'
import { routes, type PagePath } from '../src/routes'
import { pageUrl } from '../src/utils/navigation'
import { pageSamples } from './page-samples'

export const builtPages = routes.map(({ path }) => path)

export const sampleUrl = (path: PagePath, world: World) =>
  pageUrl(path, pageSamples(world)[path as keyof PageParameters])
