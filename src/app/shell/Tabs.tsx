import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { useEffect, useState } from 'react'

import { FreshChatButton } from '#/app/components/FreshChatButton'
import { withBoundary } from '#/app/components/ScreenBoundary'
import { useCheckAuth } from '#/app/components/SignInGate'
import { MixpanelParams, SMART_LOCK_EVENTS } from '#/constants/events'
import { isAuthentication } from '#/data/user'
import { useBackButton } from '#/design/useBackButton'
import { MoreMenu } from '#/features/account/more/MoreMenu'
import { VelmoIENotify } from '#/features/account/waitlist/VelmoIENotify'
import { ExploreScreen } from '#/features/catalogue/explore/ExploreScreen'
import { ProductsScreen } from '#/features/catalogue/home/ProductsScreen'
import { StartSellNow } from '#/features/listing/entry/StartSellNow'
import { MySalesScreen } from '#/features/sales/tabs/MySalesScreen'
import { backToWork, isAboveWork, navigate } from '#/navigation/navigate'
import type { TabParams } from '#/navigation/params'
import { mixpanel } from '#/platform/analytics'
import { requestTrackingAuthorization } from '#/platform/attribution'
import { crash } from '#/platform/crash'
import { trackEvent } from '#/platform/engagement'
import { sessionRecording } from '#/platform/sessionRecording'
import { asyncRead } from '#/platform/storage'

import { BackToWork } from './BackToWork'
import { TabBar } from './TabBar'
import { SKIP_PRE_LISTING, useSkipPreListing, useUnreadCount } from './tabReads'

const Tab = createBottomTabNavigator<TabParams>()

const logSignIn = () => crash.log(MixpanelParams.Selected_SignedIn_SignedUp_List_Product)

/** The bottom tabs. Two of them are for signed-in users only. */
export function Tabs() {
  const checkAuth = useCheckAuth()
  const unread = useUnreadCount()
  useSkipPreListing()
  const [isCopy] = useState(isAboveWork)
  // Above something under way, back leads there from every tab.
  useBackButton(backToWork)
  useEffect(() => {
    requestTrackingAuthorization()
  }, [])

  async function openForMember(name: 'SellNow' | 'MySalesScreen') {
    if (!(await isAuthentication())) checkAuth(name, logSignIn)
    else if (name === 'SellNow' && !(await asyncRead(SKIP_PRE_LISTING, false)))
      navigate('PreListingWalkthrough')
    else navigate(name)
  }

  function press(name: keyof TabParams) {
    crash.log(LOG_LINES[name])
    if (name === 'ExploreScreen' || name === 'SellNow') mixpanel.track(LOG_LINES[name])
    return name === 'SellNow' || name === 'MySalesScreen' ? openForMember(name) : navigate(name)
  }

  function pressSellNow() {
    trackEvent('Sell Now', {})
    sessionRecording.trackEvent(SMART_LOCK_EVENTS.SELL_NOW_APP)
    return openForMember('SellNow')
  }

  return (
    <BackToWork>
      {!isCopy && <VelmoIENotify />}
      <Tab.Navigator
        screenOptions={{ headerShown: false }}
        backBehavior="firstRoute"
        screenLayout={withBoundary}
        tabBar={({ state, navigation }) => (
          <TabBar
            current={state.routes[state.index]?.name}
            hasUnread={unread > 0}
            onPress={(name) => {
              navigation.emit({
                type: 'tabPress',
                target: state.routes.find((route) => route.name === name)?.key,
                canPreventDefault: true,
              })
              return press(name)
            }}
            onPressSellNow={pressSellNow}
          />
        )}
      >
        <Tab.Screen name="ProductsScreen" getComponent={() => ProductsScreen} />
        <Tab.Screen name="ExploreScreen" getComponent={() => ExploreScreen} />
        <Tab.Screen name="SellNow" getComponent={() => StartSellNow} />
        <Tab.Screen name="MySalesScreen" getComponent={() => MySalesScreen} />
        <Tab.Screen name="MoreMenu" getComponent={() => MoreMenu} />
      </Tab.Navigator>
      <FreshChatButton />
    </BackToWork>
  )
}

const LOG_LINES = {
  ProductsScreen: MixpanelParams.Products,
  ExploreScreen: MixpanelParams.Explore,
  SellNow: MixpanelParams.SellNow,
  MySalesScreen: MixpanelParams.MySalesScreen,
  MoreMenu: MixpanelParams.MoreMenu,
}
