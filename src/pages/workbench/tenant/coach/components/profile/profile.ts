import type { CoachProfile, CoachProfileForm, CoachTag } from '@/api/class/coaches'
import { parseOptionalNumber } from '@/utils/display-text'
import { CoachTagCategory, Gender } from '@/utils/enumerations'
import { urlToObjectKey } from '@/utils/stored-file'
import { readCourses } from '../../courses'

export interface Certificate {
  name: string
  /** Empty: nobody keeps a picture of it. */
  imageUrl: string
}

function fromJson(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}

/** Addresses come as a list, as its JSON text, or side by side with commas, which an address may have in its own query. */
export function readTexts(value: unknown): string[] {
  if (Array.isArray(value)) return value.map((entry) => String(entry ?? '')).filter(Boolean)
  if (typeof value !== 'string') return []
  const parsed = fromJson(value)
  if (Array.isArray(parsed) || typeof parsed === 'string') return readTexts([parsed].flat())
  const parts = value.split(value.includes('?') ? /,\s*(?=https?:)/ : ',')
  return parts.map((part) => part.trim()).filter(Boolean)
}

/** A list, a single one, or the JSON text of either. Older ones have other names for their fields. */
export function readCertificates(value: unknown): Certificate[] {
  const source = typeof value === 'string' ? fromJson(value) : value
  return [source].flat().flatMap((entry) => {
    if (!entry || typeof entry !== 'object') return []
    const { fileName, name, honorsName, fileUrl, imageUrl, url, honorsUrl } = entry as Record<string, string | undefined>
    const certificate = {
      name: fileName || name || honorsName || '',
      imageUrl: readTexts(fileUrl || imageUrl || url || honorsUrl)[0] ?? '',
    }
    return certificate.name || certificate.imageUrl ? [certificate] : []
  })
}

const namesOf = (records: { name?: string }[]) =>
  records
    .map(({ name }) => name)
    .filter(Boolean)
    .join('，')

/** What the form begins with. What it doesn't know how to show it keeps: a profile that nobody changed is saved as it was. */
export const readProfile = (coach: CoachProfile) => ({
  name: coach.name || coach.nameEncrypted || '--',
  genderName: Gender.get(coach.sex) ?? '--',
  phone: coach.phone || coach.phoneEncrypted || '--',
  wecomQrCodeUrl: coach.wecomQrCodeUrl ?? '',
  displayPhotoUrlList: readTexts(coach.displayPhotoUrlList ?? coach.displayPhotoUrls),
  tagList: (coach.tagList ?? []).filter(({ id }) => id),
  experienceYear: parseOptionalNumber(coach.experienceYear),
  classCount: parseOptionalNumber(coach.classCount),
  certificationList: readCertificates(coach.jobCertificationList ?? coach.jobCertification),
  description: coach.description ?? '',
  courseList: readCourses(coach.courseList),
  storeList: (coach.storeList ?? []).filter(({ id }) => id).map(({ id, name }) => ({ id, name })),
  displaySort: parseOptionalNumber(coach.sort),

  /** By category: what the form's lines say, and miss when it is empty. */
  get tagNames() {
    const nameTags = (id: unknown) => namesOf(this.tagList.filter(({ category }) => category === id))
    return Object.fromEntries(CoachTagCategory.list.map(({ id }) => [id, nameTags(id)]))
  },
  get courseNames() {
    return namesOf(this.courseList)
  },
  get storeNames() {
    return namesOf(this.storeList)
  },
})

export type ProfileValues = ReturnType<typeof readProfile>

/** The tags of one category are chosen together; the others stay. */
export const replaceTags = (tags: CoachTag[], category: number, chosen: CoachTag[]) => [
  ...tags.filter((tag) => tag.category !== category),
  ...chosen,
]

export const profileBody = ({ id, staffId }: CoachProfile, values: ProfileValues): CoachProfileForm => ({
  id: String(id ?? ''),
  staffId: String(staffId),
  wecomQrCodeUrl: urlToObjectKey(values.wecomQrCodeUrl),
  displayPhotoUrlList: values.displayPhotoUrlList.map((url) => urlToObjectKey(url)),
  experienceYear: Number(values.experienceYear),
  jobCertificationList: values.certificationList.map(({ name, imageUrl }) => ({ fileName: name, fileUrl: urlToObjectKey(imageUrl) })),
  description: values.description,
  sort: Number(values.displaySort),
  classCount: Number(values.classCount),
  storeIds: values.storeList.map((store) => String(store.id)),
  courseIds: values.courseList.map((course) => course.id),
  tagDtos: values.tagList.map((tag) => ({ staffId: String(staffId), category: tag.category, tagId: String(tag.id) })),
})
