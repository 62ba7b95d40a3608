import type { ReactNode } from 'react'
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { COLORS, normalizeFontSize, verticalScale } from '#/design/tokens'
import { windowSize } from '#/platform/window'

type Props = {
  image: ImageSourcePropType
  title: string
  description: string
  testIDs: { image?: string; title: string; description: string }
  children?: ReactNode
}

/** A picture over the edge of a grey area, and below it what it says. */
export function Scene({ image, title, description, testIDs, children }: Props) {
  return (
    <View style={styles.scene}>
      <View style={styles.area} />
      <Image testID={testIDs.image} source={image} style={styles.image} />
      <AppText
        testID={testIDs.title}
        accessibilityRole="header"
        size={20}
        weight="bold"
        align="center"
        style={styles.title}
      >
        {title}
      </AppText>
      <AppText
        testID={testIDs.description}
        size={15}
        color={COLORS.grayText2}
        align="center"
        style={styles.description}
      >
        {description}
      </AppText>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  scene: { flex: 1, backgroundColor: COLORS.white },
  area: {
    position: 'absolute',
    top: 0,
    width: '100%',
    height: windowSize.height * 0.325,
    backgroundColor: COLORS.appBackground,
  },
  image: { width: '100%', height: windowSize.height * 0.55, resizeMode: 'contain' },
  title: { paddingHorizontal: '6%', lineHeight: normalizeFontSize(30) },
  description: { marginTop: verticalScale(10), paddingHorizontal: '12%', lineHeight: normalizeFontSize(24) },
})
