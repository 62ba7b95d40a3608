import { useIsFocused } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { Image, StatusBar, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { COLORS, horizontalScale, verticalScale } from '#/design/tokens'
import { KeyboardAwareScrollView } from '#/platform/keyboard'

type Line = { text: string; testID: string }

type Props = {
  testID?: string
  heading: Line
  hint: Line
  /** What stands above the heading. */
  header?: ReactNode
  children: ReactNode
}

/** The look of every step of the sign-in: a blue head with two lines, below it a white panel with the form. */
export function SignInPage({ testID, heading, hint, header, children }: Props) {
  const { top, bottom } = useSafeAreaInsets()
  const isInFront = useIsFocused()
  return (
    <View testID={testID} style={[styles.page, { paddingTop: top }]}>
      {/* The last one that is mounted counts, also below another screen. */}
      {isInFront && <StatusBar barStyle="light-content" backgroundColor={COLORS.primaryBlue} />}
      {header || <View style={styles.space} />}
      <View style={styles.head}>
        <AppText
          testID={heading.testID}
          accessibilityRole="header"
          size={20}
          weight="bold"
          color={COLORS.white}
        >
          {heading.text}
        </AppText>
        <AppText testID={hint.testID} size={12} color={COLORS.white}>
          {hint.text}
        </AppText>
      </View>
      <KeyboardAwareScrollView
        keyboardShouldPersistTaps="handled"
        bottomOffset={verticalScale(24)}
        style={styles.panel}
        contentContainerStyle={[styles.content, { paddingBottom: bottom + verticalScale(24) }]}
      >
        {children}
        <Image testID="iconVelmo" source={Images.VelmoIconwithoutBackground} style={styles.logo} />
      </KeyboardAwareScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLORS.primaryBlue },
  space: { height: verticalScale(60) },
  head: {
    gap: verticalScale(10),
    paddingHorizontal: horizontalScale(20),
    paddingTop: verticalScale(16),
    paddingBottom: verticalScale(24),
  },
  panel: { flex: 1, borderTopStartRadius: 15, borderTopEndRadius: 15, backgroundColor: COLORS.white },
  content: { flexGrow: 1, paddingHorizontal: horizontalScale(20), paddingTop: verticalScale(24) },
  logo: {
    width: horizontalScale(60),
    height: verticalScale(40),
    marginTop: 'auto',
    alignSelf: 'center',
    resizeMode: 'contain',
  },
})
