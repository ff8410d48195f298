import { expect, test } from 'vitest'
import { phone } from '@/test/uni-stub'
import { businessApi } from '.'

const refusal = { statusCode: 200, data: { code: 1, msg: '该时段已约满', data: null } }
const place = { id: 1, userId: 2, classNo: 'C1' }
const operator = { classNo: 'C1', operatorName: '罗一舟' }

/** Their screens tell what went wrong, so a toast of the request client would say it twice. */
test.each([
  ['cancelling a class', () => businessApi.cancelCourseReservation({ ...operator, remark: '出差', scopeType: 0, userIdList: [2] })],
  ['signing in', () => businessApi.signCourse({ ...operator, signInOrOut: 1, userList: [{ ...place, arriveStatus: 2, coachRemark: '' }] })],
  ['verifying', () => businessApi.verifyCourse({ ...operator, classUserList: [{ ...place, verifyStatus: 2, verifyExplan: '' }] })],
  ['confirming by code', () => businessApi.confirmCourse({ ...operator, id: 1, code: '2' })],
  ['confirming by photo', () => businessApi.confirmCourseByPhoto({ ...operator, id: 1, sourceFaceContrastPictureUrl: '' })],
])('%s fails without a toast', async (_, send) => {
  const reply = send()
  phone().sent[0].answer(refusal)
  await expect(reply).rejects.toMatchObject({ msg: '该时段已约满' })
  expect(phone().showToast).not.toHaveBeenCalled()
})
