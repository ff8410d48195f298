import type { IncomingMessage, ServerResponse } from 'node:http'
import { parse } from 'qs'
import type { Service } from './service'

const apiPath = '/api'

async function bodyOf(request: IncomingMessage) {
  const chunks: Buffer[] = []
  for await (const chunk of request) chunks.push(chunk as Buffer)
  return Buffer.concat(chunks)
}

/** Answers what is for the back end, over HTTP; false: somebody else's request. */
export async function answerOverHttp(service: Service, request: IncomingMessage, response: ServerResponse) {
  const url = new URL(request.url ?? '/', 'http://localhost')
  if (!url.pathname.startsWith(`${apiPath}/`)) return false
  const body = await bodyOf(request)
  const answer = service.handle({
    method: request.method === 'POST' ? 'POST' : 'GET',
    path: url.pathname.slice(apiPath.length),
    // A POST may carry its data in the query.
    data: body.length ? JSON.parse(body.toString()) : parse(url.search.slice(1), { arrayLimit: 10_000 }),
    header: request.headers as Record<string, string | undefined>,
  })
  if (answer.delay) await new Promise((resolve) => setTimeout(resolve, answer.delay))
  if (answer.drop) {
    request.socket.destroy()
    return true
  }
  response.writeHead(answer.status, { 'content-type': 'application/json; charset=utf-8' })
  response.end(JSON.stringify(answer.body))
  return true
}
