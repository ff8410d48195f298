import { endpoint, type Requests } from '../endpoint'
import { id, text } from '../fields'
import { memberOf } from '../names'
import { Refusal } from '../refusal'

export const iotRequests = {
  // Lets the member enter a face in the member's own app.
  'POST /iot/authorizeUserFace': endpoint({ userId: id }, ({ userId }, { world }) => void memberOf(world, userId)),

  'POST /iot/createOrgPerson': endpoint({ userId: id, storeId: id, verifyFace: text }, ({ userId, verifyFace }, { world }) => {
    if (!world.files.urlOf(verifyFace)) throw new Refusal('没有人脸照片')
    memberOf(world, userId).hasFace = true
  }),

  'POST /iot/unbindOrgPerson': endpoint({ userId: id, storeId: id }, ({ userId }, { world }) => {
    const person = memberOf(world, userId)
    if (!person.hasFace) throw new Refusal('该会员没有录入人脸')
    person.hasFace = false
  }),
} satisfies Requests
