import qrcode from 'qrcode-generator'

/** Light modules around the code, without which scanners don't find it. */
const margin = 4

/** One character a byte, as the generator takes it. */
const utf8 = (text: string) =>
  encodeURIComponent(text).replace(/%(..)/g, (_, byte: string) => String.fromCharCode(parseInt(byte, 16)))

/** The text as a QR code: an image source at least `width` pixels wide. */
export function qrCodeImage(text: string, width: number) {
  const code = qrcode(0, 'M')
  code.addData(utf8(text))
  code.make()
  const cell = Math.ceil(width / (code.getModuleCount() + 2 * margin))
  return code.createDataURL(cell, margin * cell)
}
