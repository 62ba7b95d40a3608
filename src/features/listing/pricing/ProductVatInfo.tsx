/*
 * Prints the VAT text of the selling method and a link below it that calls setCollapsedParent;
 * whether the questions are open is the parent's state.
 */
import { StyleSheet, View } from 'react-native'

import type { SellingService } from '#/data/sellingService'
import { AppText } from '#/design/AppText'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, PALETTE } from '#/design/tokens'

type Props = { sellingMethod: SellingService; setCollapsedParent: () => void }

/** What the price covers, with the way to the questions about it. */
export const ProductVatInfo = ({ sellingMethod, setCollapsedParent }: Props) => (
  <View>
    <AppText testID="txtPriceDetails" size={12} color={COLORS.grayText2}>
      {sellingMethod.vatText}
    </AppText>
    <PressNativeTouchable testID="btnReadMore" onPress={setCollapsedParent} style={styles.link}>
      <AppText testID="txtReadMore" size={13} weight="medium" style={styles.underlined}>
        {sellingMethod.readMore}
      </AppText>
    </PressNativeTouchable>
  </View>
)

/**
 * The link is 44 high to be easy to hit, and aligned to the start so that the empty space beside
 * the words does not react to presses.
 */
const styles = StyleSheet.create({
  link: { minHeight: 44, alignSelf: 'flex-start', justifyContent: 'center' },
  underlined: { textDecorationLine: 'underline', color: PALETTE.BRAND_COLOR },
})
