import { useQuery } from '@tanstack/react-query'
import type { Ref } from 'react'
import { StyleSheet, View } from 'react-native'

import { readPaidFees, unusedFee } from '#/data/listingFee'
import { useParam } from '#/data/store'
import { useUser } from '#/data/user'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { Modalize, type ModalizeRef } from '#/design/Modalize'
import { APP_COLORS, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { windowSize } from '#/platform/window'

type ConfirmProps = { onPressYes: () => void; onPressNo: () => void }

/** Asks whether the listing is to be given up. */
function ConfirmCancelModal({ onPressYes, onPressNo }: ConfirmProps) {
  const { data: paid = [] } = useQuery({
    queryKey: ['Paid Fees', useUser()?._id],
    queryFn: readPaidFees,
    gcTime: 0,
  })
  const hasFee = unusedFee(paid, useParam('drafts')) !== undefined
  return (
    <View testID="modalCancelConfirmation" style={styles.content}>
      <AppText
        testID="txtModalTitle"
        accessibilityRole="header"
        size={18}
        weight="bold"
        color={APP_COLORS.errorRed}
      >
        {translate('cancelList')}
      </AppText>
      <AppText testID="txtModalSubTitle" align="center">
        {translate('ifYouProceed')}
      </AppText>
      {hasFee && (
        <AppText testID="txtFeeStays" align="center" weight="medium">
          {translate('paidFeeStays')}
        </AppText>
      )}
      <AppButton testID="btnNo" variant="plain" title={translate('noKeep')} onPress={onPressNo} />
      <AppButton
        testID="btnYes"
        variant="danger"
        title={translate('yesCancel')}
        onPress={onPressYes}
        style={styles.yes}
      />
    </View>
  )
}

/** The same question in the sheet that every listing step can open. */
export const CancelSheet = ({ ref, ...answers }: ConfirmProps & { ref: Ref<ModalizeRef> }) => (
  <Modalize ref={ref} modalHeight="35%">
    <ConfirmCancelModal {...answers} />
  </Modalize>
)

const styles = StyleSheet.create({
  content: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: verticalScale(8),
    paddingHorizontal: '6%',
  },
  yes: { width: windowSize.width * 0.8 },
})
