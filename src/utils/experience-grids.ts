import { formatDateTime } from './date'
import { ProductCategory } from './enumerations'
import { createGridBuilder, type GridColumn } from './grid'

/** One use of a trial card or a trial course. */
interface Experience {
  experienceTime?: string
  categoryLevel2?: string
  spuName?: string
  cardName?: string
  courseName?: string
  classCoachName?: string
}

const isCourse = ({ categoryLevel2 }: Experience) => categoryLevel2 === ProductCategory.COURSE
const time: GridColumn<Experience> = {
  label: '体验时间',
  valueKey: (row) => formatDateTime(row.experienceTime),
  span: 2,
}

export const experienceGrid = createGridBuilder<Experience>([
  time,
  { label: '会员卡名称', valueKey: (row) => row.cardName || row.spuName, span: 2, show: (row) => !isCourse(row) },
  { label: '私教课名称', valueKey: (row) => row.courseName || row.spuName, span: 2, show: isCourse },
])

export const ptExperienceGrid = createGridBuilder<Experience>([
  time,
  { label: '私教课名称', valueKey: 'spuName', span: 2 },
  { label: '上课教练', valueKey: 'classCoachName', span: 2 },
])
