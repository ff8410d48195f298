import { businessApi } from '@/api/business'
import { toOptions } from '@/components/common/filter-drawer/filter-column'

/** The tags of cards, to filter by. */
export const cardTagOptions = async () => toOptions((await businessApi.commonGetProductCardTagList()).data ?? [])
