import { joinRequests } from '../endpoint'
import { classRequests } from './classes'
import { coachRequests } from './coaches'
import { evaluationRequests } from './evaluations'
import { leaveRequests } from './leaves'
import { reservationRequests } from './reservations'
import { scheduleRequests } from './schedules'

export const classAreaRequests = joinRequests(
  classRequests,
  coachRequests,
  evaluationRequests,
  leaveRequests,
  reservationRequests,
  scheduleRequests,
)
