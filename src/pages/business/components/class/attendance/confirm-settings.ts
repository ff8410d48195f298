import { BookingTerminal } from '@/utils/enumerations'

/** How a member confirms on the coach's phone. */
export const ConfirmMethod = { FACE: 1, CODE: 2 } as const

const numbers = (value: unknown): unknown[] => (Array.isArray(value) ? value : [])

/** Reads the brand's setting; anything unreadable allows nothing. */
export function confirmSettings(value: unknown) {
  const { terminals, methods } = (value ?? {}) as { terminals?: unknown; methods?: unknown }
  return { isOn: numbers(terminals).includes(BookingTerminal.COACH), methods: confirmMethods(methods) }
}

export const confirmMethods = (methods: unknown) =>
  numbers(methods).filter((method): method is number => method === ConfirmMethod.FACE || method === ConfirmMethod.CODE)
