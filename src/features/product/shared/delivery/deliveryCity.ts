import { beginsWith } from '#/app/helpers/cities'
import type { Product } from '#/data/records'
import { byLanguage } from '#/i18n/byLanguage'
import { asyncRead, asyncWrite } from '#/platform/storage'

/** How many business days a product takes to a city. */
export type DeliveryRule = NonNullable<Product['delivery_rules'][0]>['delivery_rule'][number]

/** The city that this device's user chose last, with the days of the product that it was chosen for. */
export type DeliveryCity = { days: number; cityAr: string; cityEn: string }

const KEY = 'DELIVERY_CITY'

export const readDeliveryCity = () => asyncRead<DeliveryCity | null>(KEY, null)

/** Says whether the device kept the city. */
export const saveDeliveryCity = (city: DeliveryCity) => asyncWrite(KEY, city)

export const cityOf = ({ to, to_ar, expected_delivery_time }: DeliveryRule): DeliveryCity => ({
  days: expected_delivery_time,
  cityAr: to_ar,
  cityEn: to,
})

export const cityName = ({ cityEn, cityAr }: DeliveryCity) => byLanguage(cityEn, cityAr)

export const findRules = (rules: DeliveryRule[], text: string) =>
  rules.filter(({ to, to_ar }) => beginsWith(text, to, to_ar))
