import type { HealthSurvey, HealthSurveyRow } from '../../src/api/training/health-survey'
import { endpoint, type Requests } from '../endpoint'
import { id, list, maybe, maybeEmpty, paging, record, text, whole } from '../fields'
import { isWithin, matches, nextId, pageOf } from '../lists'
import { memberOf, operatorName } from '../names'
import { Refusal } from '../refusal'
import { fillIn, type Survey } from '../world/training/surveys'
import type { World } from '../world/world'
import { isWanted, traineeFacts } from './trainees'

const aboutHealth = 1

function questionnaireOf(world: World, templateId: number) {
  const template = world.questionnaires.find((entry) => entry.id === templateId)
  if (!template) throw new Refusal('问卷模板不存在')
  return template
}

const showSurvey = (world: World, { createUser, ...survey }: Survey): HealthSurvey => ({
  ...survey,
  submitPersonName: operatorName(world, createUser),
})

function showRow(world: World, { id: surveyId, userId, healthLevel, createTime, updateTime }: Survey): HealthSurveyRow {
  const { memberTypes, photo: avatarUrl, ...facts } = traineeFacts(world, userId)
  return { ...facts, avatarUrl, userTagName: memberTypes.map(({ name }) => name), id: surveyId, healthLevel, createTime, updateTime }
}

const content = {
  surveyTemplateId: id,
  answers: list(record({ questionId: id, answerContent: list(text) })),
  healthLevel: maybe(whole),
  evaluationComment: maybeEmpty,
}

export const surveyRequests = {
  'GET /surveyTemplate/common/search/listByType': endpoint({ surveyType: whole }, ({ surveyType }, { world }) =>
    surveyType === aboutHealth ? world.questionnaires.map(({ id: templateId, name }) => ({ id: templateId, name })) : [],
  ),
  'GET /surveyTemplate/common/search/templateDetail': endpoint({ id }, (take, { world }) =>
    world.questionnaires.find((entry) => entry.id === take.id),
  ),

  'POST /surveyHealth/add': endpoint(
    { ...content, userId: id, submitPersonType: whole },
    ({ surveyTemplateId, answers, userId, healthLevel, evaluationComment }, { world, staff }) => {
      memberOf(world, userId)
      const template = questionnaireOf(world, surveyTemplateId)
      world.surveys.push({
        ...{ id: nextId(world.surveys), userId, surveyTemplateId, surveyTemplateName: template.name },
        ...{ snapshotData: fillIn(template, answers), healthLevel, evaluationComment },
        ...{ createUser: staff.operatorId, createTime: world.clock.time(), updateTime: world.clock.time() },
      })
    },
  ),
  'POST /surveyHealth/edit': endpoint(
    { ...content, id },
    ({ id: surveyId, surveyTemplateId, answers, healthLevel, evaluationComment }, { world }) => {
      const survey = world.surveys.find((entry) => entry.id === surveyId)
      if (!survey) throw new Refusal('健康档案不存在')
      // The questions stay as they were asked, unless others are asked now.
      const asked = survey.surveyTemplateId === surveyTemplateId ? survey.snapshotData : questionnaireOf(world, surveyTemplateId)
      Object.assign(survey, {
        ...{ surveyTemplateId, surveyTemplateName: asked.name, snapshotData: fillIn(asked, answers) },
        ...{ healthLevel, evaluationComment, updateTime: world.clock.time() },
      })
    },
  ),

  'GET /surveyHealth/search/detail': endpoint({ id }, (take, { world }) => {
    const survey = world.surveys.find((entry) => entry.id === take.id)
    return survey && showSurvey(world, survey)
  }),
  'GET /surveyHealth/search/getUserSurveyHealthCount': endpoint({ userId: id }, ({ userId }, { world }) => {
    const own = world.surveys.filter((survey) => survey.userId === userId)
    const latest = own.at(-1)
    return { totalCount: own.length, least: latest && showSurvey(world, latest) }
  }),
  'GET /surveyHealth/search/page': endpoint(
    {
      ...paging,
      userId: maybe(id),
      userTagId: maybe(id),
      coachId: maybe(id),
      storeId: maybe(id),
      createTimeStart: maybe(text),
      createTimeEnd: maybe(text),
      healthLevel: maybe(whole),
    },
    ({ userId, userTagId: typeTagId, coachId, storeId, healthLevel, createTimeStart, createTimeEnd, ...take }, { world }) => {
      const rows = world.surveys.filter(
        (survey) =>
          isWanted(world, survey.userId, { userId, typeTagId, storeId, coachIds: coachId ? [coachId] : [] }) &&
          matches(survey, { healthLevel }) &&
          isWithin(survey.createTime, createTimeStart, createTimeEnd),
      )
      const page = pageOf(rows, take)
      return { ...page, records: page.records.map((survey) => showRow(world, survey)) }
    },
  ),
} satisfies Requests
