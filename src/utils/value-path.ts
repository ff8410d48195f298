const stepsOf = (path: string) => path.replace(/\[(\w+)\]/g, '.$1').split('.')

/** What a path such as "cards[0].buyTime" or "metrics.0.target" leads to; undefined where it breaks off. */
export const valueAt = (record: unknown, path: string) =>
  stepsOf(path).reduce<unknown>((value, step) => (value as Record<string, unknown> | null | undefined)?.[step], record)

export function setValueAt(record: object, path: string, value: unknown) {
  const steps = stepsOf(path)
  const last = steps.pop()!
  const holder = steps.length ? valueAt(record, steps.join('.')) : record
  ;(holder as Record<string, unknown>)[last] = value
}
