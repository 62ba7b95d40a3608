export type FilterBarProps = object

/** The row of filters above a list of products; each opens its sheet. 75 units high. */
export function VelmoAttributesFilters(_: FilterBarProps) {
  return null
}
