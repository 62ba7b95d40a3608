import { asyncRead, asyncWrite } from '#/platform/storage'

import type { Id } from './records'
import { readUser } from './storedUser'

/** A list on the device that outlives the screen, the app and the session. Each user sees their own records of it. */
export function keptRecords<Kept extends { ownerId: Id }>(key: string) {
  let last: Promise<unknown> = Promise.resolve()
  return {
    /** One after the other, so that no change is lost to another one. */
    change(edit: (records: Kept[]) => Kept[]) {
      const changed = last.then(async () => asyncWrite(key, edit(await asyncRead<Kept[]>(key, []))))
      last = changed.catch(() => {})
      return changed
    },
    async read(): Promise<Kept[]> {
      await last
      const [user, records] = await Promise.all([readUser(), asyncRead<Kept[]>(key, [])])
      return records.filter(({ ownerId }) => ownerId === user?._id)
    },
  }
}
