function safeParse(value: unknown): unknown {
  if (typeof value !== 'string') return value ?? undefined
  try {
    return JSON.parse(value)
  } catch {
    return value
  }
}

function safeStringify(value: unknown) {
  if (value === undefined || value === null) return undefined
  try {
    return JSON.stringify(value)
  } catch {
    return String(value)
  }
}

/** Brand settings: their values travel as JSON text. */
export const ConfigValueUtil = {
  /** Text that isn't JSON stays as it is. */
  safeParse,
  safeStringify,
  processConfigValue: <T extends { value?: unknown }>(item?: T | null) =>
    item ? { ...item, value: safeParse(item.value) } : undefined,
  prepareForSave: <T extends { value?: unknown }>(item?: T | null) =>
    item ? { ...item, value: safeStringify(item.value) } : undefined,
}
