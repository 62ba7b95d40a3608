import { readText, writeText } from '#/platform/storage'

import type { Id } from './records'
import { readUser } from './storedUser'

/** A list on the device that outlives the screen, the app and the session. Each user sees their own records of it. */
export function keptRecords<Kept extends { id: Id }>(key: string) {
  type Owned = Kept & { ownerId: Id }
  let last: Promise<unknown> = Promise.resolve()

  /** Rejects when the device can't read it: what is taken for an empty list would be written over the real one. */
  const load = async (): Promise<Owned[]> => JSON.parse((await readText(key)) || '[]')

  /** One after the other, so that no change is lost to another one. */
  function change(edit: (records: Owned[]) => Owned[]) {
    const changed = last.then(async () => writeText(key, JSON.stringify(edit(await load()))))
    last = changed.catch(() => {})
    return changed
  }
  const without = (records: Owned[], id: Id) => records.filter((record) => record.id !== id)

  return {
    change,
    /** To be waited for before what it is about is sent: a phone may end the app at any time. Rejects when it isn't kept. */
    async keep(record: Kept) {
      const ownerId = (await readUser())?._id
      if (!ownerId) throw new Error('Nobody is signed in.')
      await change((records) => [...without(records, record.id), { ...record, ownerId }])
    },
    end: (id: Id) => change((records) => without(records, id)),
    async read(): Promise<Kept[]> {
      await last
      const [user, records] = await Promise.all([readUser(), load()])
      return records.filter(({ ownerId }) => ownerId === user?._id)
    },
  }
}
