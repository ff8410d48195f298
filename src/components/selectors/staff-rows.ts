import type { Role, Staff } from '@/api/staff/staff'

export type StaffRow = Partial<Staff> & { name: string; role?: Role[] }

export interface StaffFilter {
  /** A missing status counts as 0. */
  filterStatus: number[]
  /** Empty: any role. */
  roleCodes: (string | number)[]
}

/** The staff that a selector offers, each with their roles. */
export function staffRows(
  staff: Staff[],
  rolesByOperator: Record<string, Role[] | undefined>,
  { filterStatus, roleCodes }: StaffFilter,
): StaffRow[] {
  const codes = roleCodes.map(String)
  return staff
    .filter(({ id, status }) => id && filterStatus.includes(status ?? 0))
    .map((person) => ({ ...person, role: rolesByOperator[String(person.operatorId)] ?? [] }))
    .filter(({ role }) => !codes.length || role.some(({ code }) => codes.includes(String(code))))
}
