import { Image, StyleSheet, View } from 'react-native'

import { sendWhatsApp } from '#/app/helpers/whatsApp'
import { AppText } from '#/design/AppText'
import { FoldingCard } from '#/design/FoldingCard'
import { HeaderWithBack } from '#/design/HeaderWithBack'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { Screen } from '#/design/Screen'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { goBack } from '#/navigation/navigate'

import { creditBalanceStatus, type FaqEntry, securityFees, wallet } from './entries'

export const WalletFAQ = () => (
  <Screen
    testID="screenWalletFAQ"
    background={PALETTE.GREY_100}
    header={<HeaderWithBack title={translate('wallet.faq')} onBackPressHandler={() => goBack()} />}
    style={styles.content}
  >
    <Section title={translate('wallet.faqWallet')} entries={wallet} />
    <Section title={translate('wallet.faqSecurityFees')} entries={securityFees} />
    <Section title={translate('wallet.faqCreditBalance')} entries={creditBalanceStatus} />
    <PressNativeTouchable onPress={() => void sendWhatsApp()} style={styles.contact}>
      <Image source={Images.callUs} style={styles.icon} />
      <AppText size={12} weight="medium" color={COLORS.primaryBlue}>
        {translate('wallet.needHelpContactUs')}
      </AppText>
    </PressNativeTouchable>
  </Screen>
)

const Section = ({ title, entries }: { title: string; entries: readonly FaqEntry[] }) => (
  <View>
    <AppText
      accessibilityRole="header"
      size={18}
      weight="bold"
      color={COLORS.primaryBlue}
      style={styles.title}
    >
      {title}
    </AppText>
    {entries.map(({ id, question, questionAr, answer, answerAr }) => (
      <FoldingCard key={id} title={byLanguage(question, questionAr)} style={styles.card}>
        {byLanguage(answer, answerAr)}
      </FoldingCard>
    ))}
  </View>
)

const styles = StyleSheet.create({
  content: { paddingHorizontal: horizontalScale(18), paddingBottom: verticalScale(40) },
  title: { marginVertical: verticalScale(12) },
  card: {
    marginBottom: verticalScale(8),
    paddingHorizontal: horizontalScale(14),
    borderBottomWidth: 0,
    borderRadius: 10,
    backgroundColor: COLORS.white,
  },
  contact: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: horizontalScale(8),
    marginTop: verticalScale(15),
  },
  icon: { width: 22, height: 22, resizeMode: 'contain' },
})
