import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { AppModal } from '#/design/AppModal'
import { AppText } from '#/design/AppText'
import { ClearableInput } from '#/design/ClearableInput'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { FlatList } from '#/platform/lists'

import { cityNameFor, useCities } from './cities'

type Props = {
  isVisible: boolean
  onClose: () => void
  city: string
  /** Hears each letter too: a place that the list doesn't have is sent as it was typed. */
  onChange: (city: string) => void
  /** What is typed only searches: a city counts once it is picked. */
  onlyListed?: boolean
}

/** A sheet with the cities that an address can lie in. */
export const CityPicker = ({ isVisible, onClose, ...props }: Props) => (
  <AppModal isVisible={isVisible} closeModal={onClose} backdropOpacity={0.6} style={styles.sheet}>
    <Cities {...props} onClose={onClose} />
  </AppModal>
)

function Cities({ city, onChange, onClose, onlyListed = false }: Omit<Props, 'isVisible'>) {
  // The city that is there already doesn't narrow the list.
  const [search, setSearch] = useState('')
  const [typed, setTyped] = useState(city)

  function type(text: string) {
    setSearch(text)
    setTyped(text)
    if (!onlyListed || !text) onChange(text)
  }

  function pick(name: string) {
    onChange(name)
    onClose()
  }

  return (
    <View style={styles.content}>
      <AppText accessibilityRole="header" size={18} weight="bold">
        {translate('selectYourCity')}
      </AppText>
      <ClearableInput
        testID="inputSearchCity"
        label={translate('city')}
        placeholder={translate('city')}
        value={typed}
        onChangeText={type}
        returnKeyType="done"
      />
      <FlatList
        data={useCities(search)}
        keyExtractor={({ name_en }) => name_en}
        renderItem={({ item }) => {
          const name = cityNameFor(item, search)
          return (
            <PressNativeTouchable onPress={() => pick(name)} style={styles.row}>
              <AppText testID="txtCityName" weight={name === city ? 'semi_bold' : 'regular'}>
                {name.trim()}
              </AppText>
            </PressNativeTouchable>
          )
        }}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  sheet: { height: '80%' },
  content: { flex: 1, gap: verticalScale(8), paddingHorizontal: horizontalScale(20) },
  row: { minHeight: 48, justifyContent: 'center', borderBottomWidth: 1, borderColor: PALETTE.GREY_200 },
})
