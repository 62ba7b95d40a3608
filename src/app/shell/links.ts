import { getStateFromPath, type LinkingOptions } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef } from 'react'

import { useCheckAuth } from '#/app/components/SignInGate'
import { MixpanelParams } from '#/constants/events'
import { isRecent } from '#/data/paymentState'
import { refreshFor } from '#/data/queryClient'
import { onSessionRenewed } from '#/data/session'
import { isAuthentication, useUser } from '#/data/user'
import { followReturn, settlePayments } from '#/features/payment/shared/settle'
import { navigate, navigationRef, replaceScreen, resume, SIGN_IN } from '#/navigation/navigate'
import type { AppParams, ReturnRoute, RootParams, RouteName } from '#/navigation/params'
import { mixpanel } from '#/platform/analytics'
import { config } from '#/platform/config'
import { crash } from '#/platform/crash'
import { launchDynamicLink, onDynamicLink } from '#/platform/dynamicLinks'
import { onURL } from '#/platform/linking'
import { onReturnToApp } from '#/platform/returnToApp'

const PREFIXES = [`velmo://${config.WEB_DOMAIN}/`, `https://${config.WEB_DOMAIN}/`]

const SELLER_LINKS = [
  `https://${config.SELLER_LINK_DOMAIN}`,
  ...PREFIXES.map((start) => `${start}seller/sales`),
]

const PATHS: LinkingOptions<RootParams>['config'] = {
  initialRouteName: 'Home',
  screens: {
    ProductDetailsScreen: 'spp/:id',
    ProductDetailsWrapper: 'spp/:id/:link',
    MyOrdersScreen: 'MyOrdersScreen/:id',
    MyProductsScreen: 'MyProductsScreen/:id',
    MyPurchases: { path: 'MyBidsScreen/:id', alias: ['MyPurchases/:open'] },
    MultipleProductsScreen: 'mpp/:modelID',
    Payment: 'Payment',
    MyFavoritesScreen: 'favorites',
    MultipleCollectionsScreen: 'collection/:modelID/:from',
  },
}

/** The navigation state for a link, with home at the bottom; undefined when no path matches. */
function stateOfLink(url: string) {
  const prefix = PREFIXES.find((start) => url.startsWith(start))
  // Without the query, which would let a link set any route parameter.
  return prefix ? getStateFromPath(url.slice(prefix.length).replace(/[?#].*/s, ''), PATHS) : undefined
}

/** The screens that need a signed-in user, and where a sign-in on the way leads. */
const FOR_MEMBERS: Partial<Record<string, ReturnRoute>> = {
  MyOrdersScreen: 'MyOrdersScreen',
  MyProductsScreen: 'MySalesScreen',
  MyPurchases: 'MySalesScreen',
}

/** Whether a link to this screen leads elsewhere for guests than for members. */
const dependsOnUser = (name: string) => name === 'Payment' || name in FOR_MEMBERS

/** The initial navigation state: home, and above it the screen of the link that started the app. */
export function stateOfLaunch(url: string | null) {
  const state = url ? stateOfLink(url) : undefined
  return state && dependsOnUser(state.routes.at(-1)!.name) ? { routes: [{ name: 'Home' }] } : state
}

/** Opens the screens of links with one of the paths above. */
export function usePathLinks(launchURL: string | null) {
  const checkAuth = useCheckAuth()
  const userId = useUser()?._id

  const follow = useEffectEvent(async (url: string, isLaunch = false) => {
    const route = stateOfLink(url)?.routes.at(-1)
    const returnRoute = route && FOR_MEMBERS[route.name]
    if (!route || (isLaunch && !dependsOnUser(route.name))) return
    if (returnRoute && !(await isAuthentication())) checkAuth(returnRoute)
    // Without a name, the tab that was shown last would open, which may be that of the purchases.
    else if (route.name === 'MyProductsScreen')
      navigate(route.name, { ...route.params, screen: 'MySalesScreen' })
    // The link names no product. What is being paid for comes back, with a lender's open page above it.
    else if (route.name === 'Payment' && resume('Payment')) return
    else if (route.name === 'Payment' && (await isAuthentication()))
      navigate('MyPurchases', { open: 'purchases' })
    else navigate(route.name as RouteName, route.params as AppParams[RouteName])
  })

  useEffect(() => {
    if (launchURL) void follow(launchURL, true)
    return onURL((url) => follow(url))
  }, [launchURL])

  // A message tells of news, also for a list that is open already.
  useEffect(() => onURL(() => userId && refreshFor(userId)), [userId])
}

/** The product id in a URL: the letters and digits after "product/". */
function extractProductIdFromUrl(url: string) {
  try {
    return /product\/([A-Za-z0-9]+)/.exec(decodeURIComponent(url))?.[1]
  } catch {
    return undefined
  }
}

const isSignInOpen = () => navigationRef.getRootState()?.routes.some(({ name }) => SIGN_IN.includes(name))

/** Opens shared links to products, and links to a seller's sales, for which a guest signs in first. */
export function useDynamicShareLink(launchURL: string | null) {
  const isSellerAwaited = useRef(false)

  useEffect(() => {
    async function follow(url: string) {
      const id = extractProductIdFromUrl(url)
      if (id) {
        mixpanel.track(MixpanelParams.Firebase_DynamicLinks, { url })
        navigate('ProductDetailsScreen', { id })
      } else if (SELLER_LINKS.some((start) => url.startsWith(start))) {
        isSellerAwaited.current = !(await isAuthentication())
        // Any other return route would lead home once a missing e-mail has been added.
        if (isSellerAwaited.current) navigate('PhoneNumberScreen', { routeName: 'productStack' })
        else navigate('MyAllProductsScreen', { from: 'Sold' })
      }
    }

    if (launchURL) void follow(launchURL)
    return onURL(follow)
  }, [launchURL])

  useEffect(
    () =>
      navigationRef.addListener('state', async () => {
        if (!isSellerAwaited.current || isSignInOpen()) return
        const isMember = await isAuthentication()
        // The form for a missing e-mail may have opened in the meantime.
        if (!isSellerAwaited.current || isSignInOpen()) return
        isSellerAwaited.current = false
        if (!isMember) return
        replaceScreen('Welcome', 'Home')
        navigate('MyAllProductsScreen', { from: 'Sold' })
      }),
    [],
  )
}

/**
 * A payment may be left without an answer, or change while the app is in front. Who comes back to it, by the link of a
 * bank's page, by hand, by starting the app anew or by signing in again, hears how it went.
 */
export function useOpenPayments(launchURL: string | null) {
  const userId = useUser()?._id
  useEffect(() => {
    if (!userId) return
    const settleAll = () => settlePayments()
    void settleAll()
    const stops = [onReturnToApp(settleAll), onSessionRenewed(settleAll)]
    const timers = [setInterval(() => settlePayments(isRecent), 15_000), setInterval(settleAll, 60_000)]
    return () => {
      stops.forEach((stop) => stop())
      timers.forEach(clearInterval)
    }
  }, [userId])

  useEffect(() => {
    void followReturn(launchURL)
    return onURL(followReturn)
  }, [launchURL])
}

/** Reports the dynamic links that people open to analytics. */
export function useDynamicLinks() {
  useEffect(() => {
    const report = (url: string | null) => {
      if (!url) return
      mixpanel.track(MixpanelParams.Firebase_DynamicLinks, { url })
      crash.log(`${MixpanelParams.Firebase_DynamicLinks}-${url}`)
    }
    void launchDynamicLink().then(report)
    return onDynamicLink(report)
  }, [])
}
