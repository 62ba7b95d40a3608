import { Image, StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

const steps = () => [
  {
    image: Images.tradeInOffice,
    label: translate('tradeIn.step1'),
    heading: translate('tradeIn.step1Heading'),
    description: translate('tradeIn.step1Description'),
    hasOffices: true,
  },
  {
    image: Images.tradeInCheck,
    label: translate('tradeIn.step2'),
    heading: translate('tradeIn.step2Heading'),
    description: translate('tradeIn.step2Description'),
  },
  {
    image: Images.tradeInCash,
    label: translate('tradeIn.step3'),
    heading: translate('tradeIn.step3Heading'),
    description: translate('tradeIn.step3Description'),
  },
]

/** What a seller does who hands a device in. */
export const TradeInSteps = ({ showOfficeLocations }: { showOfficeLocations: () => void }) => (
  <View>
    {steps().map(({ image, label, heading, description, hasOffices }, index, all) => (
      <View key={label} style={styles.step}>
        <View style={styles.rail}>
          <Image source={image} style={styles.icon} />
          {index < all.length - 1 && <View style={styles.line} />}
        </View>
        <View style={styles.words}>
          <AppText size={12} color={PALETTE.grey_500}>
            {label}
          </AppText>
          <AppText weight="semi_bold">{heading}</AppText>
          <AppText size={12} color={PALETTE.grey_500}>
            {description}
          </AppText>
          {hasOffices && (
            <PressNativeTouchable onPress={showOfficeLocations} style={styles.link}>
              <AppText size={12} weight="medium" color={COLORS.primaryBlue} style={styles.underlined}>
                {translate('tradeIn.findOffice')}
              </AppText>
            </PressNativeTouchable>
          )}
        </View>
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: horizontalScale(14) },
  rail: { alignItems: 'center' },
  icon: { width: 43, height: 43, resizeMode: 'contain' },
  line: { flex: 1, width: 1, minHeight: verticalScale(24), backgroundColor: COLORS.border },
  words: { flex: 1, gap: 2, paddingBottom: verticalScale(20) },
  link: { minHeight: 44, alignSelf: 'flex-start', justifyContent: 'center' },
  underlined: { textDecorationLine: 'underline' },
})
