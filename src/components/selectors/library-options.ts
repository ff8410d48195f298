/** A category or a tag of a library. */
export interface LibraryOption {
  label: string
  value: number | string
}

export interface LibraryQuery {
  keyword?: string
  categoryId?: LibraryOption['value']
  tagId?: LibraryOption['value']
}

/** Stands for every category and every tag. */
export const allFilterValue = '__all__'
export const everything: LibraryOption = { label: '全部', value: allFilterValue }

/** What is to be asked for. */
export const filterOf = (value: LibraryOption['value']) => (value === allFilterValue ? undefined : value)

/** What the items themselves name, each once. */
export function optionsIn<Item>(items: readonly Item[], read?: (item: Item) => LibraryOption[] | undefined) {
  const named = items.flatMap((item) => read?.(item) ?? [])
  return [everything, ...new Map(named.map((option) => [String(option.value), option])).values()]
}

/** Whether what was chosen is among the options that an item names; one that names none fits always. */
export const isNamed = (chosen: LibraryOption['value'], options?: LibraryOption[]) =>
  chosen === allFilterValue || !options || options.some(({ value }) => String(value) === String(chosen))
