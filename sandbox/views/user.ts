/*
 * Shapes a stored user into the replies about accounts, profiles and preferences. Larger replies
 * are built from smaller ones: profileReply spreads userReply and adds the bank account and the
 * seller's figures. Those figures are counted from the orders and products at each call, on top of
 * the totals in earlierSales, so they follow a changed order by themselves.
 */
import type * as Reply from '#/data/records'

import { inLanguage, pictureUrl, type Call } from '../http'
import { isLive } from '../listings'
import { isSale, stageOf } from '../orders'
import type * as R from '../records'
import type { State } from '../state'

const BADGE_FROM = 90

export const addressReply = (call: Call, user: R.User, address: R.Address): Reply.Address => ({
  _id: address.id,
  user_id: user.id,
  street: inLanguage(call, address, 'street'),
  district: inLanguage(call, address, 'district'),
  city: inLanguage(call, address, 'city'),
  postal_code: address.postalCode,
})

function currentAddress(call: Call, user: R.User): Reply.User['address'] {
  const last = user.addresses.at(-1)
  // The last address in the list is the current one; a user without any gets no address.
  if (!last) return undefined
  const { street, district, city, postal_code } = addressReply(call, user, last)
  return { address_id: last.id, address: `${street}, ${district}`, street, district, city, postal_code }
}

/**
 * One leading zero is cut from the mobile number, which goes out beside the country code: '0512'
 * becomes '512'.
 */
export const userReply = (call: Call, user: R.User): Reply.User => ({
  _id: user.id,
  user_id: user.number,
  name: inLanguage(call, user, 'name'),
  email: user.email ?? undefined,
  mobileNumber: user.mobileNumber.replace(/^0/, ''),
  countryCode: user.countryCode,
  profilePic: user.avatar ? pictureUrl(call, user.avatar) : '',
  isNewUser: user.isNew,
  address: currentAddress(call, user),
})

/** Sales that came to their end: the seller was paid. */
const completedSales = (state: State, user: R.User) =>
  user.earlierSales.completed +
  state.orders.filter((order) => order.sellerId === user.id && order.status === 'transferred').length

/**
 * An order is in sold_listings as soon as isSale accepts it, while completed_sales takes only
 * transferred ones. Earlier cancelled sales are part of the first figure but not of the second.
 */
export function sellerCounts(state: State, user: R.User): Required<Reply.SellerCounts> {
  const sales = state.orders.filter((order) => order.sellerId === user.id && isSale(order))
  return {
    sold_listings: user.earlierSales.completed + user.earlierSales.cancelled + sales.length,
    active_listings: state.products.filter((p) => p.sellerId === user.id && isLive(state, p)).length,
    completed_sales: completedSales(state, user),
    purchased_products: state.orders.filter((order) => order.buyerId === user.id && isSale(order)).length,
  }
}

export function sellerRates(state: State, user: R.User): Reply.SellerRates {
  const completed = completedSales(state, user)
  const calledOff = state.orders.filter(
    (order) => order.sellerId === user.id && isSale(order) && stageOf(order).list === 'refunded',
  ).length
  // Sales still under way are in neither rate. With 7 completed, 1 cancelled earlier and 1
  // refunded, closed is 9, so completion is 78 and cancellation 22.
  const closed = completed + user.earlierSales.cancelled + calledOff
  // The other rate is subtracted from this rounded one, so the two add up to 100. The badge goes
  // by the rounded rate too: 89.5 becomes 90 and earns it. With nothing closed, both rates are 0.
  const completion_rate = closed ? Math.round((100 * completed) / closed) : 0
  return {
    completion_rate,
    cancellation_rate: closed ? 100 - completion_rate : 0,
    reliability_badge: completion_rate >= BADGE_FROM,
  }
}

export const bankReply = (bank: R.Bank): Reply.Bank => ({
  bankName: bank.nameEn,
  bankName_ar: bank.nameAr,
  bankCode: bank.code,
  isNonSaudiBank: bank.isForeign,
})

function bankDetail(call: Call, { bankAccount }: R.User): Reply.BankDetail | undefined {
  const bank = call.state.banks.find(({ code }) => code === bankAccount?.bankCode)
  // An account whose bank code isn't among the state's banks gives no detail, just like a missing
  // account.
  if (!bankAccount || !bank) return undefined
  return {
    accountHolderName: bankAccount.holder,
    accountId: bankAccount.iban,
    bankName: inLanguage(call, bank, 'name'),
    bankBIC: bank.code,
    isNonSaudiBank: bank.isForeign,
  }
}

export const profileReply = (call: Call, user: R.User): Reply.Profile => ({
  ...userReply(call, user),
  bankDetail: bankDetail(call, user),
  isKeySeller: user.isKeySeller,
  referralCode: user.referralCode ?? undefined,
  listings: user.isNew ? undefined : sellerCounts(call.state, user),
  rates: user.isNew ? undefined : sellerRates(call.state, user),
})

export function preferencesOf(state: State, user: R.User): Reply.Preferences {
  // Until preferences are stored for the user, these defaults are built anew at each call and not
  // saved, so the two alerts follow user.notice.
  return (
    state.preferences.get(user.id) ?? {
      skip_pre_listing: false,
      skip_post_listing: false,
      is_wallet_first_visit: true,
      is_cancellation_alert: user.notice === 'cancellation',
      is_new_badge_alert: user.notice === 'badge',
    }
  )
}

export const preferencesReply = (state: State, user: R.User): Reply.UserPreferences => ({
  preferences: preferencesOf(state, user),
  activeListingsCount: sellerCounts(state, user).active_listings,
  rates: sellerRates(state, user),
  isKeySeller: user.isKeySeller,
  isMerchant: user.isMerchant,
})
