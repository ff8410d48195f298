import { joinRequests } from '../endpoint'
import { bodyScanRequests } from './body-scans'
import { goalRequests } from './goals'
import { fitnessLibraryRequests } from './library'
import { surveyRequests } from './surveys'

export const trainingRequests = joinRequests(bodyScanRequests, fitnessLibraryRequests, goalRequests, surveyRequests)
