/*
 * Renders a centred footer with two touchables around a line of text: the first copies the product
 * id, the second calls sendWhatsApp without an argument. The WhatsApp image is looked up in Images
 * by a key that depends on the language, so both keys have to exist there. The icons carry the
 * test ids, and a press on them reaches the touchable around them.
 */
import { Image, StyleSheet, View } from 'react-native'

import { sendWhatsApp } from '#/app/helpers/whatsApp'
import type { Id } from '#/data/records'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'

import { copyProductId } from '../shared/copyProductId'

/** The product's id, for whoever writes to the support, and the way there. */
export const VelmoContactFooter = ({ productId }: { productId: Id }) => (
  <View style={styles.footer}>
    <PressNativeTouchable
      accessibilityLabel={`${translate('copy')} ${translate('productId')}`}
      onPress={() => copyProductId(productId)}
      style={styles.id}
    >
      <AppText testID="txtProductID" size={12} color={PALETTE.grey_400}>
        {translate('productId')}: <AppText color={PALETTE.grey_600}>{productId}</AppText>
      </AppText>
      <Image testID="iconCopy" source={Images.copyToClipboard} style={styles.copy} />
    </PressNativeTouchable>
    <AppText testID="txtContactUs" size={12} color={PALETTE.grey_400}>
      {translate('faqContactUS')}
    </AppText>
    <PressNativeTouchable
      accessibilityRole="link"
      accessibilityLabel="WhatsApp"
      onPress={() => sendWhatsApp()}
      style={styles.chat}
    >
      <Image
        testID="iconWhatsapp"
        source={Images[byLanguage('whatsapp', 'whatsappAr')]}
        style={styles.whatsApp}
      />
    </PressNativeTouchable>
  </View>
)

/**
 * The copy icon is 15 high and the WhatsApp image 26, too low to hit easily, so minHeight 44 on
 * both touchables enlarges the area that takes the press.
 */
const styles = StyleSheet.create({
  footer: { alignItems: 'center', paddingVertical: verticalScale(16), backgroundColor: PALETTE.WHITE },
  id: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 6 },
  copy: { width: 13, height: 15 },
  chat: { minHeight: 44, justifyContent: 'center' },
  whatsApp: { width: 98, height: 26 },
})
