import type { Staff } from '../../src/api/staff'
import type { Tools } from './world'

export interface PeopleRecords {
  staff: Staff[]
  /** Bearer token to staff id. */
  sessions: Map<string, number>
  staffOfSession: (token: string) => Staff | undefined
}

export function makePeople(_tools: Tools): PeopleRecords {
  const staff: Staff[] = []
  const sessions = new Map<string, number>()
  return {
    staff,
    sessions,
    staffOfSession: (token) => staff.find(({ id }) => id === sessions.get(token)),
  }
}
