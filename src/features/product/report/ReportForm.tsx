import { ActivityIndicator, StyleSheet, View } from 'react-native'

import { AppButton } from '#/design/AppButton'
import { AppImage } from '#/design/AppImage'
import { AppInput } from '#/design/AppInput'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

const LONGEST = 100

type Props = {
  reason: string
  onChangeReason: (reason: string) => void
  isLoading: boolean
  onSend: () => unknown
  onCancel: () => void
}

/** The form for an optional reason. */
export const ReportForm = ({ reason, onChangeReason, isLoading, onSend, onCancel }: Props) => (
  <>
    <View testID="modalReport" style={styles.heading}>
      <AppImage testID="iconReportListing" source={Images.sadIcon} style={styles.icon} />
      <AppText testID="txtReportListingHeading" accessibilityRole="header" size={16} weight="semi_bold">
        {translate('listingReport')}
      </AppText>
    </View>
    <View style={styles.divider} />
    <AppText testID="txtReportReason" weight="medium">
      {translate('listingReason')}
    </AppText>
    <AppInput
      testID="inputReportReasonText"
      accessibilityLabel={translate('listingReason')}
      placeholder={translate('listingOptional')}
      placeholderTextColor={PALETTE.grey_400}
      multiline
      numberOfLines={5}
      maxLength={LONGEST}
      value={reason}
      onChangeText={onChangeReason}
      containerStyle={styles.field}
      inputStyle={styles.input}
    />
    <AppText testID="txtWordsLength" size={12} align="end" color={PALETTE.grey_400}>
      {`${reason.length} ${translate('listingOutof').trim()} ${LONGEST} ${translate('listingWords')}`}
    </AppText>
    <View style={styles.buttons}>
      {isLoading ? (
        <ActivityIndicator size="large" color={PALETTE.BRAND_COLOR} style={styles.send} />
      ) : (
        <AppButton
          testID="btnSendReport"
          title={translate('listingSend')}
          onPress={onSend}
          style={styles.send}
        />
      )}
      <PressNativeTouchable testID="btnCancel" onPress={onCancel} style={styles.cancel}>
        <AppText weight="medium" color={PALETTE.grey_500}>
          {translate('listingCancel')}
        </AppText>
      </PressNativeTouchable>
    </View>
  </>
)

const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(8),
    minHeight: 44,
    paddingEnd: 44,
  },
  icon: { width: horizontalScale(22), height: horizontalScale(22) },
  divider: { height: 1, marginVertical: verticalScale(12), backgroundColor: PALETTE.GREY_200 },
  field: { marginTop: verticalScale(8) },
  input: { height: verticalScale(120), textAlignVertical: 'top' },
  buttons: { marginTop: 'auto', paddingTop: verticalScale(24), gap: verticalScale(4) },
  send: { width: '100%', height: verticalScale(50) },
  cancel: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
})
