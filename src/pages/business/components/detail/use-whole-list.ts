import { usePaging } from '@/hooks/use-paging'

const enough = 5000

/** A list that comes at once; ShortList draws its states. */
export const useWholeList = <Row>(load: () => Promise<Row[]>) => usePaging(async () => ({ rows: await load() }), enough)
