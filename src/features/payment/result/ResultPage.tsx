import type { ReactNode } from 'react'
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { AppText } from '#/design/AppText'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { ScrollView } from '#/platform/lists'

type Props = {
  testID: string
  picture: ImageSourcePropType
  title: string
  message: string
  /** Their names for tests. */
  ids: { picture: string; title: string; message: string }
  /** Between the message and the buttons. */
  children?: ReactNode
  buttons: ReactNode
}

/** The end of a payment: a picture over the edge of a white sheet, what happened, and where to go from here. */
export function ResultPage({ testID, picture, title, message, ids, children, buttons }: Props) {
  const { bottom } = useSafeAreaInsets()
  return (
    <ScrollView testID={testID} bounces={false} style={styles.screen} contentContainerStyle={styles.content}>
      <View style={styles.sheet}>
        <Image testID={ids.picture} source={picture} style={styles.picture} />
        <AppText
          testID={ids.title}
          accessibilityRole="header"
          size={20}
          weight="bold"
          align="center"
          style={styles.text}
        >
          {title}
        </AppText>
        <AppText testID={ids.message} size={16} color={PALETTE.grey_500} align="center" style={styles.text}>
          {message}
        </AppText>
        {children}
        <View style={[styles.buttons, { paddingBottom: bottom + verticalScale(32) }]}>{buttons}</View>
      </View>
    </ScrollView>
  )
}

const TOP = verticalScale(244)
const PICTURE_TOP = verticalScale(89)

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.dot },
  content: { flexGrow: 1, paddingTop: TOP },
  sheet: {
    flexGrow: 1,
    alignItems: 'center',
    gap: verticalScale(12),
    paddingHorizontal: horizontalScale(20),
    borderTopStartRadius: 15,
    borderTopEndRadius: 15,
    backgroundColor: COLORS.white,
  },
  // It stands over the upper edge of the sheet.
  picture: { height: verticalScale(220), marginTop: PICTURE_TOP - TOP, resizeMode: 'contain' },
  text: { alignSelf: 'stretch' },
  buttons: {
    flexGrow: 1,
    justifyContent: 'flex-end',
    alignSelf: 'stretch',
    gap: verticalScale(12),
    paddingTop: verticalScale(24),
  },
})
