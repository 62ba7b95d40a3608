/** @jest-environment node */
import { isValidIBAN } from 'ibantools'

import { createMarketplace } from './app'
import { clientOf } from './client'

const SELLER = '0500000001'

function setUp() {
  const marketplace = createMarketplace()
  const guest = clientOf(marketplace)
  const control = (name: string, body: object) => guest.post(`root controls/${name}`, body)
  const askCode = async (mobileNumber: string, path = 'sign-in') =>
    (await guest.post(`dm authz/${path}`, { mobileNumber })).data?.checkCode as string | undefined
  const verify = (mobileNumber: string, checkCode: string | undefined | null, otp = '123456') =>
    guest.post('dm authz/otp-verify', { mobileNumber, otp, checkCode, shouldRemember: false })
  return { marketplace, guest, control, askCode, verify }
}

const withToken = (marketplace: ReturnType<typeof createMarketplace>, token: string) =>
  clientOf(marketplace, undefined, { token })

describe('one-time codes', () => {
  it('open an account once, for the number and the request that they belong to', async () => {
    const { askCode, verify } = setUp()
    const old = await askCode(SELLER)
    const code = await askCode(SELLER, 'resend-code')
    const refusal = { status: 'fail', code: 400, message: 'INVALID_OTP' }
    expect(await verify(SELLER, old)).toEqual(refusal)
    expect(await verify('0500000011', code)).toEqual(refusal)
    expect(await verify(SELLER, code, '654321')).toEqual(refusal)
    expect(await verify(SELLER, null)).toEqual(refusal)
    expect((await verify(SELLER, code)).UserData).toMatchObject({
      isNewUser: false,
      mobileNumber: '500000001',
    })
    expect(await verify(SELLER, code)).toEqual(refusal)
  })

  it('live for five minutes', async () => {
    const { askCode, verify, control } = setUp()
    const code = await askCode(SELLER)
    await control('codes', { mobileNumber: SELLER, minutes: 5 })
    expect(await verify(SELLER, code)).toMatchObject({ code: 400 })
  })

  it('are limited to three a minute, and the last one stays valid', async () => {
    const { guest, askCode, verify, control } = setUp()
    await askCode(SELLER)
    await askCode(SELLER, 'resend-code')
    const last = await askCode(SELLER)
    const tooMany = await guest.post('dm authz/resend-code', { mobileNumber: SELLER })
    expect(tooMany).toMatchObject({ status: 'fail', violations: [{ code: 429 }] })
    expect(await askCode('0500000011')).toBeDefined()
    await control('clock', { minutes: 1 })
    expect((await verify(SELLER, last)).UserData).toBeDefined()
    expect(await askCode(SELLER)).toBeDefined()
  })
})

it('registers a newcomer of the country that the app is in', async () => {
  const { marketplace, askCode, verify } = setUp()
  const number = '0512345678'
  const { UserData } = await verify(number, await askCode(number))
  expect(UserData).toMatchObject({ name: '', isNewUser: true, countryCode: '966' })
  expect(UserData.email).toBeUndefined()

  const app = withToken(marketplace, UserData.accessToken)
  expect(await app.post('v1 auth/complete-registration', { name: ' ' })).toMatchObject({ code: 400 })
  const { userData } = await app.post('v1 auth/complete-registration', {
    name: 'Huda',
    email: 'h@example.com',
  })
  expect(userData).toMatchObject({ _id: UserData._id, name: 'Huda', mobileNumber: '512345678' })
  await app.put('v1 user/profile', { name: 'Huda A' })
  const profile = await app.get('v1 user/profile')
  expect(profile.UserData).toMatchObject({ name: 'Huda A', email: 'h@example.com', isNewUser: false })
})

it('renews tokens, and ends a session for good', async () => {
  const { marketplace, askCode, verify } = setUp()
  const { UserData } = await verify(SELLER, await askCode(SELLER))
  const renewal = withToken(marketplace, UserData.refreshToken)
  const { data } = await renewal.post('dm authz/refresh', {})
  expect(await withToken(marketplace, UserData.accessToken).post('dm authz/refresh', {})).toMatchObject({
    status: 'fail',
  })

  const app = withToken(marketplace, data.accessToken)
  expect(await app.get('v1 user/profile')).toMatchObject({ code: 200 })
  await app.get('v2 Authentication/logout')
  expect(await app.get('v1 user/profile')).toMatchObject({ code: 401 })
  expect(await renewal.post('dm authz/refresh', {})).toMatchObject({ status: 'fail' })
})

it('merges preferences', async () => {
  const app = clientOf(createMarketplace(), SELLER)
  await app.put('v2 user/preferences', { is_wallet_first_visit: false, unknown: true })
  await app.put('v2 user/preferences', { skip_pre_listing: true })
  const { responseData } = await app.get('v2 user/preferences')
  expect(responseData.preferences).toEqual({
    skip_pre_listing: true,
    skip_post_listing: false,
    is_wallet_first_visit: false,
    is_cancellation_alert: false,
    is_new_badge_alert: false,
  })
})

