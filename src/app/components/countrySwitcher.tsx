import { useState } from 'react'
import { type ImageRequireSource, StyleSheet, View } from 'react-native'

import { useRegionConfig } from '#/app/config/regionConfig'
import { useRemoteConfig } from '#/app/config/remoteConfig'
import { askToRestart } from '#/app/helpers/askToRestart'
import { requestLogout } from '#/data/actions'
import { useDispatch } from '#/data/store'
import { AppButton } from '#/design/AppButton'
import { PressedIcon } from '#/design/AppIcon'
import { AppText } from '#/design/AppText'
import { DragSheet } from '#/design/DragSheet'
import { Images } from '#/design/images'
import { RadioButton } from '#/design/RadioButton'
import { COLORS, FONTS, horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { translate, translateCode } from '#/i18n/translate'
import { ScrollView } from '#/platform/lists'

const FLAGS: Partial<Record<string, ImageRequireSource>> = { sa: Images.sa, ae: Images.ae }

/** The sheet that moves the app to another country. Its caller draws `renderPopUp()` and opens it. */
export function useShowCountrySwitcherPopUp() {
  const [isVisible, setVisible] = useState(false)
  return {
    onShowPopUp: () => setVisible(true),
    renderPopUp: () => <CountrySwitcher isVisible={isVisible} close={() => setVisible(false)} />,
  }
}

function CountrySwitcher({ isVisible, close }: { isVisible: boolean; close: () => void }) {
  const { countryCode } = useRegionConfig()
  const { regions } = useRemoteConfig()
  const dispatch = useDispatch()
  const [chosen, setChosen] = useState(countryCode)

  function cancel() {
    setChosen(countryCode)
    close()
  }

  return (
    <DragSheet
      isVisible={isVisible}
      onClose={cancel}
      title={translate('region')}
      hidesTitle
      style={styles.sheet}
    >
      <View style={styles.head}>
        <AppText accessibilityRole="header" size={18} weight="bold" align="center">
          {translate('region')}
        </AppText>
        <PressedIcon
          name="close"
          color={COLORS.grey2}
          size={normalizeFontSize(18)}
          accessibilityLabel={translate('close')}
          onPress={cancel}
          containerStyle={styles.close}
        />
      </View>
      <ScrollView style={styles.list}>
        {regions.map((code) => (
          <View key={code} style={styles.row}>
            <RadioButton
              type={code}
              value={translateCode(code)}
              selected={code === chosen}
              imageSource={FLAGS[code]}
              onSelected={setChosen}
            />
          </View>
        ))}
      </ScrollView>
      <AppButton
        title={translate('changeRegion')}
        titleStyle={styles.button}
        onPress={() => askToRestart(() => dispatch(requestLogout(chosen)))}
      />
    </DragSheet>
  )
}

const styles = StyleSheet.create({
  sheet: { paddingBottom: verticalScale(32) },
  head: { justifyContent: 'center', minHeight: verticalScale(44) },
  close: { position: 'absolute', start: horizontalScale(24) },
  list: {
    flexGrow: 0,
    marginBottom: verticalScale(24),
    borderTopWidth: 1,
    borderColor: PALETTE.GREY_200,
  },
  row: { borderBottomWidth: 1, borderColor: PALETTE.GREY_200 },
  button: { ...FONTS.bold },
})
