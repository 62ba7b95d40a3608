import { BottomTabBarHeightCallbackContext } from '@react-navigation/bottom-tabs'
import { use, useEffect } from 'react'
import { type ImageRequireSource, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import type { TabParams } from '#/navigation/params'
import { isRTL } from '#/platform/direction'

type TabName = keyof TabParams
type Tab = { name: TabName; label: string; id: string; icon?: ImageRequireSource; size?: number }

type Props = {
  current?: string
  hasUnread: boolean
  onPress: (name: TabName) => unknown
  /** The raised button above its tab. */
  onPressSellNow: () => unknown
}

/** Hidden on the sell tab, which has its own navigation. */
export function TabBar({ current, hasUnread, onPress, onPressSellNow }: Props) {
  const { bottom } = useSafeAreaInsets()
  const isGone = current === 'SellNow'
  const reportHeight = use(BottomTabBarHeightCallbackContext)
  useEffect(() => {
    if (!isGone) return
    reportHeight?.(0)
    return () => reportHeight?.(HEIGHT + bottom)
  }, [isGone, bottom, reportHeight])
  if (isGone) return null

  return (
    <View style={[styles.bar, { height: HEIGHT + bottom, paddingBottom: bottom }]}>
      <View accessibilityRole="tablist" style={styles.tabs}>
        {tabs().map(({ name, label, id, icon, size = 18 }) => {
          const color = name === current ? PALETTE.BRAND_COLOR : PALETTE.grey_300
          const side = horizontalScale(size)
          return (
            <PressNativeTouchable
              key={name}
              accessibilityRole="tab"
              accessibilityLabel={label}
              accessibilityState={{ selected: name === current }}
              onPress={() => onPress(name)}
              style={[styles.tab, !icon && styles.middleTab]}
            >
              {icon && (
                <>
                  <View style={styles.icon}>
                    <View testID={`icon${id}`}>
                      <AppImage source={icon} style={{ width: side, height: side }} tintColor={color} />
                      {name === 'MoreMenu' && hasUnread && <UnreadDot />}
                    </View>
                  </View>
                  <AppText
                    testID={`tab${id}`}
                    numberOfLines={1}
                    maxFontSizeMultiplier={1}
                    size={12}
                    color={color}
                    align="center"
                    style={styles.label}
                  >
                    {label}
                  </AppText>
                </>
              )}
            </PressNativeTouchable>
          )
        })}
      </View>
      <View pointerEvents="box-none" style={styles.middle}>
        <View pointerEvents="box-none" style={styles.ring}>
          <PressNativeTouchable
            testID="iconSellNow"
            accessibilityLabel={translate('sellNowTab')}
            android_ripple={{ color: PALETTE.grey_300, radius: horizontalScale(50) }}
            onPress={onPressSellNow}
            style={styles.disc}
          >
            <AppImage source={Images.add} style={styles.plus} />
            <AppText
              testID="tabSellNow"
              maxFontSizeMultiplier={1}
              size={isRTL ? 12 : 14}
              weight="semi_bold"
              color={PALETTE.WHITE}
              align="center"
              style={styles.sellNow}
            >
              {translate('sellNowTab')}
            </AppText>
          </PressNativeTouchable>
        </View>
      </View>
    </View>
  )
}

const tabs = (): Tab[] => [
  { name: 'ProductsScreen', label: translate('Products'), id: 'Home', icon: Images.homeStars },
  { name: 'ExploreScreen', label: translate('explore'), id: 'Explore', icon: Images.searchStatus },
  { name: 'SellNow', label: translate('sellNowTab'), id: 'SellNow' },
  { name: 'MySalesScreen', label: translate('MySalesScreen'), id: 'MyProducts', icon: Images.boxProducts },
  { name: 'MoreMenu', label: translate('MoreMenu'), id: 'MoreMenu', icon: Images.menuBar, size: 24 },
]

const UnreadDot = () => (
  <View testID="unreadDot" style={styles.dotRing}>
    <View style={styles.dot} />
  </View>
)

const HEIGHT = verticalScale(72)
const RING = horizontalScale(96)
const DISC = horizontalScale(84)

const circle = (size: number) => ({
  width: size,
  height: size,
  borderRadius: size / 2,
  alignItems: 'center' as const,
  justifyContent: 'center' as const,
})

const styles = StyleSheet.create({
  bar: {
    zIndex: 1000,
    backgroundColor: PALETTE.WHITE,
    shadowColor: PALETTE.grey_600,
    shadowOpacity: 0.19,
    shadowRadius: 24,
    elevation: 20,
  },
  tabs: { flex: 1, flexDirection: 'row' },
  tab: { flexGrow: 1, flexBasis: 0, alignItems: 'center', paddingTop: verticalScale(6) },
  middleTab: { flexGrow: 0, flexBasis: DISC },
  icon: { flex: 1, justifyContent: 'center' },
  label: {
    height: 18 + verticalScale(12), // room for the descenders of Arabic letters
    lineHeight: 18,
  },
  middle: {
    position: 'absolute',
    start: 0,
    end: 0,
    // Ends above the foot of the bar, where the tab below takes touches.
    top: HEIGHT - RING - verticalScale(8),
    alignItems: 'center',
  },
  ring: { ...circle(RING), backgroundColor: PALETTE.WHITE },
  disc: { ...circle(DISC), backgroundColor: PALETTE.DARK_BRAND },
  plus: { width: horizontalScale(28), height: horizontalScale(28) },
  sellNow: { lineHeight: 18 },
  dotRing: {
    ...circle(10),
    position: 'absolute',
    top: -3,
    end: -3,
    backgroundColor: PALETTE.WHITE,
  },
  dot: { ...circle(5), backgroundColor: PALETTE.DANGER },
})
