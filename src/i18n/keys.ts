import type { ar } from './ar'
import type { en } from './en'

type Arabic = typeof ar
type English = typeof en

/** Texts that exist in one language only, since only its layout shows them. */
type OneSided =
  | 'perMonth'
  | 'installment'
  | 'popupCancellationRate.title2'
  | 'popupDisplayBadge.title2'
  | 'popupDisplayBadge.description4'

type Paths<Table> = {
  [Name in keyof Table & string]: Table[Name] extends string ? Name : `${Name}.${Paths<Table[Name]>}`
}[keyof Table & string]

type ValuePaths<Table> = {
  [Name in keyof Table & string]: Table[Name] extends string
    ? Table[Name] extends `${string}{{${string}`
      ? Name
      : never
    : `${Name}.${ValuePaths<Table[Name]>}`
}[keyof Table & string]

type TextAt<Table, Path> = Path extends keyof Table
  ? Table[Path]
  : Path extends `${infer Name}.${infer Rest}`
    ? Name extends keyof Table
      ? TextAt<Table[Name], Rest>
      : never
    : never

type Placeholders<Text> = Text extends `${string}{{${infer Name}}}${infer Rest}`
  ? Name | Placeholders<Rest>
  : never

/** The path of a text that both languages have. */
export type TranslationKey = (Paths<Arabic> & Paths<English>) | OneSided

/** The path of a text with placeholders in at least one language. */
type ValueKey = ValuePaths<Arabic> | ValuePaths<English>

/** The path of a text without placeholders: the type of a key that a component is given. */
export type PlainKey = Exclude<TranslationKey, ValueKey>

export type Value = string | number | null | undefined

/** The further arguments of `translate`: a value for every placeholder of either language. */
export type Values<Key> = Key extends ValueKey
  ? [values: Record<Placeholders<TextAt<Arabic, Key> | TextAt<English, Key>>, Value>]
  : []
