import { createReadStream, existsSync, statSync } from 'node:fs'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { extname, join, normalize } from 'node:path'
import { createGzip } from 'node:zlib'
import { answerOverHttp } from '../backend/http'
import { Service } from '../backend/service'
import type { WorldOptions } from '../backend/world/world'

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
}
const packed = new Set(['.html', '.js', '.css', '.json', '.svg'])

/** The built app and a back end of its own, on one free address. */
export async function startSite(folder: string, { answerTime = 0, ...options }: WorldOptions & { answerTime?: number } = {}) {
  const server = createServer(async (request, response) => {
    if (await answerOverHttp(service, request, response)) return
    const path = normalize(decodeURIComponent(new URL(`http://localhost${request.url}`).pathname))
    const file = join(folder, path === '/' ? 'index.html' : path)
    if (!file.startsWith(folder) || !existsSync(file) || !statSync(file).isFile()) {
      response.writeHead(404).end()
      return
    }
    const type = extname(file)
    const header = { 'content-type': types[type] ?? 'application/octet-stream' }
    if (packed.has(type)) {
      response.writeHead(200, { ...header, 'content-encoding': 'gzip' })
      createReadStream(file).pipe(createGzip()).pipe(response)
    } else {
      response.writeHead(200, header)
      createReadStream(file).pipe(response)
    }
  })
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve))
  const address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`
  const service = new Service({ ...options, host: address })
  service.answerTime = answerTime
  return {
    service,
    address,
    stop: () => new Promise((resolve) => server.close(resolve).closeAllConnections()),
  }
}
