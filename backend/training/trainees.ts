import { personOf, staffName } from '../names'
import { ageOn } from '../world/clock'
import { TypeTag, type Person } from '../world/member/members'
import type { World } from '../world/world'

/** What a list of training records is searched by: all of it stands with the member. */
export interface TraineeFilter {
  userId?: number
  storeId?: number
  coachIds?: number[]
  typeTagId?: number
  gender?: number
}

/** Whether a record's member is among those that are wanted. */
export const isWanted = (world: World, userId: number, { storeId, coachIds, typeTagId, gender, ...wanted }: TraineeFilter) => {
  const person = personOf(world, userId)
  return (
    !!person &&
    (!wanted.userId || userId === wanted.userId) &&
    (!storeId || person.storeId === storeId) &&
    (!coachIds?.length || coachIds.includes(person.coachId)) &&
    (!typeTagId || person.typeTagIds.includes(typeTagId)) &&
    (!gender || person.gender === gender)
  )
}

const typesOf = (world: World, { typeTagIds }: Person) =>
  world.userTags.filter(({ id }) => typeTagIds.includes(id) && Object.values<number>(TypeTag).includes(id)).map(({ name }) => ({ name }))

/** What each row says of the member. */
export function traineeFacts(world: World, userId: number) {
  const person = personOf(world, userId)!
  const { name, gender, phone, photo, birthday, coachId } = person
  return {
    name,
    gender,
    phone,
    photo,
    age: birthday ? ageOn(world.clock.day(), birthday) : undefined,
    memberTypes: typesOf(world, person),
    coachName: staffName(world, coachId),
  }
}
