import { endpoint, type Call, type Requests } from './endpoint'
import { maybe, paging, text } from './fields'
import { holdsText, pageOf } from './lists'
import { Refusal } from './refusal'

const messagesOf = ({ world, staff }: Call) => world.siteMessages.get(staff.id) ?? []

export const siteMessageRequests = {
  'GET /message/site/search/page': endpoint({ ...paging, searchName: maybe(text) }, ({ searchName, ...order }, call) =>
    pageOf(
      messagesOf(call).filter(({ title }) => holdsText(title, searchName)),
      order,
    ),
  ),

  'GET /message/site/search/countUnread': endpoint(
    {},
    (_, call) => messagesOf(call).filter(({ readStatus }) => readStatus === 0).length,
  ),

  'POST /message/site/edit/readSite': endpoint({ taskNo: text }, ({ taskNo }, call) => {
    const message = messagesOf(call).find((entry) => entry.taskNo === taskNo)
    if (!message) throw new Refusal('消息不存在')
    message.readStatus = 1
  }),

  'POST /message/site/edit/readAll': endpoint({}, (_, call) => {
    for (const message of messagesOf(call)) message.readStatus = 1
  }),
} satisfies Requests
