/*
 * Joins the request tables of the class area, from classes and coaches to leaves, reservations and
 * schedules, into one table for the rest of the backend. A new table becomes part of it once it is
 * passed in below.
 */
import { joinRequests } from '../endpoint'
import { classRequests } from './classes'
import { coachCaseRequests } from './coach-cases'
import { coachProfileRequests } from './coach-profiles'
import { coachTagRequests } from './coach-tags'
import { coachVideoRequests } from './coach-videos'
import { coachRequests } from './coaches'
import { evaluationRequests } from './evaluations'
import { leaveRequests } from './leaves'
import { reservationRequests } from './reservations'
import { scheduleRequests } from './schedules'

export const classAreaRequests = joinRequests(
  classRequests,
  coachCaseRequests,
  coachProfileRequests,
  coachRequests,
  coachTagRequests,
  coachVideoRequests,
  evaluationRequests,
  leaveRequests,
  reservationRequests,
  scheduleRequests,
)
