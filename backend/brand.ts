import { endpoint, type Requests } from './endpoint'
import { maybe, text } from './fields'
import { Refusal } from './refusal'

export const brandRequests = {
  'GET /brand/search/getByTenantId': endpoint({}, (_, { world }) => world.brandProfile),

  'GET /brand/config/getConfig': endpoint({ category: text, code: maybe(text) }, ({ category, code }, { world }) => {
    const settings = world.brandSettings[category]
    if (!settings) throw new Refusal(`没有这类品牌设置：${category}`)
    if (code && !(code in settings)) throw new Refusal(`没有这个品牌设置：${code}`)
    const wanted = Object.entries(settings).filter(([name]) => !code || name === code)
    return Object.fromEntries(wanted.map(([name, value]) => [name, { value: JSON.stringify(value) }]))
  }),
} satisfies Requests
