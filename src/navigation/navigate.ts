import { CommonActions, StackActions, createNavigationContainerRef } from '@react-navigation/native'

import type { AppParams, RootParams, RouteName } from './params'

export const navigationRef = createNavigationContainerRef<RootParams>()

/** Where the screens inside nested navigators live, from the stack's route inwards. */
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
 * Goes to a screen by its name, also to a tab. A screen that is open already comes back to the front with
 * the new parameters, or with its own when none are given. Before the navigator stands, nothing happens.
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

/** Opens a further copy of a screen, above one that may be open already. A second quick tap opens none. */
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

/** Takes screens out of the stack, wherever in it they lie. */
export function closeScreens(...names: (keyof RootParams)[]) {
  const state = navigationRef.isReady() && navigationRef.getRootState()
  if (!state) return
  const routes = state.routes.filter((route) => !names.some((name) => name === route.name))
  if (routes.length === 0 || routes.length === state.routes.length) return
  const action = CommonActions.reset({ ...state, routes, index: routes.length - 1 })
  navigationRef.dispatch({ ...action, target: state.key })
}
