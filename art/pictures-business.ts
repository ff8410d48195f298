import { act, banner, care, each, label, numeral, ok, quiet, rest, shortcut, small, wait, type Picture } from './picture'

const orderKinds = {
  'buy-card': 'identification-card',
  'renew-card': 'clock-clockwise',
  'upgrade-card': 'arrow-fat-lines-up',
  'transfer-card': 'swap',
  'cancel-card': 'arrow-u-up-left',
  'buy-pt-course': 'barbell',
  'renew-pt-course': 'repeat',
  'upgrade-pt-course': 'trend-up',
  'transfer-pt-course': 'user-switch',
  'cancel-pt-course': 'receipt-x',
  'buy-deposit': 'wallet',
}

export const businessPictures: Record<string, Picture> = {
  ...each(orderKinds, (name) => `business/order/${name}.png`, shortcut),
  'icon/success-icon.png': { icon: 'check-circle-fill', color: ok, size: 240 },
  'icon/warning-icon.png': { icon: 'warning-circle-fill', color: wait, size: 240 },
  'icon/error-icon.png': { icon: 'x-circle-fill', color: care, size: 240 },
  'icon/pay-offline.png': banner('#e6f3ff', '#cfe9ff', 351, 160),
  'icon/step-one-icon.png': numeral(1, rest, '#eff1f6'),
  'icon/step-one-active-icon.png': numeral(1),
  'icon/step-two-icon.png': numeral(2, rest, '#eff1f6'),
  'icon/step-two-active-icon.png': numeral(2),

  'reservation/calendar-schedule-fill.png': small('calendar-dots-fill', act),
  'reservation/folder-history-fill.png': small('clock-counter-clockwise-fill', act),
  'reservation/card-bg.png': banner('#e6f3ff', '#f3f8ff', 351, 120),
  'reservation/arrived.png': small('check-circle-fill', ok),
  'reservation/not-arrived.png': small('clock-fill', rest),
  'reservation/pc-sign.png': small('desktop', label),
  'reservation/phone-sign.png': small('device-mobile', label),
  'reservation/qrcode.png': shortcut('qr-code', quiet),
  'reservation/qrcode-active.png': shortcut('qr-code', act),
  'reservation/face.png': shortcut('scan-smiley', quiet),
  'reservation/face-active.png': shortcut('scan-smiley', act),
}
