/*
 * Lets the user search a list of cities and pick one, then hands the pick to the owner when Done
 * is pressed. The owner opens and closes the sheet through the ref, and each opening starts again
 * from the city already chosen. The field's text and the search are separate states: typing
 * changes both, while picking changes only the text. All changes of the pick go through show,
 * which keeps the mark, the Done button and the field in step.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { AppImage } from '#/design/AppImage'
import { AppInput } from '#/design/AppInput'
import { AppText } from '#/design/AppText'
import { CardBoundary } from '#/design/CardBoundary'
import { Images } from '#/design/images'
import { RadioMark } from '#/design/Marks'
import { Modalize, type ModalizeRef } from '#/design/Modalize'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { FlatList } from '#/platform/lists'

import { cityName, type DeliveryRule, findRules } from './deliveryCity'

type Props = {
  /**
   * Gives the owner only open and close, not the inner sheet itself.
   */
  ref: Ref<ModalizeRef>
  /**
   * Each needs a "to" of its own: it serves as the row's key and decides which row is marked.
   */
  cities: DeliveryRule[]
  /** The one that is chosen already. */
  chosen: DeliveryRule | undefined
  /**
   * Called with the picked rule when Done is pressed. The sheet doesn't close itself then; that is
   * left to the owner.
   */
  onDone: (rule: DeliveryRule) => unknown
}

/** A sheet with the cities that a product is delivered to. */
export function DeliveryCityPicker({ ref, cities, chosen, onDone }: Props) {
  // The inner sheet. The owner's ref can't be attached to it directly, because open has to reset
  // the state first.
  const sheet = useRef<ModalizeRef>(null)
  const [picked, setPicked] = useState<DeliveryRule>()
  // Whether a city was picked since the sheet opened. It enables Done, so the choice the sheet
  // opened with can't be confirmed without a tap.
  const [isNew, setNew] = useState(false)
  const [text, setText] = useState('')
  // A picked name fills the field, but leaves the list as it is.
  const [search, setSearch] = useState('')

  // Picks a city or, without an argument, clears the pick, the text and the search. After typing
  // "ri", picking Riyadh puts its name in the field while the search stays "ri", so the rows don't
  // move under the finger. Clearing brings back the whole list.
  function show(next?: DeliveryRule) {
    setPicked(next)
    setNew(next !== undefined)
    setText(next ? cityName(next) : '')
    if (!next) setSearch('')
  }

  // Has no dependency list, so it is rebuilt on each render and open sees the current chosen city.
  useImperativeHandle(ref, () => ({
    open() {
      // The two setters after this must follow it. With a chosen city, show marks the pick as new
      // and leaves the old search in place; the later calls set these to false and empty, and the
      // last value wins.
      show(chosen)
      setNew(false)
      setSearch('')
      sheet.current?.open()
    },
    close: (next) => sheet.current?.close(next),
  }))

  // Leaves the pick alone: it stays, even when its row is filtered out, until another city is
  // tapped or the pick is cleared.
  function type(typed: string) {
    setText(typed)
    setSearch(typed)
  }

  // Done checks picked again although isNew already implies it, since the type still allows
  // undefined. The clear button appears only while the field has text.
  return (
    <Modalize ref={sheet} disableTouchOutsideToClose={false} modalHeight={verticalScale(650)}>
      <View testID="modalSelectYourCity" style={styles.sheet}>
        <View style={styles.header}>
          <PressNativeTouchable
            accessibilityLabel={translate('close')}
            onPress={() => sheet.current?.close()}
            style={styles.end}
          >
            <AppImage
              testID="iconClose"
              source={Images.closeButton}
              contentFit="contain"
              style={styles.icon}
            />
          </PressNativeTouchable>
          <AppText testID="txtModalHeader" accessibilityRole="header" size={16} weight="semi_bold">
            {translate('selectYourCity')}
          </AppText>
          <PressNativeTouchable
            disabled={!isNew}
            onPress={() => picked && onDone(picked)}
            style={[styles.end, styles.done]}
          >
            <AppText
              testID="txtDone"
              size={14}
              weight="semi_bold"
              color={isNew ? PALETTE.BRAND_COLOR : PALETTE.grey_300}
            >
              {translate('deliveryExpectations.done')}
            </AppText>
          </PressNativeTouchable>
        </View>
        <AppInput
          testID="inputCity"
          accessibilityLabel={translate('searchForYourCity')}
          placeholder={translate('searchForYourCity')}
          value={text}
          onChangeText={type}
          returnKeyType="search"
          containerStyle={styles.search}
          inputStyle={styles.input}
          renderOnTheLeft={() => (
            <AppImage testID="iconSearch" source={Images.searchIcons} style={[styles.icon, styles.glass]} />
          )}
          renderOnTheRight={() =>
            text !== '' && (
              <PressNativeTouchable
                accessibilityLabel={translate('clear')}
                onPress={() => show()}
                style={styles.clear}
              >
                <AppImage testID="iconClear" source={Images.deleteCircle} style={styles.icon} />
              </PressNativeTouchable>
            )
          }
        />
        <FlatList
          data={findRules(cities, search)}
          keyExtractor={({ to }) => to}
          showsVerticalScrollIndicator={false}
          renderItem={({ item }) => {
            // Compared by "to" and not by object, so the mark survives when cities arrives as new
            // objects. Tapping the marked row clears the pick and disables Done; tapping it once
            // more picks it as new.
            const isPicked = picked?.to === item.to
            return (
              <CardBoundary record={item}>
                <CityRow
                  name={cityName(item)}
                  isPicked={isPicked}
                  onPress={() => show(isPicked ? undefined : item)}
                />
              </CardBoundary>
            )
          }}
        />
      </View>
    </Modalize>
  )
}

type RowProps = { name: string; isPicked: boolean; onPress: () => void }

/**
 * Announced as a radio button with its checked state, so the pick isn't told by the mark and font
 * weight alone.
 */
const CityRow = ({ name, isPicked, onPress }: RowProps) => (
  <PressNativeTouchable
    accessibilityRole="radio"
    accessibilityState={{ checked: isPicked }}
    onPress={onPress}
    style={styles.row}
  >
    <AppText testID="txtCityName" size={14} weight={isPicked ? 'medium' : 'regular'}>
      {name}
    </AppText>
    <RadioMark testID="checkBox" isSelected={isPicked} />
  </PressNativeTouchable>
)

/**
 * Both ends of the header share a minimum width, which keeps the title in the middle. The input's
 * padding of 40 keeps text clear of the icons: before scaling, the magnifying glass ends at 12 +
 * 18 = 30, and the clear icon, centred in 44, reaches 31 from its edge.
 */
const styles = StyleSheet.create({
  sheet: { flex: 1, paddingHorizontal: horizontalScale(16) },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginVertical: verticalScale(8),
  },
  end: { minWidth: 60, height: 44, justifyContent: 'center' },
  done: { alignItems: 'flex-end' },
  icon: { width: 18, height: 18 },
  search: { marginBottom: verticalScale(12) },
  input: { paddingHorizontal: horizontalScale(40) },
  glass: { marginStart: horizontalScale(12) },
  clear: { width: 44, height: '100%', alignItems: 'center', justifyContent: 'center' },
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderBottomWidth: 1,
    borderColor: PALETTE.GREY_200,
  },
})
