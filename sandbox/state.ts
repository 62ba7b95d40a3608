import { readFileSync } from 'node:fs'
import { join } from 'node:path'

import type { Preferences } from '#/data/records'

import type { Codes } from './codes'
import { byId, known } from './lookup'
import { addReviews } from './moreReviews'
import type * as R from './records'

const HOUR = 3_600_000
const DAY = 24 * HOUR

/** Everything one marketplace holds. A new one starts from the demo data, so two never share a change. */
export type State = {
  now: () => number
  newId: () => string
  loadedAt: number

  countries: R.CountryInfo[]
  settings: Record<R.Country, R.Setting[]>
  remoteConfig: Record<string, boolean | string>
  categories: R.Category[]
  brands: R.Brand[]
  attributes: R.Attribute[]
  models: R.Model[]
  variants: R.Variant[]
  priceBands: R.PriceBand[]
  conditions: R.Condition[]
  questionnaires: R.Questionnaire[]
  guaranteeOptions: R.GuaranteeOption[]
  addOns: R.AddOn[]
  commissions: R.Commission[]
  cities: R.City[]
  deliveryRules: R.DeliveryRule[]
  banners: R.Banner[]
  feeds: R.Feed[]
  collections: R.Feed[]
  mostSoldModelIds: string[]
  banks: R.Bank[]
  users: R.User[]
  products: R.Product[]
  statuses: { id: string; name: string }[]
  orders: R.Order[]
  tradeIns: R.TradeIn[]
  securityFees: Map<string, R.SecurityFee>
  walletEntries: R.WalletEntry[]
  notifications: R.Notification[]
  promoCodes: R.PromoCode[]
  paymentOptions: R.PaymentOption[]
  couriers: R.Courier[]
  payments: R.Payment[]
  /** What tests want of the next payment. */
  plannedOutcome: R.PaymentOutcome | null
  /** Ids of the people who reported a product, by the product's id. */
  reports: Map<string, Set<string>>
  /** Up to when time's own changes are done. */
  elapsedTo: number

  /** The language that each user last asked in: some writes don't name one. */
  languages: Map<string, 'ar' | 'en'>
  endedSessions: Set<string>
  lastToken: number
  /** The last token of each kind that a control ended, by its owner's id. */
  endedTokens: Map<string, { access: number; refresh: number }>
  /** One-time codes by mobile number. */
  codes: Map<string, Codes>
  preferences: Map<string, Preferences>
  waitList: Set<string>
  /** Answers of sellers before their listing exists, by the id they got. */
  responses: Map<string, R.GivenAnswer[]>
  /** What each draft of a listing has become, by its seller and key. */
  drafts: Map<string, { id: string; revision: number }>
  /** Photos that people added, by their path. */
  uploads: Map<string, Blob>
  pushTokens: Map<string, string>
  pushes: R.PushMessage[]
}

const cache = new Map<string, string>()

function readDemo(name: string) {
  const text = cache.get(name) ?? readFileSync(join(__dirname, 'demo', `${name}.json`), 'utf8')
  cache.set(name, text)
  return text
}

const RELATIVE = /^(.*?)(DaysAgo|HoursAgo|InDays|SinceDays)$/i

/** The demo data tells times as distances from now: "listedDaysAgo" 5 becomes "listedAt". */
function withTimes(now: number) {
  return function revive(this: unknown, _key: string, value: unknown) {
    if (!value || typeof value !== 'object' || Array.isArray(value)) return value
    const record = value as Record<string, unknown>
    for (const [key, distance] of Object.entries(record)) {
      const match = RELATIVE.exec(key)
      if (!match) continue
      const [, stem = '', unit = ''] = match
      delete record[key]
      const name = unit === 'SinceDays' ? `${stem}Since` : stem ? `${stem}At` : 'at'
      const step = /hours/i.test(unit) ? HOUR : DAY
      const sign = unit === 'InDays' ? 1 : -1
      record[name] = distance === null ? null : now + sign * step * (distance as number)
    }
    return record
  }
}

/** The demo data names the buyer's address, of which an order keeps a copy. */
const withAddress =
  (users: R.User[]) =>
  ({ addressId, ...order }: R.Order & { addressId: string }): R.Order => {
    const { addresses } = known(users, order.buyerId)
    return { ...order, address: byId(addresses, addressId) ?? addresses.at(-1) }
  }

export function createState(clock: () => number = Date.now): State {
  const loadedAt = clock()
  const load = (name: string) => JSON.parse(readDemo(name), withTimes(loadedAt))

  const catalogue = load('catalogue')
  const people = load('people')
  addReviews(people.users, loadedAt)
  const sales = load('orders')
  const settings = load('settings')
  const wallet = load('wallet')

  // Devices remember ids, so those of an earlier start must not come again.
  const start = loadedAt.toString(16).padStart(12, '0')
  let lastId = 0
  return {
    now: clock,
    newId: () => start + (++lastId).toString(16).padStart(12, '0'),
    loadedAt,
    ...catalogue,
    ...people,
    ...load('products'),
    ...sales,
    orders: sales.orders.map(withAddress(people.users)),
    ...load('notifications'),
    ...load('promocodes'),
    countries: settings.countries,
    settings: { SA: settings.SA, AE: settings.AE },
    paymentOptions: settings.paymentOptions,
    couriers: settings.couriers,
    remoteConfig: load('remote-config'),
    walletEntries: wallet.entries,
    securityFees: new Map(
      (wallet.wallets as { userId: string; securityFee: R.SecurityFee }[]).map((w) => [
        w.userId,
        w.securityFee,
      ]),
    ),
    payments: [],
    plannedOutcome: null,
    reports: new Map(),
    elapsedTo: loadedAt,
    languages: new Map(),
    endedSessions: new Set(),
    lastToken: 0,
    endedTokens: new Map(),
    codes: new Map(),
    preferences: new Map(),
    waitList: new Set(),
    responses: new Map(),
    drafts: new Map(),
    uploads: new Map(),
    pushTokens: new Map(),
    pushes: [],
  }
}
