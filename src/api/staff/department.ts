/** A department of the head office, of a store, or of the template that all stores follow. */
export interface Department {
  /** Digits, unique over all trees. */
  id: string
  parentId?: string
  /** The root has 1. */
  level: number
  name: string
  /** Staff in it and below. */
  count: number
}

export interface DepartmentStaff {
  staffName: string
  avatar?: string
  roleNames: string[]
}
