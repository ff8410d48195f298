// #ifdef APP
/** A phone asks the page on top how large something is, though the component may stand in one below: its own page is asked instead. */
const ask = uni.createSelectorQuery as (page?: unknown) => UniNamespace.SelectorQuery
uni.createSelectorQuery = () => {
  const query = ask()
  query.in = (component) => ask(component?.$root).in(component)
  return query
}
// #endif
export {}
