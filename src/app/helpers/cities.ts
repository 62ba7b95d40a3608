import { CITIESARRAY } from '#/constants/cities'

/** The city of exactly this name, in either language. */
export const searchCity = (name: string) =>
  CITIESARRAY.find(({ name_en, name_ar }) => name_en === name || name_ar === name)
