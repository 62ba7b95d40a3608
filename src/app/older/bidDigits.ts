import { type Converted, toAscii } from '../helpers/digits'

/** The digits of a typed bid, from either keyboard, where any other sign is a decimal point. */
export const toEnglishNumberInBinds = <Text extends string | null | undefined>(text: Text) =>
  (text == null ? undefined : toAscii(text).replace(/[^0-9]/g, '.')) as Converted<Text>
