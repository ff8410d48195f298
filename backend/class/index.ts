import { joinRequests } from '../endpoint'
import { classRequests } from './classes'
import { coachRequests } from './coaches'
import { evaluationRequests } from './evaluations'
import { reservationRequests } from './reservations'

export const classAreaRequests = joinRequests(classRequests, coachRequests, evaluationRequests, reservationRequests)
