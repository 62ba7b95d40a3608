import { Image, StyleSheet, View } from 'react-native'

import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { Screen } from '#/design/Screen'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import type { PlainKey } from '#/i18n/keys'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import type { ScreenProps } from '#/navigation/params'
import { config } from '#/platform/config'
import { crash } from '#/platform/crash'
import { openURL } from '#/platform/linking'

/** The texts before, in and after the coloured part. */
type Texts = readonly [before: PlainKey | '', coloured: PlainKey, after: PlainKey]

const HINTS = [
  {
    picture: 'deleteProduct',
    color: COLORS.red,
    english: ['', 'delTheProduct', 'ifItIsSold'],
    arabic: ['delTheProductAr1', 'delTheProductAr2', 'delTheProductAr3'],
  },
  {
    picture: 'renewProduct',
    color: '#0B7A7A',
    english: ['weHideYourProduct', 'Renew', 'thisWay'],
    arabic: ['weHideYourProductAr1', 'weHideYourProductAr2', 'weHideYourProductAr3'],
  },
  {
    picture: 'actsProduct',
    color: '#0B7A7A',
    english: ['youCan', 'acceptOrReject', 'buyersBids'],
    arabic: ['youCanAr1', 'youCanAr2', 'youCanAr3'],
  },
] as const

const contactUsHandler = () => openURL(config.VELMO_WHATSAPP ?? '').catch(crash.recordError)

/** Shows in pictures what a seller can do with a listing. */
export function SellingInstructions({ route }: ScreenProps<'SellingInstructions'>) {
  const id = route.params?.product?._id
  return (
    <Screen
      testID="screenSellingInstructions"
      background={COLORS.viewGray}
      style={styles.content}
      footer={
        <View style={styles.buttons}>
          <AppButton
            testID="btnQuestion"
            variant="outline"
            title={translate('haveAQuestion')}
            title2={byLanguage(translate('callUs').trim(), undefined)}
            iconAct={Images.callUs}
            iconStyle={styles.icon}
            onPress={contactUsHandler}
            style={styles.button}
          />
          <AppButton
            testID="btnClear"
            title={translate('Clear')}
            onPress={() => id && navigate('ProductDetailsScreen', { id })}
            style={styles.button}
          />
        </View>
      }
    >
      <View style={styles.header}>
        <AppText
          accessibilityRole="header"
          size={20}
          weight="bold"
          color={COLORS.primaryBlue}
          style={styles.text}
        >
          {translate('sellingInstructions')}
        </AppText>
        <Image source={Images.receiveMoney} style={styles.money} />
      </View>
      <View style={styles.row}>
        <Image source={Images.tabBottom} style={styles.picture} />
        <Image source={Images.line} style={styles.line} />
        <Image source={Images.tabView} style={styles.picture} />
      </View>
      {HINTS.map(({ picture, color, ...texts }) => {
        const [before, marked, after] = byLanguage<Texts>(texts.english, texts.arabic)
        return (
          <View key={picture} style={styles.row}>
            <AppText size={13} weight="bold" align="center" style={styles.text}>
              {before && `${translate(before).trim()} `}
              <AppText size={13} weight="bold" color={color}>
                {translate(marked)}
              </AppText>
              {` ${translate(after).trim()}`}
            </AppText>
            <Image source={Images[picture]} style={styles.picture} />
          </View>
        )
      })}
    </Screen>
  )
}

const styles = StyleSheet.create({
  content: { gap: verticalScale(16), padding: horizontalScale(16) },
  header: { flexDirection: 'row', alignItems: 'center' },
  text: { flex: 1 },
  money: { width: 80, height: 80, resizeMode: 'contain' },
  row: {
    minHeight: 110,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: horizontalScale(8),
    padding: horizontalScale(12),
    borderRadius: 10,
    backgroundColor: PALETTE.WHITE,
  },
  picture: { width: '44%', height: 80, resizeMode: 'contain' },
  line: { flex: 1, height: 20, resizeMode: 'contain' },
  buttons: { flexDirection: 'row', gap: horizontalScale(12), padding: horizontalScale(16) },
  button: { flex: 1, width: undefined },
  icon: { width: 24, height: 24, marginStart: 8, resizeMode: 'contain' },
})
