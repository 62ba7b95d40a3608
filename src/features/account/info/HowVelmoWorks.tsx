import { StyleSheet, View } from 'react-native'

import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { HeaderWithBack } from '#/design/HeaderWithBack'
import { Images } from '#/design/images'
import { Screen } from '#/design/Screen'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { goBack } from '#/navigation/navigate'

const steps = () => [
  { id: '1', idAr: '١', text: translate('hvw1'), image: Images.hvw1 },
  { id: '2', idAr: '٢', text: translate('hvw2'), image: Images.hvw2 },
  { id: '3', idAr: '٣', text: translate('hvw3'), image: Images.hvw3 },
  { id: '4', idAr: '٤', text: translate('hvw4'), image: Images.hvw4 },
  { id: '5', idAr: '٥', text: translate('hvw5'), image: Images.hvw5 },
]

/** How a sale runs, from the payment to the payout. The steps alternate between the sides. */
export const HowVelmoWorks = () => (
  <Screen
    testID="screenHowVelmoWorks"
    header={<HeaderWithBack title={translate('howVelmoWorks')} onBackPressHandler={() => goBack()} />}
    style={styles.content}
  >
    {steps().map(({ id, idAr, text, image }, index) => (
      <View key={id} style={[styles.card, index % 2 === 1 && styles.mirrored]}>
        <View style={[styles.badge, index % 2 === 1 ? styles.atEnd : styles.atStart]}>
          <AppText testID="txtCount" size={14} weight="bold" align="center">
            {byLanguage(id, idAr)}
          </AppText>
        </View>
        <AppText testID="txtHowVelmoWorksPointer" size={13} style={styles.text}>
          {text}
        </AppText>
        <AppImage testID="iconVelmoWorking" source={image} contentFit="contain" style={styles.picture} />
      </View>
    ))}
  </Screen>
)

const styles = StyleSheet.create({
  content: { gap: verticalScale(30), paddingHorizontal: '5%', paddingVertical: verticalScale(30) },
  card: {
    minHeight: 100,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: horizontalScale(15),
    borderRadius: 12,
    backgroundColor: PALETTE.GREY_100,
  },
  mirrored: { flexDirection: 'row-reverse' },
  badge: {
    position: 'absolute',
    top: -9,
    width: 26,
    height: 26,
    justifyContent: 'center',
    borderRadius: 13,
    backgroundColor: COLORS.secondaryGreen,
  },
  atStart: { start: 30 },
  atEnd: { end: 30 },
  text: { flex: 1 },
  picture: { width: '42%', height: 110, marginVertical: -10 },
})
