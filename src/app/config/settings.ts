import type { Id, Setting } from '#/data/records'
import { useParam } from '#/data/store'
import { config } from '#/platform/config'
import { crash } from '#/platform/crash'

export type Settings = readonly Setting[] | null | undefined
type Value = Setting['value'] | undefined

/** The server's value for a name; null while there are no settings yet. */
export const getSettingsValue = (settings: Settings, name: string) =>
  settings ? settings.find((setting) => setting.name === name)?.value : null

const truthy = (value: Value) => Boolean(value)
const strict = (value: Value) => value === true

function number<Absent extends number | undefined = undefined>(absent?: Absent) {
  return (value: Value) => (value === undefined ? (absent as Absent) : Number(value))
}

function text<Absent extends string | undefined = undefined>(absent?: Absent) {
  return (value: Value) => (value === undefined ? (absent as Absent) : String(value))
}

function json<T>(absent: T) {
  return (value: Value) => (value === undefined ? absent : ((parse(String(value)) ?? absent) as T))
}

/** JSON text of a list. Anything else is an empty one. */
const list =
  <T>() =>
  (value: Value) => {
    const items = json<unknown>(undefined)(value)
    return Array.isArray(items) ? (items as T[]) : []
  }

const parsed = new Map<string, unknown>()

/** Each text is parsed once, so that its readers keep getting the same record. */
function parse(source: string) {
  if (!parsed.has(source)) {
    try {
      parsed.set(source, JSON.parse(source))
    } catch (error) {
      crash.recordError(error)
      parsed.set(source, undefined)
    }
  }
  return parsed.get(source)
}

/**
 * How each setting is read, and what holds where the server leaves it out. `truthy` takes even the text "false"
 * for on; `strict` wants the boolean.
 */
const READINGS = {
  region: json<{ region?: string; currency?: string } | undefined>(undefined),

  vat_percentage: number(),
  buyer_commission_percentage: number(),
  shipping_charge_percentage: number(),
  business_seller_commission_percentage: number(100),
  bidding_amount: number(),
  start_bid_percentage: number(0),
  show_product_listing_price: truthy,
  product_round_up_prices: truthy,
  Show_payouts_only_to_sellers: truthy,
  price_range: json<string[] | undefined>(undefined),

  show_great_deal_badge: truthy,
  Warranty_banner_in_SPP: truthy,
  display_spp_widget: list<Id>(),
  enable_reservation: truthy,
  categories_with_reservation: list<{ categoryId: Id; amount: number }>(),

  tabby_limit: number(3000),
  tamara_limit_min: number(0),
  tamara_limit_max: number(0),
  tamam_enabled: truthy,
  tamam_limit_min: number(),
  tamam_limit_max: number(),

  wallet_switcher: strict,
  Key_Sellers_payment: truthy,
  repeat_unfulfillment_sf: strict,
  apply_listing_fees: strict,
  listing_fees: number(),
  delay_listing_time: number(0),
  Bank_Details_in_Listing: truthy,
  riyadh_specific_pickup_only: truthy,

  cloudimage_image_optimization_mobile: truthy,
  'Enable iOS chat bot': truthy,
  ALGOLIA_PRODUCTS_INDEX: text(config.FALLBACK_INDEX),
  ALGOLIA_SUGGEST_INDEX: text(),
}

export type SettingName = keyof typeof READINGS
type Reading<Name extends SettingName> = ReturnType<(typeof READINGS)[Name]>

export const readSetting = <Name extends SettingName>(settings: Settings, name: Name) =>
  READINGS[name](getSettingsValue(settings, name) ?? undefined) as Reading<Name>

/** A server setting in the form that its readers need. */
export const useSetting = <Name extends SettingName>(name: Name) => readSetting(useParam('settings'), name)
