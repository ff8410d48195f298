import { joinRequests } from '../endpoint'
import { bodyScanRequests } from './body-scans'

export const trainingRequests = joinRequests(bodyScanRequests)
