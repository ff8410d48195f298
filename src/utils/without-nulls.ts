/** Null, missing and empty mean the same in the back end's records. Here null becomes missing, at any depth. */
export function withoutNulls<T>(reply: T): T {
  if (Array.isArray(reply)) reply.forEach(withoutNulls)
  else if (typeof reply === 'object' && reply !== null) {
    const record = reply as Record<string, unknown>
    for (const key of Object.keys(record)) {
      if (record[key] === null) delete record[key]
      else withoutNulls(record[key])
    }
  }
  return reply
}
