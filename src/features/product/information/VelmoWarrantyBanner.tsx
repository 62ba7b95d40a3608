/*
 * Shows the seller's warranty with its name, its period if there is one, and a logo. The banner
 * needs both a server setting that is switched on and answers from which getWarrantyData makes a
 * warranty; otherwise it renders nothing. The description is never displayed here, only tested for
 * being there.
 */
import { Image, StyleSheet, View } from 'react-native'

import { Photo } from '#/app/components/Photo'
import { useSetting } from '#/app/config/settings'
import { IMAGE_OPTIMIZATION } from '#/constants/tables'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import type { Answers } from './answers'
import { getWarrantyData } from './warranty'

type Props = { questions: Answers; description?: string }

/** The warranty that the seller declared. It stands inside the description's card, or is a card without one. */
export function VelmoWarrantyBanner({ questions, description }: Props) {
  const isOn = useSetting('Warranty_banner_in_SPP')
  // The answers are looked at only if the setting is on. A setting that is off, a reply still to
  // come and a warranty that doesn't hold all end in the same null below.
  const warranty = isOn && getWarrantyData(questions?.responseData)
  if (!warranty) return null
  return (
    <View testID="bannerWarranty" style={[styles.banner, !!description && styles.inside]}>
      <View style={styles.words}>
        <View style={styles.mark}>
          <Image source={Images.checkCircleGreen} style={styles.check} />
          <AppText size={12} color={PALETTE.grey_500}>
            {translate('validWarranty')}
          </AppText>
        </View>
        <AppText weight="semi_bold">{warranty.warrantyName}</AppText>
        {!!warranty.interval && (
          <AppText size={12} color={PALETTE.grey_500}>
            {warranty.interval}
          </AppText>
        )}
      </View>
      <Photo
        url={warranty.icon}
        caller={IMAGE_OPTIMIZATION.CALLER.ADMIN}
        contentFit="contain"
        style={styles.logo}
      />
    </View>
  )
}

/**
 * "inside" comes after "banner" in the style array, so its smaller padding and grey background win
 * over the white card.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(16),
    padding: horizontalScale(16),
    borderRadius: 8,
    backgroundColor: PALETTE.WHITE,
  },
  inside: { padding: horizontalScale(12), backgroundColor: PALETTE.GREY_100 },
  words: { flex: 1, gap: verticalScale(2) },
  mark: { flexDirection: 'row', alignItems: 'center', gap: 6, marginBottom: verticalScale(4) },
  check: { width: 16, height: 16 },
  logo: { width: horizontalScale(55), height: horizontalScale(48) },
})
