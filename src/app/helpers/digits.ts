/** Keyboards for Arabic type ٠-٩, those for Persian and Urdu ۰-۹. The last four bits are the digit's value. */
export const toAscii = (text: string) =>
  text.replace(/[٠-٩۰-۹]/g, (digit) => String(digit.charCodeAt(0) & 0xf))

export type Converted<Text> = Text extends string ? string : undefined

/** The digits of a typed text, from either keyboard. Everything else goes, a decimal point too. */
export const toEnglishNumber = <Text extends string | null | undefined>(text: Text) =>
  (text == null ? undefined : toAscii(text).replace(/[^0-9]/g, '')) as Converted<Text>
