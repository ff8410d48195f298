/** The colour of a class by its status. */
export const classStatusColors: Record<number, string | undefined> = {
  1: '#019b39',
  2: '#ff8800',
  3: '#8b5cf6',
  4: '#999999',
  5: '#cccccc',
}

export const ClassStep = { BOOKED: 1, RUNNING: 2, SIGNED_OUT: 3, DONE: 4, CANCELLED: 5 } as const
