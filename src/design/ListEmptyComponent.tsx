/*
 * Fills the place of an empty list with a picture, an optional title, a message and an optional
 * button. The caller either supplies the texts or sets `noAnswer`, which swaps in the fixed texts
 * for a failed request; both cases share the same layout and the same `onPress`.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'

import { translate } from '#/i18n/translate'

import { AppButton } from './AppButton'
import { AppImage } from './AppImage'
import { AppText } from './AppText'
import { Images } from './images'
import { COLORS, horizontalScale, verticalScale } from './tokens'

type Props = {
  /**
   * Ignored while `noAnswer` is set.
   */
  message?: string
  /**
   * Shown with `noAnswer` too, unlike the caller's message and button title. An empty string
   * counts as no title.
   */
  title?: string
  /** Says that the server couldn't be reached, with a button that calls `onPress` to try again. */
  noAnswer?: boolean
  /** Without this there is no button. */
  buttonTitle?: string
  /**
   * Called by whichever button is shown; without a button nothing calls it.
   */
  onPress?: () => void
  style?: StyleProp<ViewStyle>
  /** Style of the message. */
  textStyles?: StyleProp<TextStyle>
  /**
   * Replaces the default IDs as a whole, so all four must be given. This keeps two empty states
   * apart in one test.
   */
  testIDs?: typeof TEST_IDS
}

const TEST_IDS = {
  image: 'iconEmptyList',
  title: 'txtEmptyListTitle',
  message: 'txtEmptyListMsg',
  button: 'btnEmptyList',
}

/** The empty state of a list. */
export function ListEmptyComponent({ noAnswer = false, title, onPress, style, textStyles, ...props }: Props) {
  const { testIDs = TEST_IDS } = props
  const message = noAnswer ? translate('noAnswer') : props.message
  // With `noAnswer` there is always a button, even if the caller gave no `buttonTitle`, so
  // `onPress` should then be set.
  const buttonTitle = noAnswer ? translate('tryAgain') : props.buttonTitle
  return (
    <View testID="containerEmptyList" style={[styles.container, style]}>
      <AppImage
        testID={testIDs.image}
        source={Images.emptyProduct}
        contentFit="contain"
        style={styles.image}
      />
      {!!title && (
        <AppText
          testID={testIDs.title}
          accessibilityRole="header"
          size={20}
          weight="medium"
          align="center"
          style={styles.title}
        >
          {title}
        </AppText>
      )}
      <AppText
        testID={testIDs.message}
        size={16}
        color={COLORS.grayText2}
        align="center"
        style={[styles.message, textStyles]}
      >
        {message}
      </AppText>
      {!!buttonTitle && <AppButton testID={testIDs.button} title={buttonTitle} onPress={onPress} />}
    </View>
  )
}

/**
 * The container takes the whole height and centres its content; `flexGrow` also lets it fill a
 * scrolling list's content area.
 */
const styles = StyleSheet.create({
  container: { flexGrow: 1, width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center' },
  // In a low place the picture gives way, not the button.
  image: { flexShrink: 1, width: horizontalScale(252), height: verticalScale(221) },
  title: {
    marginTop: verticalScale(16),
    marginBottom: verticalScale(8),
    marginHorizontal: horizontalScale(32),
    lineHeight: verticalScale(30),
  },
  message: {
    marginHorizontal: horizontalScale(32),
    marginBottom: verticalScale(32),
    lineHeight: verticalScale(30),
  },
})
