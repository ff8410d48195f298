import type { CoachTag } from '../../../src/api/business'
import type { Clock } from '../clock'

/** A tag of the brand's library; how many coaches carry it is counted when it is shown. */
export interface CoachTagRecord extends Omit<CoachTag, 'number'> {
  /** 1 in the back office, 2 by staff. */
  addWay: number
}

const [character, speciality, style] = [1, 2, 3]
const [yes, no] = [1, 2]
const [byOffice, byStaff] = [1, 2]

const lines: [name: string, category: number, isHot: number, addWay?: number, isWithdrawn?: boolean][] = [
  ['耐心细致', character, yes], ['严格自律', character, no], ['增肌', speciality, yes], ['减脂', speciality, yes],
  ['体态矫正', speciality, no], ['循序渐进', style, yes], ['节奏紧凑', style, no],
  ['善于鼓励', character, yes], ['守时', character, no], ['幽默风趣', character, yes], ['热情开朗', character, no, byStaff],
  ['产后恢复', speciality, yes], ['拳击格斗', speciality, no], ['青少年体能', speciality, no, byStaff], ['普拉提', speciality, yes],
  ['注重细节', style, yes], ['边练边讲', style, no, byStaff], ['军事化训练', style, no, byOffice, true],
]

export const makeCoachTags = (clock: Clock): CoachTagRecord[] =>
  lines.map(([name, category, isHot, addWay = byOffice, isWithdrawn], index) => ({
    id: 1 + index,
    name,
    category,
    isHot,
    addWay,
    status: isWithdrawn ? 2 : 1,
    createUserName: addWay === byStaff ? '秦砚' : '陆远',
    createTime: clock.now().subtract(300 - index * 12, 'day').format('YYYY-MM-DD HH:mm:ss'),
  }))
