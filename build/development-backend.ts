import type { Plugin } from 'vite'
import { answerOverHttp } from '../backend/http'
import { Service } from '../backend/service'

/** The stand-in back end, in one process with the app while it is developed. */
export function developmentBackend(): Plugin {
  return {
    name: 'development-backend',
    configureServer(server) {
      const service = new Service()
      server.middlewares.use((request, response, next) => {
        answerOverHttp(service, request, response).then((isAnswered) => isAnswered || next(), next)
      })
    },
  }
}
