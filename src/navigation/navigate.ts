import { CommonActions, StackActions, createNavigationContainerRef } from '@react-navigation/native'

import type { AppParams, RootParams, RouteName } from './params'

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

/**
 * Navigates to a screen or tab by name. If the screen is open already, it returns to it with the new parameters,
 * or with its own when none are given. Does nothing before the navigator is mounted.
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
  navigationRef.dispatch(CommonActions.navigate(path[0]!, nested, { pop: true, merge: nested === undefined }))
}

/** Opens another copy of a screen, unless the one in front is the same with the same parameters. */
export function push<Name extends keyof RootParams>(name: Name, ...[params]: ParamsOf<Name>) {
  if (!navigationRef.isReady()) return
  const front = navigationRef.getCurrentRoute()
  if (front?.name === name && JSON.stringify(front.params) === JSON.stringify(params)) return
  navigationRef.dispatch(StackActions.push(name, params as object | undefined))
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

/**
 * Leads on from the last step of a road, and closes the road. What a link has opened above it meanwhile stays in front.
 * Without that step the new screen simply opens.
 */
export function leadOn(step: RouteName, name: RouteName) {
  const routes = (navigationRef.isReady() && navigationRef.getRootState()?.routes) || []
  const at = routes.findLastIndex((route) => route.name === step)
  if (at < 0) return navigate(name)
  changeStack((all) => [
    ...all.slice(0, at).filter((route) => route.name === 'Home'),
    step === name ? all[at]! : { name },
    ...all.slice(at + 1),
  ])
}

type Routes = { name: string; key?: string; params?: object }[]

function changeStack(change: (routes: Routes) => Routes) {
  const state = navigationRef.isReady() && navigationRef.getRootState()
  if (!state) return
  const routes = change(state.routes)
  const isSame =
    routes.length === state.routes.length && routes.every((route, at) => route === state.routes[at])
  if (routes.length === 0 || isSame) return
  const action = CommonActions.reset({ ...state, routes, index: routes.length - 1 })
  navigationRef.dispatch({ ...action, target: state.key })
}
