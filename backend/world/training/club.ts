import type { Staff } from '../../../src/api/staff/staff'
import type { ClassRecords } from '../class/classes'
import type { Person } from '../member/records'
import type { BodyScanRecords } from './body-scans'
import type { LibraryRecords } from './library'

/** What the makers of training records look at. */
export interface TrainingClub extends BodyScanRecords, LibraryRecords, ClassRecords {
  today: string
  /** Who trains with a coach of their own; those with a class to come first. */
  trainees: Person[]
  persons: Map<number, Person>
  coaches: Staff[]
  coachOf: (person: Person) => Staff
}
