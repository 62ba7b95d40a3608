import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useSetting } from '#/app/config/settings'
import { MixpanelParams } from '#/constants/events'
import { requestSettings, requestUserProfile, updateSelling } from '#/data/actions'
import { useDispatch, useParam } from '#/data/store'
import { useUser } from '#/data/user'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { horizontalScale, verticalScale } from '#/design/tokens'
import { VelmoLoader } from '#/design/VelmoLoader'
import { useCurrentAddress } from '#/features/checkout/shared/address/address'
import { translate } from '#/i18n/translate'
import { goBack, navigate } from '#/navigation/navigate'
import { mixpanel } from '#/platform/analytics'
import { crash } from '#/platform/crash'

import { answerPairs } from './answerPairs'
import { VelmoAnimtedTextError } from './VelmoAnimtedTextError'
import { VelmoDetailsCard } from './VelmoDetailsCard'
import { ListingStep } from '../../kit/ListingStep'

const { Back_Listing_Presonal_Details, Cancel_Listing_Presonal_Details, Update_Address, Add_Bank_Details } =
  MixpanelParams

/** Asks a seller for what is missing: where to collect the device and, where it is asked for, where to pay. */
export function PersonalDetailsScreen() {
  const dispatch = useDispatch()
  const address = useCurrentAddress()
  const bankDetail = useUser()?.bankDetail
  const needsBank = useSetting('Bank_Details_in_Listing')
  const isReading = useParam('userProfileLoading')
  const isLoading = [isReading, useParam('settingsLoading')].some(Boolean)
  // Without the profile, nobody knows whether an address is missing.
  const isUnknown = !useParam('address')?.responseData
  const [isTold, setTold] = useState(false)
  const lacksBank = needsBank && !bankDetail?.accountId
  useDraftDetails(!address || (needsBank && !bankDetail))

  function goOn() {
    if (address && !lacksBank) navigate('PriceConfirmation')
    else setTold(true)
  }

  function goBackToPrice() {
    goBack()
    crash.log(Back_Listing_Presonal_Details)
  }

  function reportCancel() {
    mixpanel.track(Cancel_Listing_Presonal_Details)
    crash.log(Cancel_Listing_Presonal_Details)
  }

  function editAddress() {
    navigate('AddAddressScreen')
    setTold(false)
    mixpanel.track(Update_Address)
    crash.log(Update_Address)
  }

  function editBank() {
    navigate('AddBankDetailsScreen', { status: bankDetail ? 'update' : 'add' })
    setTold(false)
    crash.log(Add_Bank_Details)
  }

  return (
    <>
      <ListingStep
        testID="screenSellNowPersonalDetails"
        title={translate('pd')}
        stage={5}
        onBack={goBackToPrice}
        onAskToCancel={reportCancel}
        next={{ disabled: isUnknown, onNext: goOn }}
        style={styles.content}
      >
        <AppText testID="txtConfirmPersonalDetails" accessibilityRole="header" size={18} weight="medium">
          {translate('confirmPD')}
        </AppText>
        {isUnknown ? (
          isReading === false && (
            <ListEmptyComponent noAnswer onPress={() => dispatch(requestUserProfile())} />
          )
        ) : (
          <View>
            <VelmoDetailsCard
              title={translate('addressDetails')}
              iconSource={Images.homeIcon}
              data={
                address && [
                  { key: translate('street'), value: address.street },
                  { key: translate('district'), value: address.district },
                  { key: translate('city'), value: address.city },
                  { key: translate('postalCode'), value: address.postal_code },
                ]
              }
              emptyMessage={translate('noAddressAdded')}
              buttonTitle={translate(address ? 'updateAddress' : 'addAddress')}
              onPress={editAddress}
            />
            {isTold && !address && (
              <VelmoAnimtedTextError>{translate('errMessageAddreessInputs')}</VelmoAnimtedTextError>
            )}
            {needsBank && (
              <VelmoDetailsCard
                title={translate('paymentDetails')}
                iconSource={Images.IconBankDetails}
                data={
                  bankDetail?.accountId
                    ? [
                        { key: translate('accountHolderName'), value: bankDetail.accountHolderName },
                        { key: translate('IBAN'), value: bankDetail.accountId.toUpperCase() },
                        { key: translate('bankName'), value: bankDetail.bankName },
                      ]
                    : undefined
                }
                emptyMessage={translate('noPayment')}
                buttonTitle={translate(bankDetail?.accountId ? 'updateMyPayment' : 'addMyPayment')}
                onPress={editBank}
              />
            )}
            {isTold && lacksBank && <VelmoAnimtedTextError>{translate('noPayment')}</VelmoAnimtedTextError>}
          </View>
        )}
      </ListingStep>
      <VelmoLoader isVisible={isLoading} isReading />
    </>
  )
}

/** Completes the draft with who sells, and with the answers in words. Reads the profile again if something is missing. */
function useDraftDetails(isIncomplete: boolean) {
  const dispatch = useDispatch()
  const userId = useUser()?._id
  const questions = useParam('questionnaire')?.questions

  const complete = useEffectEvent((pick_up_address: string | undefined) => {
    if (isIncomplete) dispatch(requestUserProfile())
    dispatch(updateSelling({ ...answerPairs(questions), ...(pick_up_address && { pick_up_address }) }))
  })
  useEffect(() => complete(userId), [userId])

  useFocusEffect(
    useCallback(() => {
      dispatch(requestSettings())
    }, [dispatch]),
  )
}

const styles = StyleSheet.create({
  content: { gap: verticalScale(16), paddingHorizontal: horizontalScale(16), paddingTop: verticalScale(8) },
})