describe('addresses', () => {
  const HOME = { street: 'Palm Street 1', district: 'Al Olaya', city: 'Jeddah', postal_code: '12345' }

  it('are kept with the current one last', async () => {
    const marketplace = createMarketplace()
    const app = clientOf(marketplace, SELLER)
    const path = `v2 user/${app.id}/address` as const
    const [first] = (await app.get(path)).responseData
    await app.post(path, HOME)
    const changed = await app.put(`${path}/${first._id}`, { ...first, postal_code: '54321' })
    expect(changed.responseData).toMatchObject([HOME, { ...first, postal_code: '54321' }])

    const { UserData } = await clientOf(marketplace, SELLER, { lang: 'ar' }).get('v1 user/profile')
    expect(UserData.address).toMatchObject({ address_id: first._id, city: 'الرياض', street: 'شارع الوادي' })
    expect((await app.delete(`${path}/${first._id}`)).responseData).toMatchObject([HOME])
  })

  it.each([
    ['an empty street', { ...HOME, street: ' ' }, 'Enter street, district and city.'],
    ['a short postal code', { ...HOME, postal_code: '123' }, 'The postal code has 5 digits.'],
  ])('refuse %s and keep what was there', async (_, address, message) => {
    const app = clientOf(createMarketplace(), SELLER)
    const path = `v2 user/${app.id}/address` as const
    const before = (await app.get(path)).responseData
    expect(await app.put(`${path}/${before[0]._id}`, address)).toEqual({ status: 'fail', code: 400, message })
    expect((await app.get(path)).responseData).toEqual(before)
  })

  it('stay in an order as they were when it was made', async () => {
    const marketplace = createMarketplace()
    const order = marketplace.state.orders[0]!
    const buyer = marketplace.state.users.find(({ id }) => id === order.buyerId)!
    const app = clientOf(marketplace, buyer.mobileNumber)
    const readAddress = async () => (await app.get(`v1 order/detail/${order.id}`)).OrderData.buyer_address
    const before = await readAddress()
    expect(before.city).toBeTruthy()
    for (const { id } of buyer.addresses) await app.put(`v2 user/${app.id}/address/${id}`, HOME)
    expect(await readAddress()).toEqual(before)
  })

  it('belong to one person', async () => {
    const marketplace = createMarketplace()
    const stranger = clientOf(marketplace, '0500000011')
    const { id } = clientOf(marketplace, SELLER)
    expect(await stranger.get(`v2 user/${id}/address`)).toMatchObject({ status: 'fail' })
    expect(await clientOf(marketplace).get(`v2 user/${id}/address`)).toMatchObject({ code: 401 })
  })
})

it('replaces and removes the bank account', async () => {
  const app = clientOf(createMarketplace(), SELLER)
  const account = {
    accountHolderName: 'S',
    accountId: `AE${'1'.repeat(21)}`,
    bankName: '',
    bankBIC: 'SAHLAEAD',
  }
  expect(await app.post('v1 user/bank-account', { ...account, accountId: 'SA1' })).toMatchObject({
    code: 400,
  })
  await app.post('v1 user/bank-account', account)
  expect((await app.get('v1 user/profile')).UserData.bankDetail).toEqual({
    ...account,
    bankName: 'Sahel Bank Emirates',
    isNonSaudiBank: true,
  })
  await app.delete('v1 user/bank-account')
  expect((await app.get('v1 user/profile')).UserData).not.toHaveProperty('bankDetail')
})

it('gives its people bank accounts that an app accepts', () => {
  const ibans = createMarketplace().state.users.flatMap(({ bankAccount }) => bankAccount?.iban ?? [])
  expect(ibans.length).toBeGreaterThan(20)
  expect(ibans.filter((iban) => !isValidIBAN(iban))).toEqual([])
})

it('deletes an account with its listings, and leaves the orders of others readable', async () => {
  const { marketplace, askCode, verify } = setUp()
  const app = clientOf(marketplace, SELLER)
  const buyer = clientOf(marketplace, '0500000011')
  const bought = marketplace.state.orders.find((o) => o.sellerId === app.id && o.buyerId === buyer.id)
  const listing = marketplace.state.products.find(
    (p) => p.sellerId === app.id && p.saleStatus === 'Available',
  )
  expect(await buyer.delete(`v2 user/${app.id}`)).toMatchObject({ status: 'fail' })

  expect(await app.delete(`v2 user/${app.id}`)).toMatchObject({ code: 200 })
  expect(await app.get('v1 user/profile')).toMatchObject({ code: 401 })
  const { responseData } = await buyer.get(`v2 product/${listing?.id}/preview`)
  expect(responseData.result.sell_status).toBe('Deleted')
  expect(await buyer.get(`v1 order/detail/${bought?.id}`)).toMatchObject({ code: 200 })
  const again = await verify(SELLER, await askCode(SELLER))
  expect(again.UserData).toMatchObject({ isNewUser: true, name: '' })
})
