import { Image, StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { COLORS, horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import { buyerPromises } from './terms'

/** What the marketplace promises each buyer. */
export const GuranteeSection = () => (
  <View style={styles.row}>
    <View style={styles.promises}>
      <AppText testID="txtVelmoGuaranteeSubTitle" size={15} weight="semi_bold">
        {translate('moneyBackGuarantee.moneyBackGuaranteeTitle')}
      </AppText>
      {buyerPromises.map((promise, index) => (
        <View key={index} style={styles.promise}>
          <Image testID="iconCheckmark" source={Images.check} style={styles.check} />
          <AppText size={13} color={COLORS.guranteeTextColor} style={styles.text}>
            {promise
              .filter(({ text }) => translate(text))
              .map(({ text, isMarked }, place) => (
                <AppText key={text} testID="txtVelmoGuaranteeDescription" {...(isMarked && MARKED)}>
                  {place > 0 && ' '}
                  {translate(text).trim()}
                </AppText>
              ))}
          </AppText>
        </View>
      ))}
    </View>
    <Image testID="iconGuarantee" source={Images.guarantee} style={styles.emblem} />
  </View>
)

const MARKED = { weight: 'semi_bold', color: PALETTE.BRAND_COLOR } as const

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: horizontalScale(12) },
  promises: { flex: 1, gap: verticalScale(12) },
  promise: { flexDirection: 'row', gap: horizontalScale(8) },
  check: { width: 12, height: 12, marginTop: verticalScale(5) },
  text: { flex: 1, lineHeight: normalizeFontSize(21) },
  emblem: { width: 47, height: 59 },
})
