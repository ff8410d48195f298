import type { HealthSurvey } from '@/api/training/health-survey'
import { HealthLevel } from './enumerations'

/** How each level is shown: its colour, and the ground where it is chosen. */
const looks: Record<number, { color: string; background: string } | undefined> = {
  1: { color: '#019b39', background: '#effbf3' },
  2: { color: '#016fde', background: '#e6f3ff' },
  3: { color: '#ff7700', background: '#fff7ed' },
  4: { color: '#ff2e1f', background: '#fff1f0' },
}

export const healthLevelOptions = HealthLevel.options.map((option) => ({ ...option, ...looks[option.value as number] }))

/** The chip of a survey's result; without a level the given word, neutral. */
export function healthLevelLook(level: number | undefined, unknown: string) {
  const text = HealthLevel.get(level)
  return text ? { text, ...looks[level!] } : { text: unknown, dot: false }
}

/** The questionnaire that a survey was filled in by. */
export const questionnaireName = ({ surveyTemplateName, snapshotData }: Partial<HealthSurvey>) =>
  surveyTemplateName || snapshotData?.name || ''
