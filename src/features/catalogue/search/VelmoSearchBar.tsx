/*
 * Lays out the back icon and the search input in a row and holds no state of its own. The value
 * and its handlers pass straight through to AppInput, and the screen decides what clearing and
 * submitting do. The right end of the input shows a spinner or a clear button, depending on
 * isLoading.
 */
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native'

import { ICONS, PressedIcon } from '#/design/AppIcon'
import { AppInput } from '#/design/AppInput'
import { Images } from '#/design/images'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import { BackIcon } from '../filters/SearchBar'

type Props = {
  /**
   * When it is '' the right end stays empty, even while loading.
   */
  value: string
  onChangeText: (text: string) => void
  onPressClear: () => void
  onSubmitEditing: () => void
  isLoading: boolean
}

/** The search field, in the position of the bar that opened it. */
export function VelmoSearchBar({ isLoading, onPressClear, ...input }: Props) {
  // input is spread first, so the fixed props after it win over one of the same name.
  return (
    <View style={styles.bar}>
      <BackIcon />
      <AppInput
        {...input}
        testID="inputSearch"
        accessibilityLabel={translate('search')}
        placeholder={translate('search')}
        placeholderTextColor={COLORS.grayText}
        returnKeyType="search"
        autoFocus
        containerStyle={styles.field}
        inputStyle={styles.input}
        valueStyle={styles.input}
        focusStyle={styles.input}
        renderOnTheLeft={() => (
          <Image testID="iconSearch" source={Images.searchNormal} style={styles.searchIcon} />
        )}
        renderOnTheRight={() =>
          input.value !== '' &&
          (isLoading ? (
            <ActivityIndicator color={PALETTE.BRAND_COLOR} style={styles.end} />
          ) : (
            <PressedIcon
              testID="btnClearSearch"
              accessibilityLabel={translate('clear')}
              name={ICONS.close}
              size={20}
              color={PALETTE.grey_600}
              onPress={onPressClear}
              containerStyle={styles.end}
            />
          ))
        }
      />
    </View>
  )
}

/**
 * Shared by the input and its right end, so the button fills the full height.
 */
const HEIGHT = verticalScale(50)
/**
 * Both the width of the right end and the text's padding there, which keeps a long text from
 * running under the button.
 */
const END = 44

/**
 * The start padding repeats the icon's margin and adds 23: 15 for the icon and 8 of space before
 * the text. Change it along with searchIcon.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: horizontalScale(16),
    marginVertical: verticalScale(10),
  },
  field: { flex: 1, marginBottom: 0 },
  input: {
    height: HEIGHT,
    paddingVertical: 0,
    paddingTop: 0,
    paddingStart: horizontalScale(16) + 23,
    paddingEnd: END,
    borderBottomWidth: 0,
    borderRadius: 5,
  },
  searchIcon: { width: 15, height: 15, marginStart: horizontalScale(16), tintColor: PALETTE.grey_600 },
  end: { width: END, height: HEIGHT },
})
