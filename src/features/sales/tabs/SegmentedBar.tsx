import type { MaterialTopTabBarProps } from '@react-navigation/material-top-tabs'
import { Animated, StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, verticalScale } from '#/design/tokens'

/** A tab bar in the shape of a pill, with the selected part filled. */
export const SegmentedBar = ({ state, descriptors, navigation, position }: MaterialTopTabBarProps) => (
  <View accessibilityRole="tablist" style={styles.bar}>
    {state.routes.map(({ key, name, params }, index) => {
      const isSelected = index === state.index
      const options = descriptors[key]?.options
      const filled = position.interpolate({
        inputRange: [index - 1, index, index + 1],
        outputRange: [0, 1, 0],
        extrapolate: 'clamp',
      })

      function press() {
        const { defaultPrevented } = navigation.emit({
          type: 'tabPress',
          target: key,
          canPreventDefault: true,
        })
        if (!isSelected && !defaultPrevented) navigation.navigate(name, params)
      }

      return (
        <PressNativeTouchable
          key={key}
          testID={options?.tabBarButtonTestID}
          accessibilityRole="tab"
          accessibilityState={{ selected: isSelected }}
          onPress={press}
          style={styles.segment}
        >
          <Animated.View style={[styles.fill, { opacity: filled }]} />
          <AppText
            numberOfLines={1}
            size={13}
            weight="medium"
            color={isSelected ? COLORS.white : COLORS.textInput}
            align="center"
          >
            {options?.title}
          </AppText>
        </PressNativeTouchable>
      )
    })}
  </View>
)

const styles = StyleSheet.create({
  bar: {
    height: Math.max(44, verticalScale(44)),
    flexDirection: 'row',
    marginVertical: verticalScale(12),
    marginHorizontal: horizontalScale(16),
    overflow: 'hidden',
    borderRadius: 30,
    backgroundColor: '#F2F5F7',
  },
  segment: { flex: 1, justifyContent: 'center', paddingHorizontal: horizontalScale(8) },
  fill: { ...StyleSheet.absoluteFill, backgroundColor: COLORS.primaryBlue },
})
