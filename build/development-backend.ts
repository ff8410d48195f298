import { readFileSync } from 'node:fs'
import type { Plugin, ViteDevServer } from 'vite'
import type { Service } from '../backend/service'

/**
 * The stand-in back end, in one process with the app while it is developed.
 * A change below backend/ makes a fresh club at the next request; whoever is signed in stays so.
 */
export function developmentBackend(): Plugin {
  return {
    name: 'development-backend',
    // The open page stays as it is: the next request meets the new code.
    handleHotUpdate: ({ file, server }) => (file.startsWith(`${server.config.root}/backend/`) ? [] : undefined),
    configureServer(server) {
      greet(server)
      server.middlewares.use('/phone', (_request, response) => {
        response.setHeader('content-type', 'text/html; charset=utf-8')
        response.end(readFileSync(`${server.config.root}/build/phone-frame.html`))
      })
      let service: Service | undefined
      const currentService = async (host?: string) => {
        const loaded = (await server.ssrLoadModule('/backend/service.ts')) as typeof import('../backend/service')
        if (service?.constructor === loaded.Service) return service
        const sessions = (service as Service | undefined)?.world.sessions ?? []
        service = new loaded.Service({ host: `http://${host}` })
        for (const [token, staffId] of sessions) service.world.sessions.set(token, staffId)
        return service
      }
      server.middlewares.use((request, response, next) => {
        server
          .ssrLoadModule('/backend/http.ts')
          .then(async (http) => (await http.answerOverHttp(await currentService(request.headers.host), request, response)) || next())
          .catch(next)
      })
    },
  }
}

function greet({ httpServer, config }: ViteDevServer) {
  httpServer?.once('listening', () => {
    const address = httpServer.address()
    const port = typeof address === 'object' && address ? address.port : config.server.port
    // After the framework's own lines.
    setTimeout(() => {
      console.log(`
  Velantra    http://127.0.0.1:${port}/phone   (at phone size; full window: http://127.0.0.1:${port}/)
  Sign in     10000001004, a store manager. Choose 手机验证码登录; the SMS code shows in the message after 获取验证码.
              Head office 10000001001, several systems 10000001003, only a coach 10000001014.
  Vouchers    700000000001 to 700000000020 stand for group-buy vouchers, each for one 核销.
  Components  http://127.0.0.1:${port}/#/pages/gallery/index
`)
    }, 300)
  })
}
