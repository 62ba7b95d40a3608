/** Makes a record of what the server has sent. What is missing or null counts as the record's defaults say. */
export type Complete<T> = (sent?: unknown) => T

type Field<T> = Complete<T> | (T extends object ? never : T)

/**
 * What each field counts as when it is missing: a plain value, or the way to complete it. Those that a record may lack
 * need none, unless they are records themselves.
 */
type Defaults<T> = {
  [Key in keyof T as undefined extends T[Key] ? never : Key]: Field<T[Key]>
} & { [Key in keyof T as undefined extends T[Key] ? Key : never]?: Complete<T[Key]> }

const isRecord = (sent: unknown): sent is object =>
  typeof sent === 'object' && sent !== null && !Array.isArray(sent)

export const record =
  <T extends object>(defaults: Defaults<T>): Complete<T> =>
  (sent) => {
    const held = Object.fromEntries(
      Object.entries(isRecord(sent) ? sent : {}).filter(([, value]) => value !== null),
    )
    for (const [key, field] of Object.entries<unknown>(defaults)) {
      held[key] = typeof field === 'function' ? field(held[key]) : valueOf(held[key], field)
    }
    return held as T
  }

/** Numbers may come as text, and ids as numbers. */
function valueOf(sent: unknown, missing: unknown) {
  if (sent === undefined || sent === null) return missing
  if (typeof missing === 'boolean') return Boolean(sent)
  if (typeof sent === typeof missing) return sent
  if (typeof missing === 'string' && typeof sent === 'number') return String(sent)
  const amount = typeof sent === 'string' && sent.trim() ? Number(sent) : NaN
  return typeof missing === 'number' && !isNaN(amount) ? amount : missing
}

/** A missing list is an empty one, and an entry that is null is none. */
export const list =
  <Item>(complete: Complete<Item>): Complete<Item[]> =>
  (sent) =>
    (Array.isArray(sent) ? sent : []).filter((entry) => entry !== null).map((entry) => complete(entry))

/** A plain value that counts as `missing` where there is none. */
export const value =
  <T extends string | number | boolean>(missing: T): Complete<T> =>
  (sent) =>
    valueOf(sent, missing) as T

/** An amount that may be unknown, and isn't 0 then. */
export const amount: Complete<number | undefined> = (sent) => {
  const held = value(NaN)(sent)
  return isNaN(held) ? undefined : held
}

/** A record that may be absent as a whole. */
export const maybe =
  <T extends object>(complete: Complete<T>): Complete<T | undefined> =>
  (sent) =>
    isRecord(sent) ? complete(sent) : undefined
