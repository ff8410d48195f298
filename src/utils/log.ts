export type LogLevel = 'log' | 'warn' | 'error'

/** Fields that open a session, an account or the file storage: their values stay out of every log line. */
const secretFields =
  /^(token|authorization|verifyCode|accessToken|openid|access_token|accessKey.*|securityToken|policy|x-?oss.*|captchaCode)$/i

const hide = (key: string, value: unknown) =>
  secretFields.test(key) && value ? '***' : value instanceof Error ? value.message : value

/** A copy of a value for the log, without its secrets. */
export function redact(detail: unknown): unknown {
  if (detail === null || typeof detail !== 'object') return detail
  try {
    return JSON.parse(JSON.stringify(detail instanceof Error ? { message: detail.message } : detail, hide))
  } catch {
    return String(detail)
  }
}

/** One line of the log: where it happened, what happened, and maybe the value it is about. */
export function log(level: LogLevel, place: string, text: string, detail?: unknown) {
  console[level](`[${place}] ${text}`, ...(detail === undefined ? [] : [redact(detail)]))
}
