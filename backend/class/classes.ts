/*
 * Answers the requests that list classes, show one and take it from sign-in to confirmation. Each
 * step looks the class up by number, picks the places whose status allows that step, compares them
 * with what the phone sent, and then hands the change to the functions of world/class/classes.
 * Sign-in expects booked places and sign-out running ones. After that a signed-out place waits
 * either for the member, who confirms by code or face, or for a manager, who verifies. A failed
 * check throws a Refusal before anything is changed.
 */
import { ClassStatus } from '../../src/utils/enumerations/training'
import { endpoint, type Requests } from '../endpoint'
import { id, list, maybe, maybeEmpty, paging, record, text, whole } from '../fields'
import { personOf } from '../names'
import { Refusal } from '../refusal'
import { confirm, placesIn, signIn, signOut, verify, WaitsFor, wasTrained, type ClassRecord, type Place } from '../world/class/classes'
import type { World } from '../world/world'
import { classFilter, pageClasses, pageOfMember } from './lists'
import { classDetail } from './rows'

const signingIn = 1
const [byCode, byFace] = [2, 3]
/**
 * False as well when no person is found for the place.
 */
const hasFaceOnFile = (world: World, { userId }: Place) => !!personOf(world, userId)?.hasFace

/**
 * Refuses an unknown number, so callers can use the result without a check of their own.
 */
export function classWith(world: World, classNo: string) {
  const lesson = world.classes.find((entry) => entry.classNo === classNo)
  if (!lesson) throw new Refusal('课程不存在')
  return lesson
}

/**
 * Shared by two paths. Unlike classWith, an unknown number gives an undefined answer here, not a
 * refusal.
 */
const classOf = endpoint({ classNo: text }, ({ classNo }, { world }) => {
  const lesson = world.classes.find((entry) => entry.classNo === classNo)
  return lesson && classDetail(world, lesson)
})

/** The places that a step is for; a phone may have shown others. */
function checkPlaces(places: Place[], sent: { id: number }[], refusal: string) {
  // Nothing is in the right state for the step, so the caller's own wording tells why.
  if (!places.length) throw new Refusal(refusal)
  // Equal length plus a match for each place means both sides hold the same ids. Places 5 and 6
  // against sent 5 and 5 fail because 6 is not found; against 5, 6 and 7 they fail on length.
  if (places.length !== sent.length || !places.every((place) => sent.some((entry) => entry.id === place.id)))
    throw new Refusal('上课会员已变更，请刷新后重试')
}

/**
 * Gives the place only while it is signed out and waits for the member. A place already done is
 * tested first to get its own message; an id that isn't in the class falls through to the second
 * refusal.
 */
function placeToConfirm(lesson: ClassRecord, placeId: number) {
  const place = lesson.places.find((entry) => entry.id === placeId)
  if (place?.status === ClassStatus.DONE) throw new Refusal('该会员已确认上课，请勿重复确认')
  if (place?.status !== ClassStatus.SIGNED_OUT || place.confirmType !== WaitsFor.MEMBER) throw new Refusal('该会员现在不能确认上课')
  return place
}

export const classRequests = {
  'GET /ptBusinessClass/search/page': endpoint(
    { ...classFilter, queryType: maybe(whole), cardId: maybe(id) },
    ({ queryType: _type, cardId, ...filter }, { world }) =>
      pageClasses(world, filter, (place) => !cardId || place.cardId === cardId),
  ),

  'GET /ptBusinessClass/common/page': endpoint(
    { ...paging, userId: id, status: whole, scheduleStartTime: maybe(text), scheduleEndTime: maybe(text) },
    (filter, { world }) => pageOfMember(world, filter, wasTrained),
  ),

  'GET /ptBusinessClass/search/courseScheduleDetail': classOf,
  'GET /ptBusinessSchedule/search/detail': classOf,

  'POST /ptBusinessClass/edit': endpoint(
    {
      classNo: text,
      signInOrOut: whole,
      operatorName: text,
      userList: list(record({ id, userId: id, classNo: text, arriveStatus: whole, coachRemark: maybeEmpty })),
    },
    ({ classNo, signInOrOut, operatorName, userList }, { world }) => {
      const lesson = classWith(world, classNo)
      // Any value other than 1 is handled as a sign-out.
      const isSignIn = signInOrOut === signingIn
      const places = placesIn(lesson, isSignIn ? ClassStatus.BOOKED : ClassStatus.RUNNING)
      checkPlaces(places, userList, isSignIn ? '该课程已签到或已取消' : '该课程已签退或还没有签到')
      const arrivalOf = (place: Place) => {
        // The lookup finds an entry for each of these places because checkPlaces has just matched
        // them by id.
        const { arriveStatus, coachRemark } = userList.find((entry) => entry.id === place.id)!
        return { arriveStatus, coachRemark }
      }
      if (isSignIn) signIn(world, lesson, arrivalOf, operatorName, world.clock.time())
      else signOut(lesson, arrivalOf, operatorName, world.clock.time())
    },
  ),

  'POST /ptBusinessClass/edit/scanQrcodeConfirm': endpoint(
    { classNo: text, code: text, id, operatorName: text },
    ({ classNo, code, id: placeId, operatorName }, { world }) => {
      const lesson = classWith(world, classNo)
      const place = placeToConfirm(lesson, placeId)
      // The code arrives as text and userId is a number, hence the conversion before a strict
      // comparison.
      if (code !== String(place.userId)) throw new Refusal('出入场码与上课会员不一致')
      confirm(world, lesson, place, byCode, operatorName, world.clock.time())
      return true
    },
  ),

  'POST /ptBusinessClass/edit/photoConfirm': endpoint(
    { classNo: text, id, operatorName: text, sourceFaceContrastPictureUrl: text },
    ({ classNo, id: placeId, operatorName }, { world }) => {
      const lesson = classWith(world, classNo)
      const place = placeToConfirm(lesson, placeId)
      // Asked after the status checks, so a place that is already done is reported as such even
      // when no face is on file.
      if (!hasFaceOnFile(world, place)) throw new Refusal('该会员还没有录入人脸照片')
      confirm(world, lesson, place, byFace, operatorName, world.clock.time())
      return true
    },
  ),

  'POST /ptBusinessClass/verify': endpoint(
    {
      classNo: text,
      operatorName: text,
      classUserList: list(record({ id, userId: id, classNo: text, verifyStatus: whole, verifyExplan: text })),
    },
    ({ classNo, operatorName, classUserList }, { world }) => {
      const lesson = classWith(world, classNo)
      const waiting = placesIn(lesson, ClassStatus.SIGNED_OUT).filter(({ confirmType }) => confirmType === WaitsFor.MANAGER)
      // A manager may verify some of the waiting places and leave the rest. With 5, 6 and 7
      // waiting, sending 5 and 6 passes; sending 5 and 9 leaves one place against two entries,
      // which checkPlaces refuses.
      const places = waiting.filter((place) => classUserList.some((entry) => entry.id === place.id))
      checkPlaces(places, classUserList, '该课程已核实')
      // The list was built before the loop, so a status that changes on the way doesn't alter
      // which places are visited.
      for (const place of places) {
        const { verifyStatus, verifyExplan } = classUserList.find((entry) => entry.id === place.id)!
        verify(world, lesson, place, { verifyStatus, verifyExplan }, operatorName, world.clock.time())
      }
    },
  ),
} satisfies Requests
