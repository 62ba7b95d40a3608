/*
 * Draws the row of buttons on a listing card: edit the price, renew or reactivate, and delete. The
 * flags from the card decide which buttons show and how they look; delete is there in each case.
 * All of them report through one onPress with the name of the action, and the card decides what
 * that opens.
 */
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { GREEN_INK } from '#/design/inks'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, PALETTE } from '#/design/tokens'
import { translate } from '#/i18n/translate'

/**
 * The card stores renew and delete as the name of its open sheet and handles price on its own, so
 * a new action needs a place there as well.
 */
export type CardAction = 'price' | 'renew' | 'delete'

type Props = {
  isExpensive: boolean
  isOpeningEditor: boolean
  isIdle: boolean
  isDraft: boolean
  canRenew: boolean
  onPress: (action: CardAction) => unknown
}

/**
 * isIdle matters only together with canRenew, and isOpeningEditor only together with isExpensive.
 * With canRenew set, an idle listing gets the green button to reactivate, and another one the blue
 * button to renew.
 */
export const ListingActions = ({ isExpensive, isIdle, isDraft, canRenew, onPress, ...price }: Props) => (
  <View style={styles.row}>
    {isExpensive && (
      <Action
        testIDs={['btnEditPrice', 'iconEditPrice', 'txtBtnEditPrice']}
        icon={Images.editPenWhite}
        label={translate('editPriceText')}
        background={COLORS.primaryBlue}
        ink={COLORS.white}
        isBusy={price.isOpeningEditor}
        onPress={() => onPress('price')}
      />
    )}
    {canRenew && (
      <Action
        testIDs={['btnReactiveRenewProduct', 'iconReactiveRenewProduct', 'txtReactiveRenewProduct']}
        icon={isIdle ? Images.reactivateProduct : Images.renewIcon}
        label={translate(isIdle ? 'reactivate' : 'renew')}
        background={isIdle ? PALETTE.SUCCESS_LIGHTER : '#dcebfb'}
        ink={isIdle ? GREEN_INK : '#0B5CAD'}
        onPress={() => onPress('renew')}
      />
    )}
    <Action
      testIDs={['btnDelete', 'iconDeleteProduct', 'txtDeleteProduct']}
      icon={Images.trashIcon}
      label={translate(isDraft ? 'deleteTheDraft' : 'deleteTheProduct')}
      background="#fde5e5"
      ink="#B3261E"
      onPress={() => onPress('delete')}
    />
  </View>
)

type ActionProps = {
  testIDs: [button: string, icon: string, text: string]
  /**
   * A bundled image, which React Native represents by a number.
   */
  icon: number
  label: string
  background: string
  ink: string
  isBusy?: boolean
  onPress: () => unknown
}

/**
 * While busy, a spinner in the same ink takes the place of the icon, and the label stays.
 */
const Action = ({ testIDs: [button, image, text], icon, label, background, ink, ...press }: ActionProps) => (
  <PressNativeTouchable
    testID={button}
    accessibilityState={{ busy: press.isBusy }}
    onPress={press.onPress}
    style={[styles.action, { backgroundColor: background }]}
  >
    {press.isBusy ? (
      <ActivityIndicator size="small" color={ink} />
    ) : (
      <Image testID={image} source={icon} style={styles.icon} />
    )}
    <AppText testID={text} size={12} weight="medium" color={ink}>
      {label}
    </AppText>
  </PressNativeTouchable>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: horizontalScale(8), padding: horizontalScale(10), paddingTop: 0 },
  action: {
    flex: 1,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderRadius: 8,
  },
  icon: { width: 16, height: 16, resizeMode: 'contain' },
})
