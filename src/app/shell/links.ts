import { findFocusedRoute, getStateFromPath, type LinkingOptions } from '@react-navigation/native'
import { useEffect, useRef } from 'react'

import { MixpanelParams } from '#/constants/events'
import { isAuthentication, useUser } from '#/data/user'
import { navigate } from '#/navigation/navigate'
import type { AppParams, RootParams, RouteName } from '#/navigation/params'
import { mixpanel } from '#/platform/analytics'
import { config } from '#/platform/config'
import { crash } from '#/platform/crash'
import { launchDynamicLink, onDynamicLink } from '#/platform/dynamicLinks'
import { onURL } from '#/platform/linking'

const PREFIXES = [`velmo://${config.WEB_DOMAIN}/`, `https://${config.WEB_DOMAIN}/`]

const SELLER_LINKS = [`https://${config.SELLER_LINK_DOMAIN}`, `https://${config.WEB_DOMAIN}/seller/sales`]

const PATHS: LinkingOptions<RootParams>['config'] = {
  initialRouteName: 'Home',
  screens: {
    ProductDetailsScreen: 'spp/:id',
    ProductDetailsWrapper: 'spp/:id/:link',
    MyOrdersScreen: 'MyOrdersScreen/:id',
    Home: {
      screens: {
        MySalesScreen: {
          screens: {
            MyProductsScreen: {
              path: 'MyProductsScreen/:id',
              screens: { MyPurchases: { path: 'MyBidsScreen/:id', exact: true } },
            },
          },
        },
      },
    },
    MultipleProductsScreen: 'mpp/:modelID',
    Payment: 'Payment',
    MyFavoritesScreen: 'favorites',
    MultipleCollectionsScreen: 'collection/:modelID/:from',
  },
}

/** The open routes that a link stands for, home beneath them; undefined when it is none of the paths above. */
export function stateOfLink(url: string) {
  const prefix = PREFIXES.find((start) => url.startsWith(start))
  return prefix ? getStateFromPath(url.slice(prefix.length), PATHS) : undefined
}

/** Opens the screens that links name by their path while the app runs. */
export function usePathLinks() {
  useEffect(
    () =>
      onURL((url) => {
        const state = stateOfLink(url)
        const route = state && findFocusedRoute(state)
        if (route) navigate(route.name as RouteName, route.params as AppParams[RouteName])
      }),
    [],
  )
}

/** The id of the product that a link to the shop names, wherever it stands in the link. */
function extractProductIdFromUrl(url: string) {
  try {
    return /product\/([A-Za-z0-9]+)/.exec(decodeURIComponent(url))?.[1]
  } catch {
    return undefined
  }
}

/** Follows shared links to products, and those that lead sellers to what they sold. */
export function useDynamicShareLink(launchURL: string | null) {
  const userId = useUser()?._id
  const isSellerAwaited = useRef(false)

  useEffect(() => {
    async function follow(url: string) {
      const id = extractProductIdFromUrl(url)
      if (id) {
        mixpanel.track(MixpanelParams.Firebase_DynamicLinks, { url })
        navigate('ProductDetailsScreen', { id })
      } else if (SELLER_LINKS.some((start) => url.startsWith(start))) {
        isSellerAwaited.current = !(await isAuthentication())
        if (isSellerAwaited.current) navigate('PhoneNumberScreen')
        else navigate('MyAllProductsScreen', { from: 'Sold' })
      }
    }

    if (launchURL) void follow(launchURL)
    return onURL(follow)
  }, [launchURL])

  useEffect(() => {
    if (!userId || !isSellerAwaited.current) return
    isSellerAwaited.current = false
    navigate('MyAllProductsScreen', { from: 'Sold' })
  }, [userId])
}

/** Tells analytics by which campaign links people come. */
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
