import type { CoachProfile } from '../../../src/api/business'
import type { StoredFiles } from '../files'
import { clipSeconds } from '../videos'

const introductions = [
  '擅长减脂塑形与体能训练。相信“慢一点，才走得远”：先教会你发力，再陪你加重量。',
  '从田径队退役后开始执教，课上讲得少、做得多。每次训练都有记录，每四周和你一起看一次变化。',
  '专注体态矫正与力量基础，课前评估，课后留作业。练得对，比练得累更重要。',
]
const certificates = ['国家职业资格三级', 'CPR急救证', '运动康复师']
const photos = [
  ['goblet', 'lunge', 'row'],
  ['squat', 'press', 'rdl', 'bridge', 'swing'],
]
const classVideos = [
  { videoName: '深蹲常见错误', videoUrl: 'video-2' },
  { videoName: '', videoUrl: 'video-1' },
  { videoName: '拉伸放松一小节', videoUrl: 'video-8' },
]

type Shown = 'wecomQrCodeUrl' | 'displayPhotoUrlList' | 'jobCertificationList' | 'description' | 'classVideoList'

/** What the coach with this number shows of themselves. */
export function makeCoachProfile(files: StoredFiles, number: number): Pick<CoachProfile, Shown> {
  return {
    wecomQrCodeUrl: number % 3 ? files.cover('qr-code', number) : '',
    displayPhotoUrlList: photos[number % photos.length].map((pose) => files.action(pose)),
    // Of the second nobody keeps a picture.
    jobCertificationList: certificates
      .slice(0, 1 + (number % 3))
      .map((fileName, index) => ({ fileName, fileUrl: index === 1 ? '' : files.cover('certificate', number + index) })),
    description: `<p>${introductions[number % introductions.length]}</p>`,
    classVideoList: classVideos.slice(0, number % 4).map((video, index) => ({
      ...video,
      id: number * 10 + index,
      // The service knows the others' length and cover.
      ...(index === 0 && { duration: clipSeconds, coverUrl: files.action('squat'), coverImage: files.keyOf(files.action('squat')) }),
    })),
  }
}
