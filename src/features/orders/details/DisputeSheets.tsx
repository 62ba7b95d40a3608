/*
 * Carries a dispute from the question to its confirmation. The page opens the first sheet through
 * the ref it passes in; the button there sends the request, and the second sheet opens once the
 * dispute is known to be raised. A failure closes the question and shows the reason. Either way
 * the page is told afterwards, so that it can read the order again.
 */
import { type ReactNode, type RefObject, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { MixpanelParams } from '#/constants/events'
import { type ApiEnvelopeV1, type ApiError, postAPI, resultOf } from '#/data/http'
import type { Id } from '#/data/records'
import { recover } from '#/data/recover'
import { V1 } from '#/data/url'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { Modalize, type ModalizeRef } from '#/design/Modalize'
import { showError } from '#/design/showError'
import { horizontalScale, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { mixpanel } from '#/platform/analytics'
import { crash } from '#/platform/crash'

import { readOrderStatus } from '../shared/useOrderDetailsQuery'

type Props = {
  orderId: Id
  /** The sheet that asks whether to raise a dispute. */
  question: RefObject<ModalizeRef | null>
  /** The server has answered, or nobody knows what became of the dispute. */
  onAnswer: () => void
}

/** Asks before a dispute is raised, and confirms it once the server has taken it. */
export function DisputeSheets({ orderId, question, onAnswer }: Props) {
  // Stays inside this component, unlike the question's ref, because nothing but a raised dispute
  // opens this sheet.
  const confirmation = useRef<ModalizeRef>(null)
  const [isSending, setSending] = useState(false)

  async function raise() {
    mixpanel.track(MixpanelParams.Dispute)
    crash.log(MixpanelParams.Dispute)
    setSending(true)
    try {
      const body = { order_id: orderId, return_reason: 'default' }
      // The second argument asks for the order's status: "disputed" shows that the server took the
      // request even if its reply got lost, so the buyer sees the confirmation and not an error.
      await recover(
        resultOf(postAPI<ApiEnvelopeV1>(`${V1}order/cancel`, body)),
        async () => (await readOrderStatus(orderId)) === 'disputed',
      )
      // The confirmation opens from the callback of close, so the two sheets are not opened over
      // each other.
      question.current?.close(() => confirmation.current?.open())
    } catch (error) {
      question.current?.close()
      showError((error as ApiError).reason)
    }
    // Runs after success and failure alike, since the catch above does not throw again; otherwise
    // the button would keep its loading state.
    setSending(false)
    onAnswer()
  }

  return (
    <>
      <Modalize ref={question}>
        <Sheet title={translate('raiseDisputeQuestion')}>
          <AppButton
            testID="btnConfirmDispute"
            title={translate('iWantToRaiseDispute')}
            loading={isSending}
            onPress={raise}
          />
          <BackToOrder onPress={() => question.current?.close()} />
        </Sheet>
      </Modalize>
      <Modalize ref={confirmation}>
        <Sheet title={translate('sorryToHearDispute')}>
          <AppText align="center">{translate('receiveMessageDispute')}</AppText>
          <BackToOrder onPress={() => confirmation.current?.close()} />
        </Sheet>
      </Modalize>
    </>
  )
}

const Sheet = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.sheet}>
    <AppText accessibilityRole="header" size={18} weight="semi_bold" align="center">
      {title}
    </AppText>
    {children}
  </View>
)

const BackToOrder = ({ onPress }: { onPress: () => void }) => (
  <AppButton
    testID="btnBackToOrder"
    variant="outline"
    title={translate('backToOrderSummary')}
    onPress={onPress}
  />
)

const styles = StyleSheet.create({
  sheet: {
    gap: verticalScale(16),
    paddingVertical: verticalScale(32),
    paddingHorizontal: horizontalScale(24),
  },
})
