import { endpoint, type Requests } from '../endpoint'
import { id } from '../fields'
import { personOf } from '../names'
import { Refusal } from '../refusal'

export const iotRequests = {
  'POST /iot/unbindOrgPerson': endpoint({ userId: id, storeId: id }, ({ userId }, { world }) => {
    const person = personOf(world, userId)
    if (!person?.hasFace) throw new Refusal('该会员没有录入人脸')
    person.hasFace = false
  }),
} satisfies Requests
