import { toggled } from '#/app/helpers/toggled'
import type { Filters, Id } from '#/data/records'

/** The selection of the advanced filter sheet, with at most one device type. */
export type DeviceChoices = Required<Omit<Filters, 'tags' | 'attributes'>>

export const NOTHING: DeviceChoices = { deviceTypes: [], brands: [], models: [], grades: [], priceRanges: [] }

/** Changing the device type clears the brands, and changing the brands clears the models. */
export const TAPS = {
  deviceTypes: (choices: DeviceChoices, id: Id): DeviceChoices => ({
    ...choices,
    deviceTypes: choices.deviceTypes[0] === id ? [] : [id],
    brands: [],
    models: [],
  }),
  brands: (choices: DeviceChoices, id: Id): DeviceChoices => ({
    ...choices,
    brands: toggled(choices.brands, id),
    models: [],
  }),
  models: (choices: DeviceChoices, id: Id): DeviceChoices => ({
    ...choices,
    models: toggled(choices.models, id),
  }),
  priceRanges: (choices: DeviceChoices, range: string): DeviceChoices => ({
    ...choices,
    priceRanges: toggled(choices.priceRanges, range),
  }),
}

/** Replaces each list that the filters contain and keeps the others. */
export function takenOver(choices: DeviceChoices, filters: Filters): DeviceChoices {
  const names = Object.keys(NOTHING) as (keyof DeviceChoices)[]
  const filled = names.filter((name) => filters[name]?.length)
  return { ...choices, ...Object.fromEntries(filled.map((name) => [name, filters[name]])) }
}

export const isAnyChosen = (choices: DeviceChoices) => Object.values(choices).some((list) => list.length > 0)
