import { reactive } from 'vue'
import { healthSurveyApi, type HealthSurvey, type SurveyQuestion, type SurveyTemplate } from '@/api/training/health-survey'
import { questionnaireName } from '@/utils/health-level'
import { log } from '@/utils/log'
import { sendQuietly } from '@/utils/request'
import { isSameId } from '@/utils/same-id'

export const questionTypes = { single: 1, several: 2, longText: 4 }

/** By question; as they are sent, also the one text that was typed. */
export type Answers = Record<string, string[]>

export const questionsOf = (template?: SurveyTemplate) => (template?.models ?? []).flatMap(({ questions }) => questions ?? [])

export function storedAnswers({ snapshotData }: HealthSurvey): Answers {
  const answered = questionsOf(snapshotData).filter(({ id, answerContent }) => id && answerContent?.length)
  return Object.fromEntries(answered.map(({ id, answerContent }) => [id, [...answerContent!]]))
}

/** Only questions that have an answer. */
export const answersToSend = (questions: SurveyQuestion[], answers: Answers) =>
  questions.flatMap(({ id }) => {
    const answerContent = (answers[id] ?? []).filter(Boolean)
    return id && answerContent.length ? [{ questionId: id, answerContent }] : []
  })

export interface Questionnaire {
  /** The one that was chosen last; its questions stand here unless they are on their way. */
  template?: SurveyTemplate
  state: 'none' | 'loading' | 'ready' | 'failed'
  /** Shows another questionnaire, or tries again after a failure. */
  choose: (templateId: string) => Promise<void>
}

/**
 * The questions that are asked. What was answered before stays until the new questions have come:
 * who took the wrong questionnaire, or got none, goes back without a loss.
 */
export function useQuestionnaire(values: { answers: Answers }, stored?: HealthSurvey) {
  /** Empty when a survey was kept without its questions: they can be asked for. */
  let shownId = String((stored?.snapshotData && stored.surveyTemplateId) ?? '')
  let wantedId = shownId
  const questionnaire = reactive({
    template: stored && { models: [], ...stored.snapshotData, name: questionnaireName(stored) },
    state: stored ? 'ready' : 'none',
    choose,
  }) as Questionnaire

  async function choose(templateId: string) {
    wantedId = templateId
    questionnaire.state = isSameId(templateId, shownId) ? 'ready' : 'loading'
    if (isSameId(templateId, shownId)) return
    /** Whoever waits long chooses it again: the second answer finds it filled in. */
    const isAwaited = () => isSameId(templateId, wantedId) && !isSameId(templateId, shownId)
    try {
      const { data } = await sendQuietly(() => healthSurveyApi.templateDetail({ id: templateId }))
      if (!isAwaited()) return
      shownId = templateId
      values.answers = {}
      Object.assign(questionnaire, { template: data ?? undefined, state: 'ready' })
    } catch (failure) {
      log('error', 'questionnaire', '获取问卷失败:', failure) // the request has said why
      if (isAwaited()) questionnaire.state = 'failed'
    }
  }

  return questionnaire
}
