import qrcode from 'qrcode-generator'

qrcode.stringToBytes = qrcode.stringToBytesFuncs['UTF-8']

/** Light modules around the code, without which scanners don't find it. */
const margin = 4

/** The text as a QR code: an image source at least `width` pixels wide. */
export function qrCodeImage(text: string, width: number) {
  const code = qrcode(0, 'M')
  code.addData(text)
  code.make()
  const cell = Math.ceil(width / (code.getModuleCount() + 2 * margin))
  return code.createDataURL(cell, margin * cell)
}
