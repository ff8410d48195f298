export type LogLevel = 'log' | 'warn' | 'error'

/** Fields that open a session, an account or the file storage: their values stay out of every log line. */
const secretFields =
  /^(token|authorization|verifyCode|captchaCode|accessToken|access_token|openid|(oss)?accessKey.*|securityToken|(oss)?signature|policy|x-?oss.*)$/i

/** The same inside a text: bearer tokens, SMS codes, and the query of an address, which may sign it. */
const secretTexts: [pattern: RegExp, shown: string][] = [
  [/(Bearer )[\w.~+/=-]+/gi, '$1***'],
  [/(验证码\D{0,8})\d{4,8}/g, '$1***'],
  [/(https?:\/\/[^\s"'?]+\?)[^\s"']+/gi, '$1***'],
]

const hideInText = (text: string) =>
  secretTexts.reduce((result, [pattern, shown]) => result.replace(pattern, shown), text)

function hide(key: string, value: unknown) {
  if (secretFields.test(key) && value) return '***'
  if (value instanceof Error) return hideInText(value.message)
  return typeof value === 'string' ? hideInText(value) : value
}

/** A copy of a value for the log, without its secrets. */
export function redact(detail: unknown): unknown {
  if (detail === undefined) return detail
  try {
    return JSON.parse(JSON.stringify(detail, hide))
  } catch {
    return hideInText(String(detail))
  }
}

/** One line of the log: where it happened, what happened, and maybe the value it is about. */
export function log(level: LogLevel, place: string, text: string, detail?: unknown) {
  console[level](`[${place}] ${hideInText(text)}`, ...(detail === undefined ? [] : [redact(detail)]))
}
