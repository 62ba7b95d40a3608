import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs'
import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'

import { withBoundary } from '#/app/components/ScreenBoundary'
import { MixpanelParams } from '#/constants/events'
import { COLORS } from '#/design/tokens'
import { MyPurchases } from '#/features/orders/shared/MyPurchases'
import { translate } from '#/i18n/translate'
import type { SellerTabParams } from '#/navigation/params'
import { mixpanel } from '#/platform/analytics'
import { crash } from '#/platform/crash'
import { sessionRecording } from '#/platform/sessionRecording'
import { windowSize } from '#/platform/window'

import { SegmentedBar } from './SegmentedBar'
import { MySales } from '../MySales'

const Tab = createMaterialTopTabNavigator<SellerTabParams>()

/** What the user sells, and what the user has bought or bid on. */
export function MyProductsScreen() {
  // People see their money here.
  useFocusEffect(
    useCallback(() => {
      sessionRecording.stop()
      return () => sessionRecording.stop()
    }, []),
  )
  return (
    <Tab.Navigator
      initialRouteName="MySalesScreen"
      // Back leads to where both were opened from.
      backBehavior="none"
      initialLayout={windowSize}
      tabBar={(props) => <SegmentedBar {...props} />}
      screenLayout={withBoundary}
      style={{ backgroundColor: COLORS.white }}
    >
      <Tab.Screen
        name="MySalesScreen"
        getComponent={() => MySales}
        options={{ title: translate('mySales'), tabBarButtonTestID: 'tabMySales' }}
        listeners={{ tabPress: () => track(MixpanelParams.MySales) }}
      />
      <Tab.Screen
        name="MyPurchases"
        getComponent={() => MyPurchases}
        options={{ title: translate('mybidsAndPurchases'), tabBarButtonTestID: 'tabMyBidsAndPurchases' }}
        listeners={{ tabPress: () => track(MixpanelParams.MyPurchases) }}
      />
    </Tab.Navigator>
  )
}

function track(event: string) {
  mixpanel.track(event)
  crash.log(event)
}
