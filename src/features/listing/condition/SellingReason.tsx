import { Image, StyleSheet, View } from 'react-native'

import { validateDescriptionAndComment } from '#/app/helpers/freeText'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { RED_INK } from '#/design/inks'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import { LongInput } from './TextQuestion'

type Props = { reason: string; onChange: (reason: string) => void }

/** Why the device is sold, in the seller's words and without a way to reach them. */
export function SellingReason({ reason, onChange }: Props) {
  const { haveContactInfo, havePromoInfo } = validateDescriptionAndComment(reason)
  return (
    <View style={styles.page}>
      <View style={styles.head}>
        <AppText
          testID="txtReasonForSellingHeading"
          accessibilityRole="header"
          size={16}
          weight="semi_bold"
          style={styles.heading}
        >
          {translate('reasonForSelling')}
        </AppText>
        <Image testID="imgEdit" source={Images.editIcon} style={styles.icon} />
      </View>
      <LongInput
        testID="inputReasonOfSelling"
        accessibilityLabel={translate('reasonForSelling')}
        placeholder={translate('reasonForSellingPlaceholder')}
        value={reason}
        onChangeText={onChange}
      />
      <AppText testID="txtReasonForSellingHint" size={12} color={PALETTE.grey_500}>
        {translate('reasonForSellingHint')}
      </AppText>
      {haveContactInfo && <Warning text={translate('commentHaveContactInfo')} />}
      {havePromoInfo && <Warning text={translate('DescHavePromoInfo')} />}
    </View>
  )
}

const Warning = ({ text }: { text: string }) => (
  <AppText accessibilityRole="alert" size={12} color={RED_INK}>
    {text}
  </AppText>
)

const styles = StyleSheet.create({
  page: { gap: verticalScale(12) },
  head: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(10) },
  heading: { flex: 1 },
  icon: { width: 20, height: 20, resizeMode: 'contain' },
})
