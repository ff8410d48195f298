import type { StudentCase } from '../../../src/api/business'
import { addDays } from '../clock'
import { isLead, type Person } from '../member/records'
import type { Tools } from '../tools'

/** A member's story; who they are is read from the person. */
export interface StudentCaseRecord extends Omit<StudentCase, 'userName' | 'phone'> {
  userId: number
}

export interface StudentCaseRecords {
  studentCases: StudentCaseRecord[]
}

const [isPrivate, isOpen] = [1, 2]
const hasLeft = 1025

const lines: [caseName: string, icon: string, photos: string[], coaches: number[], privacy: number, story: string][] = [
  ['产后六个月，重新跑完五公里', 'person-simple-run', ['lunge', 'bridge', 'jack'], [1015], isPrivate, '从呼吸和盆底激活开始，第八周第一次慢跑，第二十四周跑完五公里。'],
  ['三个月减掉十二公斤', 'trend-down', ['squat', 'rdl'], [1014, 1013], isOpen, '每周三练，晚餐减主食。体脂从31%降到24%，肌肉一点没少。'],
  ['告别久坐腰痛', 'person-simple-tai-chi', [], [1014, hasLeft], isOpen, '先练髋，再练臀，最后才是硬拉。'],
  ['第一次引体向上', 'barbell', ['row'], [1015], isOpen, ''],
]

/** What coaches of the first store have achieved with their members. */
export function makeStudentCases({ clock, files }: Tools, members: Person[]): StudentCaseRecords {
  const trained = members.filter((person) => person.storeId === 101 && !isLead(person))
  const studentCases = lines.map(([caseName, icon, photos, coachIdList, privacyProtection, story], index): StudentCaseRecord => {
    const images = photos.map((pose) => files.action(pose))
    const cover = photos.length ? files.cover(icon, index) : ''
    return {
      caseNo: `AL${260301 + index}`,
      caseName,
      userId: trained[index * 3].userId,
      privacyProtection,
      coverUrl: cover && files.keyOf(cover),
      coverUrlFull: cover,
      imageUrlList: images.map((url) => files.keyOf(url)),
      imageUrlListFull: images,
      description: story && `<p>${story}</p>`,
      coachIdList,
      createUserName: '林若溪',
      createTime: `${addDays(clock.day(), -9 * (index + 1))} 15:20:00`,
    }
  })
  return { studentCases }
}
