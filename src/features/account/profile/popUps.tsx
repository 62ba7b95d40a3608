import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useMoney } from '#/app/helpers/money'
import { requestDeleteUser } from '#/data/actions'
import { useDispatch } from '#/data/store'
import { useUser } from '#/data/user'
import { AppButton } from '#/design/AppButton'
import { AppIcon, ICONS } from '#/design/AppIcon'
import { AppText } from '#/design/AppText'
import { DragSheet } from '#/design/DragSheet'
import { RED_INK } from '#/design/inks'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, PALETTE, SHADOWS, verticalScale } from '#/design/tokens'
import { underWayQuery } from '#/features/orders/shared/underWayQuery'
import { walletQuery } from '#/features/wallet/shared/queries'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'

/** The sheet behind the profile's menu button. Its one entry leads to the deletion of the account. */
export function useMoreMenuPopUp() {
  const [shown, setShown] = useState<'menu' | 'delete'>()
  const close = () => setShown(undefined)
  return {
    isPopUpOpen: shown !== undefined,
    onShowPopUp: () => setShown('menu'),
    renderPopUp: () => (
      <>
        <DragSheet isVisible={shown === 'menu'} onClose={close} title={translate('myProfile')} hidesTitle>
          <PressNativeTouchable
            testID="btnDeleteAccount"
            onPress={() => setShown('delete')}
            style={styles.card}
          >
            <AppIcon name={ICONS.trash} size={22} color={COLORS.red} />
            <AppText size={18} weight="bold" color={COLORS.red}>
              {translate('deleteAccount')}
            </AppText>
          </PressNativeTouchable>
        </DragSheet>
        <DragSheet
          isVisible={shown === 'delete'}
          onClose={close}
          title={translate('deleteYourAccount')}
          hidesTitle
        >
          <DeletionQuestion onClose={close} />
        </DragSheet>
      </>
    ),
  }
}

function DeletionQuestion({ onClose }: { onClose: () => void }) {
  const dispatch = useDispatch()
  const userId = useUser()?._id
  // Read before the question can be answered.
  const wallet = useQuery(walletQuery(userId))
  const underWay = useQuery(underWayQuery(userId))
  const money = useMoney()
  const balance = wallet.data?.totalBalance ?? 0
  const { orders = 0, bids = 0 } = underWay.data ?? {}
  const losses = [
    balance > 0 && translate('walletBeforeDeletion', { amount: money(balance) }),
    orders > 0 && translate('ordersBeforeDeletion', { count: orders }),
    bids > 0 && translate('bidsBeforeDeletion', { count: bids }),
  ].filter((text) => text !== false)

  function changeMind() {
    onClose()
    navigate('ProductsScreen')
  }

  return (
    <View style={styles.question}>
      <AppIcon name={ICONS.trash} size={22} color={COLORS.red} />
      <AppText accessibilityRole="header" size={16} weight="medium" align="center">
        {translate('deleteYourAccount')}
      </AppText>
      <AppText size={16} align="center" color={PALETTE.grey_600}>
        {translate('deleteAccountWarning')}
      </AppText>
      {losses.map((text) => (
        <AppText key={text} testID="txtLoss" size={16} weight="medium" align="center" color={RED_INK}>
          {text}
        </AppText>
      ))}
      <AppButton
        testID="btnConfirmDeleteAccount"
        variant="danger"
        title={translate('deleteAccount')}
        disabled={!userId || wallet.isLoading || underWay.isLoading}
        onPress={() => userId && dispatch(requestDeleteUser({ userId }))}
      />
      <AppButton variant="plain" title={translate('changedMind')} onPress={changeMind} />
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    ...SHADOWS.S_SHADOW,
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: horizontalScale(10),
    margin: horizontalScale(20),
    borderRadius: 8,
    backgroundColor: COLORS.white,
  },
  question: { alignItems: 'center', gap: verticalScale(14), padding: horizontalScale(30) },
})
