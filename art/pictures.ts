/**
 * Every picture of the app: its file below src/static, and what it is drawn from. An icon is named as in the Phosphor set.
 * `npm run pictures` draws them all again.
 */
import { appIconPictures } from './pictures-app-icon'
import { businessPictures } from './pictures-business'
import { devicePictures } from './pictures-device'
import { memberPictures } from './pictures-member'
import { trainingPictures } from './pictures-training'
import { workbenchPictures } from './pictures-workbench'
import { act, drawing, ink, quiet, shortcut, small, type Picture } from './picture'

const tabIcons = {
  home: 'house',
  member: 'users-three',
  business: 'handshake',
  report: 'chart-bar',
  workbench: 'squares-four',
}

const tabs = Object.entries(tabIcons).flatMap(([name, icon]): [string, Picture][] => [
  [`tabbar/${name}.png`, small(icon)],
  [`tabbar/${name}-active.png`, small(`${icon}-fill`, act)],
])

export const pictures: Record<string, Picture> = {
  ...appIconPictures,
  ...businessPictures,
  ...devicePictures,
  ...memberPictures,
  ...trainingPictures,
  ...workbenchPictures,
  ...Object.fromEntries(tabs),

  'logo.png': drawing('logo', 192),
  'empty.png': drawing('empty', 720),
  'failed.png': drawing('failed', 720),

  'home/kefu.png': small('headset'),
  'home/switch-store-icon.png': small('storefront'),
  'home/switch-system-icon.png': small('arrows-left-right'),
  'home/logout-icon.png': small('sign-out'),

  'icon/icon-nav-entry.png': small('qr-code', ink),
  'icon/icon-nav-notice.png': small('megaphone-simple', ink),
  'icon/icon-nav-msg.png': small('chat-circle-text', ink),
  'icon/search-icon.png': small('magnifying-glass', quiet),
  'icon/batch-icon.png': small('list-checks'),
  'icon/filter-icon.png': small('funnel-simple'),
  'icon/filter-active-icon.png': small('funnel-simple-fill', act),
  'icon/location-icon.png': small('map-pin', quiet),
  'icon/man-icon.png': small('gender-male', '#2f7fd6'),
  'icon/woman-icon.png': small('gender-female', '#d9577a'),
  'icon/phone-icon.png': small('phone-fill', act),
  'icon/pull-down-icon.png': small('caret-down'),
  'icon/read-all-icon.png': small('checks', act),
  'icon/square-checked-icon.png': small('square', '#a3a9b5'),
  'icon/square-checked-active-icon.png': small('check-square-fill', act),
  'icon/square-half-checked-icon.png': small('minus-square-fill', act),
  'icon/product-counted.png': small('ticket-fill', '#fbe6d3'),
  'icon/product-period.png': small('barbell-fill', '#bcd9f5'),
  'icon/tips-icon.png': small('bell-simple-ringing', '#ab4b00'),
  'icon/marker.png': drawing('marker', 102),
  'icon/expression-icon1.png': small('smiley-fill', '#019b39'),
  'icon/expression-icon2.png': small('smiley-sad-fill', '#ff2e1f'),
  'icon/expression-icon3.png': small('smiley-meh-fill', '#ff7700'),

  'login/phone.png': small('device-mobile', quiet),
  'login/captcha.png': small('shield-check', quiet),
  'login/sms.png': small('chat-circle-dots', quiet),
  'login/sign.png': drawing('login-sign', 840),

  'system/bg.png': drawing('system-background', 1170),
  'system/title.png': drawing('system-title', 960),
  'system/system-1.png': drawing('system-1', 1056),
  'system/system-2.png': drawing('system-2', 1056),
  'system/system-4.png': drawing('system-4', 1056),
  'system/system-5.png': drawing('system-5', 1056),

  'training-management/member-health.png': shortcut('heartbeat'),
  'training-management/training-goal.png': shortcut('target'),
  'training-management/training-plan.png': shortcut('list-checks'),
  'training-management/training-review.png': shortcut('chart-line-up'),
  'training-management/plan-template.png': shortcut('cards'),
  'training-management/lesson-preparation.png': shortcut('chalkboard-teacher'),

  'quick-operation/add-guest.webp': shortcut('user-plus'),
  'quick-operation/buy-deposit.webp': shortcut('wallet'),
  'quick-operation/sign-contract.webp': shortcut('signature'),
  'quick-operation/buy-card.png': shortcut('identification-card'),
  'quick-operation/buy-pt-course.png': shortcut('barbell'),
  'quick-operation/give-experience-card.png': shortcut('gift'),
  'quick-operation/give-experience-course.png': shortcut('confetti'),
  'quick-operation/member-follow-record.webp': shortcut('note-pencil'),
  'quick-operation/member-test-record.webp': shortcut('heartbeat'),
  'quick-operation/member-reservation-record.webp': shortcut('calendar-plus'),
  'quick-operation/member-course-record.webp': shortcut('barbell'),
  'quick-operation/member-evaluation-record.webp': shortcut('star'),
  'quick-operation/member-up-and-down-class-record.webp': shortcut('calendar-check'),
  'quick-operation/member-leave-record.webp': shortcut('coffee'),
  'quick-operation/member-card-record.webp': shortcut('identification-card'),
  'quick-operation/card-signing-record.webp': shortcut('file-text'),
  'quick-operation/course-signing-record.webp': shortcut('clipboard-text'),
  'quick-operation/member-card-delay-record.webp': shortcut('clock-clockwise'),
  'quick-operation/deposit-receive-record.webp': shortcut('hand-coins'),
  'quick-operation/deposit-exchange-record.webp': shortcut('swap'),
  'quick-operation/deposit-refund-record.webp': shortcut('arrow-u-up-left'),
  'quick-operation/member-follow-setting.webp': shortcut('user-gear'),
  'quick-operation/member-follow-detail.webp': shortcut('user-list'),
  'quick-operation/member-follow-statistics.webp': shortcut('chart-pie-slice'),
  'quick-operation/member-entry-exit-record.webp': shortcut('door-open'),
  'quick-operation/member-donate-record.webp': shortcut('gift'),
  'quick-operation/tenant-staff-create.webp': shortcut('user-plus'),
  'quick-operation/tenant-staff-entry-records.webp': shortcut('door-open'),
  'quick-operation/coach/schedule-management.webp': shortcut('calendar-dots'),
  'quick-operation/coach/body-measure-record.webp': shortcut('heartbeat'),
  'quick-operation/coach/student-case.webp': shortcut('student'),
  'quick-operation/coach/leave-record.webp': shortcut('coffee'),
  'quick-operation/coach/tag-management.webp': shortcut('tag'),
  'quick-operation/coach/class-video.webp': shortcut('video-camera'),
  'quick-operation/coupon/record.png': shortcut('paper-plane-tilt'),
  'quick-operation/coupon/statistics.png': shortcut('chart-bar'),
  'quick-operation/group-buy/write-off-add.webp': shortcut('ticket'),

  // Where the image host has them too.
  'mainsite-fe/logo-meituan.png': drawing('voucher-yellow', 144),
  'mainsite-fe/logo-ticktok.png': drawing('voucher-dark', 144),
}
