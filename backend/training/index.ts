import { joinRequests } from '../endpoint'
import { bodyScanRequests } from './body-scans'
import { collegeRequests } from './college'
import { goalRequests } from './goals'
import { fitnessLibraryRequests } from './library'
import { planTemplateRequests } from './plan-templates'
import { planRequests } from './plans'
import { preparationRequests } from './preparations'
import { reviewRequests } from './reviews'
import { surveyRequests } from './surveys'

export const trainingRequests = joinRequests(
  bodyScanRequests,
  collegeRequests,
  fitnessLibraryRequests,
  goalRequests,
  planRequests,
  planTemplateRequests,
  preparationRequests,
  reviewRequests,
  surveyRequests,
)
