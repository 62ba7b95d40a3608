import { StyleSheet, View } from 'react-native'

import type { Id } from '#/data/records'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'

import { Dot, SellerChip } from './marks'
import { USUAL_RATE } from './rating'

type Props = { id: Id; name: string; rate: number | undefined }

/** A shop that sells through the marketplace, and the way to its profile. */
export const MerchantCard = ({ id, name, rate }: Props) => (
  <View style={styles.card}>
    <View style={styles.row}>
      <Avatar letter={name.charAt(0)} />
      <View style={styles.texts}>
        <AppText testID="txtListedBy" size={12} color={PALETTE.grey_500}>
          {translate('listedBy')}
        </AppText>
        <AppText testID="txtSellerName" size={16} weight="semi_bold" numberOfLines={1}>
          {name}
        </AppText>
        <View style={styles.marks}>
          <SellerChip
            icon={Images.jewel}
            iconTestID="imgJewel"
            title={translate('velmoMerchant')}
            testID="txtVelmoMerchant"
          />
          <Dot />
          <AppText testID="txtRatingValue" size={12} weight="medium">
            {rate || USUAL_RATE}
          </AppText>
          <AppImage testID="iconStar" source={Images.starTrackProduct} style={styles.star} />
        </View>
      </View>
    </View>
    <PressNativeTouchable
      onPress={() => navigate('SellerProfileScreen', { sellerId: id })}
      style={styles.button}
    >
      <AppText testID="txtViewProfile" size={14} weight="medium" color={PALETTE.BRAND_COLOR} align="center">
        {translate('viewProfile')}
      </AppText>
    </PressNativeTouchable>
  </View>
)

const Avatar = ({ letter }: { letter: string }) => (
  <View style={styles.avatar}>
    <AppText size={20} weight="semi_bold" color={PALETTE.BRAND_COLOR} align="center">
      {letter}
    </AppText>
    <View style={styles.badge}>
      <AppImage source={Images.jewel} tintColor={PALETTE.WHITE} contentFit="contain" style={styles.jewel} />
    </View>
  </View>
)

const AVATAR = horizontalScale(51)
const BADGE = horizontalScale(20)

const styles = StyleSheet.create({
  card: {
    gap: verticalScale(14),
    marginHorizontal: horizontalScale(16),
    padding: horizontalScale(14),
    borderRadius: 12,
    backgroundColor: PALETTE.GREY_100,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(14) },
  texts: { flex: 1 },
  marks: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(6), marginTop: verticalScale(4) },
  star: { width: horizontalScale(12), height: horizontalScale(12) },
  avatar: {
    width: AVATAR,
    height: AVATAR,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: AVATAR / 2,
    backgroundColor: PALETTE.BRAND_LIGHTER,
  },
  badge: {
    position: 'absolute',
    bottom: -2,
    end: -4,
    width: BADGE,
    height: BADGE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: PALETTE.WHITE,
    borderRadius: BADGE / 2,
    backgroundColor: PALETTE.BRAND_COLOR,
  },
  jewel: { width: horizontalScale(10), height: horizontalScale(10) },
  button: {
    minHeight: 44,
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: PALETTE.BRAND_COLOR,
    borderRadius: 22,
  },
})
