import { useNavigation } from '@react-navigation/native'
import { type ReactNode, useEffect } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { sendWhatsApp } from '#/app/helpers/whatsApp'
import { requestProductDetails } from '#/data/older/actions'
import { useDispatch, useParam } from '#/data/store'
import { useDraft } from '#/data/useDraft'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { Screen } from '#/design/Screen'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import type { Navigation } from '#/navigation/params'

/** Tells the seller what follows a sale, and where to learn more. */
export function CongratsScreen() {
  const dispatch = useDispatch()
  const navigation = useNavigation<Navigation>()
  const product_id = useDraft()?.answer?.product_id
  const held = useParam('product')
  // Until the reply is there, the store may hold another listing.
  const product = held?._id === product_id ? held : undefined

  useEffect(() => {
    if (product_id) dispatch(requestProductDetails(product_id, navigation, true))
  }, [dispatch, navigation, product_id])

  return (
    <Screen
      testID="screenCongrats"
      background={COLORS.viewGray}
      style={styles.content}
      footer={
        <View style={styles.buttons}>
          <AppButton
            testID="btnCallUs"
            variant="outline"
            title={translate('CallUs')}
            iconAct={Images.callUs}
            iconStyle={styles.icon}
            onPress={() => sendWhatsApp()}
            style={styles.button}
          />
          <AppButton
            testID="btnContinue"
            title={translate('Continue')}
            onPress={() => product && navigate('ProductDetailsScreen', { id: product._id })}
            style={styles.button}
          />
        </View>
      }
    >
      <View style={styles.header}>
        <Image source={Images.iconsRight} style={styles.confetti} />
        <AppText accessibilityRole="header" size={20} weight="bold" align="center" style={styles.text}>
          {translate('congratulations')}
        </AppText>
        <Image source={Images.iconsLeft} style={styles.confetti} />
      </View>
      <Row picture={Images.shipper}>
        {`${translate('ifYourDevice').trim()} `}
        <Highlight>{translate('24Hours')}</Highlight>
        {` ${translate('velmoCoversShip')}`}
      </Row>
      <Row picture={Images.wallet} isTurned>
        {`${translate('afterTheBuyer')} `}
        <Highlight>{translate('within24Hours')}</Highlight>
      </Row>
      <Row picture={Images.human}>
        {`${translate('youCanKnow').trim()} `}
        <AppText
          testID="linkSellingInstructions"
          accessibilityRole="link"
          size={16}
          weight="bold"
          color={COLORS.primaryBlue}
          onPress={() => product && navigate('SellingInstructions', { product })}
          style={styles.link}
        >
          {translate('fromHere')}
        </AppText>
      </Row>
    </Screen>
  )
}

const Highlight = ({ children }: { children: string }) => (
  <AppText size={16} weight="medium" color={COLORS.primaryBlue}>
    {children}
  </AppText>
)

type RowProps = { picture: number; isTurned?: boolean; children: ReactNode }

const Row = ({ picture, isTurned = false, children }: RowProps) => (
  <View style={[styles.row, isTurned && styles.turned]}>
    <AppText size={16} align="center" style={styles.text}>
      {children}
    </AppText>
    <Image source={picture} style={styles.picture} />
  </View>
)

const styles = StyleSheet.create({
  content: { gap: verticalScale(24), padding: horizontalScale(16) },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: verticalScale(24) },
  confetti: { width: 30, height: 30, resizeMode: 'contain' },
  text: { flex: 1 },
  row: {
    minHeight: 120,
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(12),
    padding: horizontalScale(14),
    borderRadius: 10,
    backgroundColor: PALETTE.WHITE,
  },
  turned: { flexDirection: 'row-reverse' },
  picture: { width: 90, height: 90, resizeMode: 'contain' },
  link: { textDecorationLine: 'underline' },
  buttons: { flexDirection: 'row', gap: horizontalScale(12), padding: horizontalScale(16) },
  button: { flex: 1, width: undefined },
  icon: { width: 24, height: 24, marginStart: 8, resizeMode: 'contain' },
})
