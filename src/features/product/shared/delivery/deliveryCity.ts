import { beginsWith } from '#/app/helpers/cities'
import type { Product } from '#/data/records'
import { byLanguage } from '#/i18n/byLanguage'
import { asyncRead, asyncWrite } from '#/platform/storage'

/** How many business days a product takes to a city. */
export type DeliveryRule = NonNullable<Product['delivery_rules'][0]>['delivery_rule'][number]

/** The city that this device's user chose last, with the days of the product that it was chosen for. */
type DeliveryCity = { days: number; cityAr: string; cityEn: string }

const KEY = 'DELIVERY_CITY'

export const readDeliveryCity = () => asyncRead<DeliveryCity | null>(KEY, null)

/** Says whether the device kept the city. */
export const saveDeliveryCity = ({ to, to_ar, expected_delivery_time }: DeliveryRule) =>
  asyncWrite(KEY, { days: expected_delivery_time, cityAr: to_ar, cityEn: to } satisfies DeliveryCity)

export const cityName = ({ to, to_ar }: DeliveryRule) => byLanguage(to, to_ar)

export const findRules = (rules: DeliveryRule[], text: string) =>
  rules.filter(({ to, to_ar }) => beginsWith(text, to, to_ar))
