import { expect, test } from 'vitest'
import type { HealthSurvey } from '@/api/training/health-survey'
import { phone } from '@/test/uni-stub'
import { answersToSend, questionsOf, storedAnswers, useQuestionnaire } from './questionnaire'

const question = (id: number, questionType: number, answerContent?: string[]) => ({ id, questionType, content: '', answerContent })
const stored: HealthSurvey = {
  ...{ id: 1, userId: 5, createTime: '' },
  surveyTemplateId: 1,
  surveyTemplateName: '入会筛查',
  snapshotData: {
    name: '',
    models: [
      { id: 1, name: '', questions: [question(11, 2, ['跑步', '游泳']), question(12, 3, ['七小时', '八小时'])] },
      { id: 2, name: '', questions: [question(13, 1), question(14, 4, [])] },
    ],
  },
}
const questions = questionsOf(stored.snapshotData)

test('an untouched survey sends the answers that it has, and only those', () => {
  const answers = storedAnswers(stored)
  expect(answersToSend(questions, answers)).toEqual([
    { questionId: 11, answerContent: ['跑步', '游泳'] },
    { questionId: 12, answerContent: ['七小时', '八小时'] },
  ])
  expect(answersToSend(questions, { ...answers, 11: [], 12: [''], 99: ['否'] })).toEqual([])
})

test('a survey that was kept without its questions can get them', async () => {
  const bare = { ...stored, snapshotData: undefined }
  const values = { answers: storedAnswers(bare) }
  const questionnaire = useQuestionnaire(values, bare)
  expect([questionnaire.state, questionnaire.template?.name, questionsOf(questionnaire.template)]).toEqual(['ready', '入会筛查', []])
  questionnaire.choose('1')
  await answer(1, { name: '入会筛查', models: stored.snapshotData!.models })
  expect(questionsOf(questionnaire.template)).toHaveLength(4)
})

function answer(id: number, template: object | null) {
  const { sent } = phone()
  const [request] = sent.splice(sent.findIndex(({ url }) => url.endsWith(`id=${id}`)), 1)
  request.answer({ statusCode: 200, data: { code: template ? 0 : 1, msg: '服务繁忙', data: template } })
  return new Promise((resolve) => setTimeout(resolve))
}

test('other questions take the answers away only when they have come, and only those chosen last', async () => {
  const values = { answers: storedAnswers(stored) }
  const questionnaire = useQuestionnaire(values, stored)
  questionnaire.choose('2')
  await answer(2, null)
  expect(questionnaire.state).toBe('failed')
  questionnaire.choose('1')
  expect([questionnaire.state, questionnaire.template?.name, values.answers[11]]).toEqual(['ready', '入会筛查', ['跑步', '游泳']])

  questionnaire.choose('2')
  questionnaire.choose('3')
  await answer(3, { name: '产后' })
  await answer(2, { name: '旧的' })
  expect([questionnaire.state, questionnaire.template?.name, values.answers]).toEqual(['ready', '产后', {}])

  // Who waits long chooses it once more.
  for (let time = 0; time < 3; time++) questionnaire.choose('2')
  await answer(2, { name: '入会' })
  values.answers = { 21: ['否'] }
  await answer(2, { name: '入会' })
  await answer(2, null)
  expect([questionnaire.state, values.answers]).toEqual(['ready', { 21: ['否'] }])
})
