import { CommonActions, StackActions, createNavigationContainerRef } from '@react-navigation/native'

import type { AppParams, RootParams, RouteName, TabParams } from './params'
import { isListingStep, isUnderWay } from './underWay'

export const navigationRef = createNavigationContainerRef<RootParams>()

/** The parent routes of screens inside nested navigators, outermost first. */
const TAB_PATHS: Partial<Record<RouteName, string[]>> = {
  OnBoardingScreen: ['Welcome'],
  WelcomeScreen: ['Welcome'],
  ProductsScreen: ['Home'],
  ExploreScreen: ['Home'],
  SellNow: ['Home'],
  MySalesScreen: ['Home'],
  MoreMenu: ['Home'],
  MyProductsScreen: ['Home', 'MySalesScreen'],
  MyPurchases: ['Home', 'MySalesScreen', 'MyProductsScreen'],
}

type ParamsOf<Name extends RouteName> = undefined extends AppParams[Name]
  ? [params?: AppParams[Name]]
  : [params: AppParams[Name]]

type Routes = { name: string; key?: string; params?: object }[]

/** The pages of the sign-in, in their order. */
export const SIGN_IN: string[] = [
  'PhoneNumberScreen',
  'PhoneVerification',
  'UserNameScreen',
  'AccountVerified',
  'CompleteProfileScreen',
]

const isHome = ({ name }: Routes[number]) => name === 'Home'

const openRoutes = (): Routes => (navigationRef.isReady() && navigationRef.getRootState()?.routes) || []

/**
 * Navigates to a screen or tab by name. A page of a record, which has parameters, opens above the one in front, so that
 * back leads to what its user has come from. Tabs, the steps of a listing and pages without parameters are open once: it
 * returns to them, with the new parameters or with their own when none are given, and closes what lay above. What is
 * under way stays open: another copy of the screen opens above it. Only between its own pages does a user go back in it.
 * Does nothing before the navigator is mounted.
 */
export function navigate<Name extends RouteName>(name: Name, ...[params]: ParamsOf<Name>) {
  if (!navigationRef.isReady()) return
  const path: string[] = [...(TAB_PATHS[name] ?? []), name]
  const nested = path
    .slice(1)
    .reduceRight<object | undefined>(
      (within, screen) => ({ screen, params: within, pop: true, merge: within === undefined }),
      params as object | undefined,
    )
  const target = { name: path[0]!, params: nested }
  if (params && target.name !== 'Home' && !isListingStep(name)) return openRecord(name, params)
  const isTarget = (route: Routes[number]) => route.name === target.name
  const routes = openRoutes()
  const [below, above] = splitStack(isUnderWay(target, routes.length, [...routes, target]))

  if (target.name === 'Home' && below.length > 0 && !above.some(isTarget))
    return changeStack(() => [...below, target])
  const pop = target.name === 'Home' || !below.some(isTarget)
  navigationRef.dispatch(CommonActions.navigate(target.name, nested, { pop, merge: nested === undefined }))
}

/** Splits the stack above the last page that is under way or, for who is at such a page, above the last other one. */
function splitStack(isAtWork: boolean, routes = openRoutes()): [below: Routes, above: Routes] {
  const start = routes.map(isUnderWay).lastIndexOf(!isAtWork) + 1
  return [routes.slice(0, start), routes.slice(start)]
}

/** Whether something is under way below the page in front. */
export const isAboveWork = () => splitStack(false)[0].length > 0

/** Closes all that was opened above what is under way. Answers whether anything is. */
export function backToWork() {
  if (!isAboveWork()) return false
  // Not `goBack`, which the tabs would take for a step from one of them to another.
  navigationRef.dispatch(StackActions.pop(splitStack(false)[1].length))
  return true
}

/** Closes what the user is at, since it is over or given up, and goes on to a screen. */
export function finish<Name extends RouteName>(name: Name, ...params: ParamsOf<Name>) {
  const routes = openRoutes()
  const [below] = splitStack(true, routes.slice(0, -1))
  // The last page may stay, to say how it went.
  changeStack(() => [...below, ...routes.slice(-1).filter((front) => front.name === name)])
  navigate(name, ...params)
}

/** Brings what is under way on a page to the front, with all its pages. Answers whether that page is open. */
export function resume(page: keyof RootParams) {
  const routes = openRoutes()
  const at = routes.findLastIndex(({ name }) => name === page)
  if (at < 0) return false
  const [below] = splitStack(true, routes.slice(0, at))
  const end = routes.map(isUnderWay).indexOf(false, at)
  if (end > 0) changeStack(() => [...below, ...routes.slice(end), ...routes.slice(below.length, end)])
  return true
}

/** The way back of pages that belong to a tab: to the tab, or to what is under way if they were opened above it. */
export function backTo(tab: 'Home' | keyof TabParams) {
  const hasTabs = splitStack(false)[1].some(isHome)
  if (hasTabs || !backToWork()) navigate(tab)
  return true
}

/** Opens a page of a record, or brings the one in front up to date if it shows the same record. */
function openRecord(name: string, params: object) {
  const front = navigationRef.getCurrentRoute()
  const isInFront = front?.name === name && recordOf(front.params) === recordOf(params)
  navigationRef.dispatch(isInFront ? CommonActions.navigate(name, params) : StackActions.push(name, params))
}

/** What names the record among a page's parameters. The others may differ from one way to the page to another. */
function recordOf(params: object = {}) {
  const { id, bidId, orderId, productId } = params as Record<string, unknown>
  return id ?? bidId ?? orderId ?? productId ?? JSON.stringify(params)
}

export function goBack(steps = 1) {
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return
  navigationRef.dispatch(steps === 1 ? CommonActions.goBack() : StackActions.pop(steps))
}

/** Removes screens from the stack, wherever they are in it. */
export const closeScreens = (...names: (keyof RootParams)[]) =>
  closeWhere(({ name }) => names.some((closed) => closed === name))

export const closeWhere = (isClosed: (route: Routes[number]) => boolean) =>
  changeStack((routes) => routes.filter((route) => !isClosed(route)))

/** Replaces a screen of the stack, wherever it is. */
export const replaceScreen = (replaced: keyof RootParams, name: keyof RootParams) =>
  changeStack((routes) => routes.map((route) => (route.name === replaced ? { name } : route)))

function changeStack(change: (routes: Routes) => Routes) {
  const state = navigationRef.isReady() && navigationRef.getRootState()
  if (!state) return
  const routes = withoutSpareTabs(change(state.routes))
  const isSame =
    routes.length === state.routes.length && routes.every((route, at) => route === state.routes[at])
  if (routes.length === 0 || isSame) return
  const action = CommonActions.reset({ ...state, routes, index: routes.length - 1 })
  navigationRef.dispatch({ ...action, target: state.key })
}

/** A copy of the tabs lies above something under way. Once that is gone, the copy takes the place of the tabs below. */
const withoutSpareTabs = (routes: Routes) =>
  routes.filter((_, at) => {
    const next = routes.findIndex((route, index) => index > at && isHome(route))
    const own = routes.findLastIndex((route, index) => index <= at && isHome(route))
    return next < 0 || routes.slice(Math.max(own, 0), next).some(isUnderWay)
  })
