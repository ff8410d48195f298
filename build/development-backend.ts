import type { Plugin } from 'vite'
import type { Service } from '../backend/service'

/**
 * The stand-in back end, in one process with the app while it is developed.
 * A change below backend/ makes a fresh club at the next request; whoever is signed in stays so.
 */
export function developmentBackend(): Plugin {
  return {
    name: 'development-backend',
    configureServer(server) {
      let service: Service | undefined
      const currentService = async () => {
        const loaded = (await server.ssrLoadModule('/backend/service.ts')) as typeof import('../backend/service')
        if (service?.constructor === loaded.Service) return service
        const sessions = (service as Service | undefined)?.world.sessions ?? []
        service = new loaded.Service()
        for (const [token, staffId] of sessions) service.world.sessions.set(token, staffId)
        return service
      }
      server.middlewares.use((request, response, next) => {
        server
          .ssrLoadModule('/backend/http.ts')
          .then(async (http) => (await http.answerOverHttp(await currentService(), request, response)) || next())
          .catch(next)
      })
    },
  }
}
