import { CITIESARRAY } from '#/constants/cities'

/** The city of exactly this name, in either language. */
export const searchCity = (name: string) =>
  CITIESARRAY.find(({ name_en, name_ar }) => name_en === name || name_ar === name)

export const isArabic = (text: string) => /[\u0600-\u06ff]/.test(text)

/** Whether a city's name begins with a text, in the language that it is typed in. */
export const beginsWith = (text: string, english: string, arabic: string) =>
  isArabic(text)
    ? arabic.trim().startsWith(text.trim())
    : english.toLowerCase().startsWith(text.trim().toLowerCase())
