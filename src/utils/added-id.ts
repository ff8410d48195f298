import type { AddedId } from '@/api/training/fitness-plan'

/** The id of a record that was added; empty when the answer names none. */
export function addedId(answer: AddedId): string {
  if (typeof answer === 'string' || typeof answer === 'number') return String(answer)
  return String(answer?.id ?? answer?.planId ?? answer?.preparationId ?? answer?.data?.id ?? '')
}
