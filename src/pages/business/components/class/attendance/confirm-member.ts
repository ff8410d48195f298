import { businessApi, type ClassConfirmation, type CourseSchedule } from '@/api/business'
import { choosePictures } from '@/platform/pictures'
import { scanCode } from '@/platform/scanner'
import { uploadFile } from '@/utils/file-uploader'
import type { ApiResponse } from '@/utils/request'
import { ConfirmMethod } from './confirm-settings'

/** A way in which a member confirms a class on the coach's phone. */
export interface ConfirmWay {
  method: number
  name: string
  icon: string
  /** Undefined when somebody backed out, or was told what is missing. */
  ask: (lesson: CourseSchedule | undefined, operatorName: string) => Promise<ApiResponse<ClassConfirmation> | undefined>
  done: string
}

const say = (title: string): undefined => void uni.showToast({ title, icon: 'none' })

/** The member at hand, as both requests name them. */
function placeOf(lesson: CourseSchedule | undefined) {
  const id = lesson?.scheduleClassUserResDTO?.id
  return lesson?.classNo && id ? { classNo: lesson.classNo, id } : say('数据异常')
}

const byCode: ConfirmWay['ask'] = async (lesson, operatorName) => {
  const code = await scanCode({ onlyFromCamera: true, scanType: ['qrCode'] }).catch((error) => {
    throw { code: -1, msg: error?.errMsg || '扫码失败' }
  })
  if (code === undefined) return
  const place = placeOf(lesson)
  return place && businessApi.confirmCourse({ ...place, code, operatorName })
}

const byFace: ConfirmWay['ask'] = async (lesson, operatorName) => {
  const [path] = await choosePictures({ sourceType: ['camera'] }).catch((error): string[] => {
    say(error?.errMsg || '拍照失败')
    return []
  })
  const place = path ? placeOf(lesson) : undefined
  if (!place) return
  const { url } = (await uploadFile({ path })).data
  return url ? businessApi.confirmCourseByPhoto({ ...place, operatorName, sourceFaceContrastPictureUrl: url }) : say('上传失败')
}

export const confirmWays: ConfirmWay[] = [
  { method: ConfirmMethod.CODE, name: '扫码确认', icon: 'qrcode', ask: byCode, done: '移动端扫码确认' },
  { method: ConfirmMethod.FACE, name: '会员人脸确认', icon: 'face', ask: byFace, done: '移动端人脸确认' },
]
