import { StyleSheet } from 'react-native'

import { SCREEN_STATES } from '#/constants/tables'
import { AppImage } from '#/design/AppImage'
import { AppModalWithKeyboardAvoid } from '#/design/AppModal'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { ScrollView } from '#/platform/lists'

import { ReportForm } from './ReportForm'
import { ReportStatus } from './ReportStatus'
import type { Reporting } from './useReport'

type Props = {
  /** State from `useReport`. The owner keeps it, so that a reopened sheet shows the outcome. */
  report: Reporting
  isVisible: boolean
  onClose: () => void
  /** Uses the content's height instead of 70 % of the screen. */
  fitsContent?: boolean
}

/** The sheet to report a product to the marketplace's team. */
export function ReportSheet({ report, isVisible, onClose, fitsContent = false }: Props) {
  const { state, reason, setReason, reportListing, startOver } = report
  const isSent = state === SCREEN_STATES.SUCCESS

  function leave() {
    onClose()
    startOver()
  }

  return (
    <AppModalWithKeyboardAvoid
      isVisible={isVisible}
      closeModal={onClose}
      showTopBorder={false}
      backdropOpacity={0.7}
      accessibilityLabel={translate('listingReport')}
      style={!fitsContent && styles.sheet}
    >
      <ScrollView bounces={false} showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {isSent || state === SCREEN_STATES.ERROR ? (
          <ReportStatus isSent={isSent} onPress={isSent ? leave : startOver} />
        ) : (
          <ReportForm
            reason={reason}
            onChangeReason={setReason}
            isLoading={state === SCREEN_STATES.LOADING}
            onSend={reportListing}
            onCancel={onClose}
          />
        )}
      </ScrollView>
      <PressNativeTouchable
        testID="btnCloseReportModal"
        accessibilityLabel={translate('close')}
        onPress={leave}
        style={styles.close}
      >
        <AppImage
          testID="iconCloseModal"
          source={Images.close}
          contentFit="contain"
          style={styles.closeIcon}
        />
      </PressNativeTouchable>
    </AppModalWithKeyboardAvoid>
  )
}

const styles = StyleSheet.create({
  sheet: { flexShrink: 1, height: verticalScale(568) },
  content: { flexGrow: 1, padding: horizontalScale(16) },
  close: {
    position: 'absolute',
    top: horizontalScale(16),
    end: horizontalScale(8),
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  closeIcon: { width: horizontalScale(14), height: horizontalScale(14), tintColor: PALETTE.grey_600 },
})
