import { numberOf, Refusal, textOf, type Call, type InBoth, type Routes } from '../http'
import { byId } from '../lookup'
import type { Address, User } from '../records'
import { addressReply, bankReply, preferencesOf, preferencesReply, profileReply } from '../views/user'

export const accountRoutes: Routes = ({ v1, v2 }) => {
  v1.get('user/profile', (call) => ({ UserData: profileReply(call, call.me()) }))
  v1.put('user/profile', (call) => void saveProfile(call))

  v2.get('user/preferences', ({ state, me }) => preferencesReply(state, me()))
  v2.put('user/preferences', ({ state, me, body }) => {
    const flags = preferencesOf(state, me())
    const given = Object.entries(body).filter(([name, value]) => name in flags && typeof value === 'boolean')
    state.preferences.set(me().id, { ...flags, ...Object.fromEntries(given) })
    return preferencesReply(state, me())
  })

  const addresses = (call: Call) =>
    call.me().addresses.map((address) => addressReply(call, call.me(), address))
  v2.get('user/:userId/address', (call) => {
    ownAccount(call)
    return addresses(call)
  })
  v2.post('user/:userId/address', (call) => {
    ownAccount(call).addresses.push({ id: call.state.newId(), ...readAddress(call) })
    return addresses(call)
  })
  v2.put('user/:userId/address/:addressId', (call) => {
    const before = ownAddress(call)
    const after = { id: before.id, ...readAddress(call, before) }
    call.me().addresses = [...call.me().addresses.filter((address) => address !== before), after]
    return addresses(call)
  })
  v2.delete('user/:userId/address/:addressId', (call) => {
    const gone = ownAddress(call)
    call.me().addresses = call.me().addresses.filter((address) => address !== gone)
    return addresses(call)
  })

  v1.get('banks', ({ state }) => ({ bankList: state.banks.map(bankReply) }))
  v1.post('user/bank-account', (call) => void (call.me().bankAccount = readBankAccount(call)))
  v1.delete('user/bank-account', ({ me }) => void (me().bankAccount = null))

  v1.post('promo/referral-code', ({ me, body }) => {
    if (!(numberOf(body.discount) > 0 || numberOf(body.percentage) > 0))
      throw new Refusal('Choose a discount first.', 'اختر قيمة الخصم أولاً.')
    const user = me()
    user.referralCode ??= `${user.nameEn.split(' ')[0]}${user.number}`.toUpperCase()
  })

  v2.post('user/signup-wait-list', ({ state, body }) => {
    const number = textOf(body.mobileNumber)
    if (!/^5\d{8}$/.test(number))
      throw new Refusal('Enter 9 digits that begin with 5.', 'أدخل 9 أرقام تبدأ بالرقم 5.')
    state.waitList.add(number)
  })

  v2.delete('user/:userId', (call) => removeAccount(call, ownAccount(call)))
}

function ownAccount({ me, param }: Call): User {
  const user = me()
  if (param('userId') !== user.id) throw new Refusal('This is another account.', 'هذا الحساب ليس لك.')
  return user
}

export function saveProfile({ me, body }: Call): User {
  const user = me()
  const name = textOf(body.name)
  const email = textOf(body.email)
  if (!name) throw new Refusal('Enter your name.', 'أدخل اسمك.')
  if (email && !/^\S+@\S+\.\S+$/.test(email))
    throw new Refusal('This e-mail address is not valid.', 'البريد الإلكتروني غير صحيح.')
  return Object.assign(user, typed('name', name, user), email && { email })
}

/**
 * What a person typed stands in both languages. Forms also send back what they were shown: a text that is already
 * known keeps its translation.
 */
function typed<Field extends string>(field: Field, text: string, known?: InBoth<Field>) {
  const [en, ar] = [`${field}En`, `${field}Ar`] as const
  const isKnown = known && (known[en] === text || known[ar] === text)
  return (isKnown ? { [en]: known[en], [ar]: known[ar] } : { [en]: text, [ar]: text }) as InBoth<Field>
}

function readAddress({ state, body }: Call, before?: Address): Omit<Address, 'id'> {
  const [street, district, cityName] = [textOf(body.street), textOf(body.district), textOf(body.city)]
  const postalCode = textOf(body.postal_code)
  if (!street || !district || !cityName)
    throw new Refusal('Enter street, district and city.', 'أدخل الشارع والحي والمدينة.')
  if (!/^\d{5}$/.test(postalCode))
    throw new Refusal('The postal code has 5 digits.', 'الرمز البريدي مكون من 5 أرقام.')
  const city = state.cities.find(({ nameEn, nameAr }) => nameEn === cityName || nameAr === cityName)
  return {
    ...typed('street', street, before),
    ...typed('district', district, before),
    cityEn: city?.nameEn ?? cityName,
    cityAr: city?.nameAr ?? cityName,
    postalCode,
  }
}

function ownAddress(call: Call): Address {
  const address = byId(ownAccount(call).addresses, call.param('addressId'))
  if (!address) throw new Refusal('This address no longer exists.', 'هذا العنوان لم يعد موجوداً.')
  return address
}

function readBankAccount({ state, body }: Call): User['bankAccount'] {
  const holder = textOf(body.accountHolderName)
  const iban = textOf(body.accountId).replaceAll(' ', '').toUpperCase()
  const bank = state.banks.find(({ code }) => code === textOf(body.bankBIC))
  if (!holder) throw new Refusal('Enter the name of the account holder.', 'أدخل اسم صاحب الحساب.')
  if (!/^(SA[0-9A-Z]{22}|AE[0-9A-Z]{21})$/.test(iban))
    throw new Refusal('This IBAN is not valid.', 'رقم الآيبان غير صحيح.')
  if (!bank) throw new Refusal('Choose a bank.', 'اختر البنك.')
  return { holder, iban, bankCode: bank.code }
}

/** The person is gone for good; the record stays without a face, since other people's orders name it. */
function removeAccount({ state }: Call, user: User) {
  for (const product of state.products) {
    if (product.sellerId === user.id && product.saleStatus !== 'Sold') product.saleStatus = 'Deleted'
    for (const bid of product.bids)
      if (bid.bidderId === user.id && bid.status === 'open') bid.status = 'deleted'
  }
  state.notifications = state.notifications.filter(({ userId }) => userId !== user.id)
  state.preferences.delete(user.id)
  Object.assign(user, {
    mobileNumber: '',
    nameEn: '',
    nameAr: '',
    email: null,
    avatar: null,
    referralCode: null,
    addresses: [],
    bankAccount: null,
    favouriteProductIds: [],
    viewedProductIds: [],
  })
}
