import { createElement, useEffect } from 'react'

const FEATURE = '#/features/payment'
export const LENDERS = ['TabbyPayment', 'TamaraPayment', 'TamamPayment']
const MODULES = ['#/app/shell/links', '#/data/profile', '#/data/session', '#/navigation/navigate']
MODULES.push('./stage', `${FEATURE}/screen/usePayment`, `${FEATURE}/shared/settle`)
MODULES.push(`${FEATURE}/screen/BankPageNotice`)
MODULES.push(...LENDERS.map((name) => `${FEATURE}/instalments/${name}`))
const RESULTS = ['OrderStatusScreen', 'BidStatusScreen', 'SellerPaymentStatus']

export const loadModules = () => Object.assign({}, ...MODULES.map((path) => require(path)))

const DATE = { expiryMonth: '09', expiryYear: '31' }
const CARD = { brand: 'MADA', cardNumber: '5888450000000001', holderName: 'Dana', cvv: '123', ...DATE }
const NATIONAL_ID = '1012345678'

/** A route of "Payment" also has the `method` and the `payable` that its user has chosen. */
type Route = { key: string; name: string; params?: any }
type PayButton = { isBusy: boolean; press: () => Promise<unknown> }

/**
 * The app as far as it takes payments, perhaps started by a link. Of the screens only the lenders' are real: the others are
 * empty, and the payment's has a button to pay, and the warning of a bank's page that may be open.
 */
export function openPaymentApp(launchURL: string | null = null) {
  const modules = loadModules()
  const buttons = new Map<string, PayButton>()

  function Home() {
    modules.useOpenPayments(launchURL)
    return null
  }
  function Payment({ route: { key, params } }: { route: Route }) {
    const { method, payable, product, actionType } = params
    const pay = modules.usePayment({ params, ...payable }, method, CARD, NATIONAL_ID)
    const subject = actionType === 'sell' ? 'fee' : product._id
    const isChecking = modules.useIsChecking(subject)
    const isBusy = isChecking || pay.isPaying
    useEffect(() => void buttons.set(key, { isBusy, press: pay.onPayNowPressHandler }))
    return createElement(modules.BankPageNotice, { subject, isPaying: pay.isPaying })
  }
  const lenders = LENDERS.map((name) => [name, modules[name]])
  modules.openStage(['Home', Home], ['Payment', Payment], ...lenders, ...RESULTS, 'PhoneNumberScreen')
  const front = (): Route => modules.navigationRef.getCurrentRoute()
  return { ...modules, front, payButton: () => buttons.get(front().key) }
}
