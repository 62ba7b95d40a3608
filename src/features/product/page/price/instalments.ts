import { readSetting, type Settings } from '#/app/config/settings'

/** Instalment amounts: a quarter of the price rounded to whole units, and a car's price over 60 months. */
export const quarterOf = (price: number) => Math.round(price / 4).toFixed(2)
export const carMonthOf = (price: number) => (price / 60).toFixed(2)

/** Which providers' price limits include this price. */
export const lendersFor = (price: number, settings: Settings) => ({
  tamara:
    price >= readSetting(settings, 'tamara_limit_min') && price <= readSetting(settings, 'tamara_limit_max'),
  tabby: price <= readSetting(settings, 'tabby_limit'),
})
