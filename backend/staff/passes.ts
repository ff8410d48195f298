import { endpoint } from '../endpoint'
import { id, maybe, paging, text, whole } from '../fields'
import { holdsText, isWithin, matches, pageOf } from '../lists'
import { Refusal } from '../refusal'

/** Who went through the stores' gates: staff, or people from outside. */
export const passPage = ({ isExternal }: { isExternal: boolean }) =>
  endpoint(
    {
      ...paging,
      personType: whole,
      personName: maybe(text),
      storeId: maybe(id),
      inOutType: maybe(whole),
      startTime: maybe(text),
      endTime: maybe(text),
    },
    ({ personType, personName, storeId, inOutType, startTime, endTime, ...order }, { world }) => {
      const ownType = isExternal ? 2 : 1
      if (personType !== ownType) throw new Refusal(`这里的人员类型只能是 ${ownType}`)
      const rows = world.staffPasses.filter(
        (pass) =>
          matches(pass, { isExternal, storeId, inOutType }) &&
          holdsText(pass.personName, personName) &&
          isWithin(pass.createTime, startTime, endTime),
      )
      return pageOf(rows, order)
    },
  )
