type Entity = { id: string }

export const byId = <Entry extends Entity>(list: Entry[], id: string | null | undefined) =>
  list.find((entry) => entry.id === id)

/** A record that another one refers to, and that nothing ever removes. */
export function known<Entry extends Entity>(list: Entry[], id: string | null | undefined): Entry {
  const entry = byId(list, id)
  if (!entry) throw new Error(`No record ${id}`)
  return entry
}

/** The records with these ids, in their order; what is gone is left out. */
export const byIds = <Entry extends Entity>(list: Entry[], ids: string[]) =>
  ids.flatMap((id) => byId(list, id) ?? [])
