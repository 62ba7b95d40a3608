import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'

import { MixpanelParams } from '#/constants/events'
import { useUserPreferences } from '#/data/user'
import { AppButton } from '#/design/AppButton'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { HeaderWithTitle } from '#/design/HeaderWithTitle'
import { Images } from '#/design/images'
import { Modalize, type ModalizeRef } from '#/design/Modalize'
import { Screen } from '#/design/Screen'
import { horizontalScale, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { mixpanel } from '#/platform/analytics'
import { crash } from '#/platform/crash'
import { windowSize } from '#/platform/window'

import { InstructionModal } from './InstructionModal'
import { getSellingInstructions } from './listingTexts'
import { useStartListing } from '../entry/useStartListing'

function report(event: string) {
  mixpanel.track(event)
  crash.log(event)
}

/** Invites to sell, and shows how it works first. */
export function EmptyState() {
  const { userPreferences, updateUserPreferences } = useUserPreferences()
  const startListing = useStartListing()
  const sheet = useRef<ModalizeRef>(null)

  function openInstructions() {
    sheet.current?.open()
    report(MixpanelParams.CLick_How_Listing_Button_Empty_State)
  }

  function leave() {
    navigate('ProductsScreen')
    report(MixpanelParams.Back_From_Empty_State)
  }

  function finish() {
    sheet.current?.close(startListing)
    if (userPreferences && !userPreferences.skip_pre_listing)
      updateUserPreferences({ ...userPreferences, skip_pre_listing: true })
    report(MixpanelParams.CLick_Listing_Button_Empty_State)
  }

  return (
    <Screen
      header={<HeaderWithTitle title={translate('sellProduct')} hasBackButton onBackPressHandler={leave} />}
      style={styles.content}
    >
      <AppImage source={Images.sellNowEmptyStateImage} contentFit="contain" style={styles.picture} />
      <AppText size={16} weight="semi_bold" align="center">
        {translate('gotSomeElectronics')}
      </AppText>
      <AppText align="center">{translate('listYourUnwanted')}</AppText>
      <View style={styles.buttons}>
        <AppButton variant="plain" title={translate('showMeHowItWorks')} onPress={openInstructions} />
        <AppButton title={translate('sellNow')} onPress={openInstructions} />
      </View>
      <Modalize ref={sheet} fullHeightMode>
        <InstructionModal
          isNew
          entries={getSellingInstructions()}
          showSkip={userPreferences?.skip_pre_listing}
          onFinalNext={finish}
        />
      </Modalize>
    </Screen>
  )
}

const styles = StyleSheet.create({
  content: { gap: verticalScale(12), paddingHorizontal: horizontalScale(24) },
  picture: { width: '100%', height: windowSize.height / 2 - 50 },
  buttons: { marginTop: 'auto', marginBottom: verticalScale(32) },
})
