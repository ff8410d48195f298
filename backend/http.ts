import type { IncomingMessage, ServerResponse } from 'node:http'
import { setTimeout as wait } from 'node:timers/promises'
import { parse } from 'qs'
import { payByScan } from './order/pay'
import type { Service } from './service'
import { takeUpload } from './storage'
import { storageFolder } from './world/files'

const apiPath = '/api/'
const storagePath = `/${storageFolder}/`
/** Behind the QR code that a member scans to pay. */
const paymentPage = '/web/min/pay.html'

async function bodyOf(request: IncomingMessage) {
  const chunks: Buffer[] = []
  for await (const chunk of request) chunks.push(chunk as Buffer)
  return Buffer.concat(chunks)
}

/** Answers what is for the back end or its file storage, over HTTP; false: somebody else's request. */
export async function answerOverHttp(service: Service, request: IncomingMessage, response: ServerResponse) {
  const url = new URL(`http://localhost${request.url}`)
  const isForService = url.pathname.startsWith(apiPath) || request.method === 'POST'
  if (service.isAway && isForService) request.socket.destroy()
  else if (url.pathname.startsWith(apiPath)) await answerApi(service, request, response, url)
  else if (url.pathname.startsWith(storagePath)) sendFile(service, response, url)
  else if (url.pathname === paymentPage) sendPaymentPage(service, response, url)
  else if (request.method === 'POST' && url.pathname === '/') await storeFile(service, request, response)
  else return false
  return true
}

async function answerApi(service: Service, request: IncomingMessage, response: ServerResponse, url: URL) {
  const body = await bodyOf(request)
  const answer = service.handle({
    method: request.method === 'POST' ? 'POST' : 'GET',
    path: url.pathname.slice(apiPath.length - 1),
    // A POST may carry its data in the query.
    data: body.length ? JSON.parse(body.toString()) : parse(url.search.slice(1), { arrayLimit: 10_000 }),
    header: request.headers as Record<string, string | undefined>,
  })
  // An answer that takes its time doesn't know what happens meanwhile.
  const text = JSON.stringify(answer.body)
  if (answer.delay) await wait(answer.delay)
  if (answer.drop) {
    request.socket.destroy()
    return
  }
  response.writeHead(answer.status, { 'content-type': 'application/json; charset=utf-8' })
  response.end(text)
}

/** Opening it pays the order. */
function sendPaymentPage({ world }: Service, response: ServerResponse, url: URL) {
  let message = '支付成功'
  try {
    payByScan(world, url.searchParams.get('orderNo') ?? '')
  } catch (error) {
    message = (error as Error).message
  }
  response.writeHead(200, { 'content-type': 'text/html; charset=utf-8' })
  response.end(`<meta name="viewport" content="width=device-width"><h1>${message}</h1>`)
}

/** Pictures are drawn onto canvases, so any origin may read them. */
const openToAll = { 'access-control-allow-origin': '*' }

function sendFile(service: Service, response: ServerResponse, url: URL) {
  const file = service.world.files.get(decodeURIComponent(url.pathname.slice(1)))
  if (!file) {
    response.writeHead(404, openToAll).end()
    return
  }
  response.writeHead(200, { ...openToAll, 'content-type': file.type })
  response.end(typeof file.content === 'function' ? file.content() : file.content)
}

async function storeFile(service: Service, request: IncomingMessage, response: ServerResponse) {
  const header = { 'content-type': request.headers['content-type'] ?? '' }
  const form = await new Response(await bodyOf(request), { headers: header }).formData().catch(() => new FormData())
  const status = await takeUpload(service.world.files, form)
  await wait(service.answerTime)
  response.writeHead(status, openToAll).end()
}
