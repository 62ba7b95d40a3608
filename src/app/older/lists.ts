/** The items by the value of one field. Items without it are left out. */
export function groupByKey<Item extends object>(
  list: readonly Item[],
  key: keyof Item,
): Record<string, Item[]>
export function groupByKey<Item extends object>(
  list: readonly Item[] | null | undefined,
  key: keyof Item,
): Record<string, Item[]> | undefined
export function groupByKey<Item extends object>(list: readonly Item[] | null | undefined, key: keyof Item) {
  if (!list) return undefined
  const groups = new Map<string, Item[]>()
  for (const item of list) {
    if (item[key] == null) continue
    const name = String(item[key])
    groups.set(name, [...(groups.get(name) ?? []), item])
  }
  return Object.fromEntries(groups)
}
