import type { BottomTabScreenProps } from '@react-navigation/bottom-tabs'
import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { AppText } from '#/design/AppText'
import { COLORS, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import type { RootParams, TabParams } from '#/navigation/params'
import { windowSize } from '#/platform/window'

import { AddBankAccount } from './AddBankAccount'
import { MyProductsScreen } from './MyProductsScreen'

const Tab = createMaterialTopTabNavigator<Pick<RootParams, 'MyProductsScreen'>>()

/**
 * The bottom tab for all that the user sells and buys. Links and other screens name the tab inside it, so that it
 * is a tab although it is the only one; its title stands as the page's.
 */
export function MySalesScreen({ route, navigation }: BottomTabScreenProps<TabParams, 'MySalesScreen'>) {
  return (
    <>
      <Tab.Navigator
        initialLayout={windowSize}
        screenOptions={{ swipeEnabled: false }}
        tabBar={() => <Title />}
      >
        <Tab.Screen name="MyProductsScreen" getComponent={() => MyProductsScreen} />
      </Tab.Navigator>
      {route.params?.showPopup && (
        <AddBankAccount onClose={() => navigation.setParams({ showPopup: false })} />
      )}
    </>
  )
}

function Title() {
  const { top } = useSafeAreaInsets()
  return (
    <View style={[styles.title, { paddingTop: Math.max(top, verticalScale(12)) }]}>
      <AppText
        testID="txtBidsAndPurchases"
        accessibilityRole="header"
        size={18}
        weight="bold"
        color={COLORS.primaryBlue}
        align="center"
      >
        {translate('myProductandBidsTitleScreen')}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  title: { paddingBottom: verticalScale(4), backgroundColor: COLORS.white },
})
