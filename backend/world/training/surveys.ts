import type { HealthSurvey, SurveyAnswer, SurveyTemplate } from '../../../src/api/training/health-survey'
import { addDays } from '../clock'
import type { Random } from '../random'
import type { TrainingClub } from './club'

export type Survey = Omit<HealthSurvey, 'submitPersonName'> & { snapshotData: SurveyTemplate; updateTime: string; createUser: number }

export interface SurveyRecords {
  questionnaires: Required<SurveyTemplate>[]
  surveys: Survey[]
}

/** The questionnaire with what was answered. An answer to a question that isn't in it is dropped. */
export function fillIn<Template extends SurveyTemplate>(template: Template, answers: SurveyAnswer[]): Template {
  const given = new Map(answers.map(({ questionId, answerContent }) => [questionId, answerContent]))
  const models = template.models.map((section) => ({
    ...section,
    questions: section.questions.map((question) => ({ ...question, answerContent: given.get(question.id) ?? [] })),
  }))
  return { ...template, models }
}

const [oneOf, someOf] = [1, 2]

/** What people write, by a word of the question. */
const writtenAnswers: Record<string, string[]> = {
  药物: ['无', '降压药，每天早上一片', '无'],
  睡: ['6个半小时', '7小时', '不到6小时'],
  不舒服: ['跳跃和深蹲到底时右膝外侧会酸，平地走路没有感觉。', '没有', '久坐后腰有点紧。'],
  多少周: ['14周', '22周', '30周'],
  恢复: ['核心力量，抱孩子时腰会酸。', '体重', '睡眠和精神'],
  血压: ['128/82', '135/88', '118/76'],
}
const otherAnswers = ['没有', '周末可以多练一次。', '喜欢安静一点的时段。']

function answersTo({ models }: SurveyTemplate, random: Random): SurveyAnswer[] {
  return models
    .flatMap(({ questions }) => questions)
    .filter(() => random.chance(0.85))
    .map(({ id, questionType, content, optionContent = [] }) => {
      if (questionType === oneOf) return { questionId: id, answerContent: [random.pick(optionContent)] }
      if (questionType === someOf) {
        const chosen = optionContent.filter((text, index) => (index === 0 || random.chance(0.3)) && text !== '以上都没有')
        return { questionId: id, answerContent: chosen }
      }
      const [, words = otherAnswers] = Object.entries(writtenAnswers).find(([word]) => content.includes(word)) ?? []
      return { questionId: id, answerContent: [random.pick(words)] }
    })
}

const comments = [
  '右膝有旧伤，前四周避开跳跃与深蹲到底，先练臀部和核心；其余指标正常，可以开始每周三次的中等强度训练。',
  '身体状况良好，可以按计划循序渐进。',
  '血压偏高，训练前后各量一次；避免憋气用力的动作。',
  '',
]
const levels = [1, 1, 2, 2, 3, 4, undefined]

/** Most who train with a coach were asked about their health, some twice. */
export function makeSurveys({ today, trainees, coachOf }: TrainingClub, random: Random, questionnaires: SurveyRecords['questionnaires']) {
  const surveys: Omit<Survey, 'id'>[] = trainees.flatMap((person) =>
    Array.from({ length: random.pick([0, 1, 1, 1, 2]) }, () => {
      const template = random.pick([questionnaires[0], questionnaires[0], ...questionnaires])
      const time = `${addDays(today, -random.whole(1, 90))} ${random.whole(10, 20)}:30:00`
      const healthLevel = random.pick(levels)
      return {
        userId: person.userId,
        surveyTemplateId: template.id,
        surveyTemplateName: template.name,
        snapshotData: fillIn(template, answersTo(template, random)),
        healthLevel,
        evaluationComment: healthLevel ? random.pick(comments) : '',
        createUser: coachOf(person).operatorId,
        createTime: time,
        updateTime: time,
      }
    }),
  )
  return surveys.sort((a, b) => a.createTime.localeCompare(b.createTime)).map((survey, index) => ({ id: index + 1, ...survey }))
}
