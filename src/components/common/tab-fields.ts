export type TabKey = number | string
/** The names of the fields that hold a tab's key and title. */
export interface TabFieldMap {
  key: string
  value: string
}

type Fields = Record<string, unknown>

export const tabKey = (tab: object, { key }: TabFieldMap) => ((tab as Fields)[key] ?? (tab as Fields).key) as TabKey
export const tabTitle = (tab: object, { value }: TabFieldMap) =>
  String((tab as Fields)[value] ?? (tab as Fields).title ?? '')

/** Status tiles by their keys. */
export const toTabs = (names: Record<number, string>) => Object.entries(names).map(([key, name]) => ({ key: Number(key), name }))
