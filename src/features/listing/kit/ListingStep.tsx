import { type ComponentProps, type ReactNode, useRef } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { FreshChatButton } from '#/app/components/FreshChatButton'
import { AppText } from '#/design/AppText'
import { HeaderWithTitle } from '#/design/HeaderWithTitle'
import type { ModalizeRef } from '#/design/Modalize'
import { Screen } from '#/design/Screen'
import { PALETTE, verticalScale } from '#/design/tokens'
import { useBackButton } from '#/design/useBackButton'
import { translate } from '#/i18n/translate'
import { goBack } from '#/navigation/navigate'

import { cancelListing } from './cancelListing'
import { CancelSheet } from './CancelSheet'
import { AREA_HEIGHT, NextAndSaveAsDraft } from './NextFooter'
import { SellerDirectoryBanner, stagesUpTo } from './StageBanner'

type Props = {
  testID?: string
  title: string
  /** How many of the five stages are reached. A listing that is on sale already has none. */
  stage?: 1 | 2 | 3 | 4 | 5
  bannerColor?: string
  /** The first step has nothing to cancel yet. */
  canCancel?: boolean
  /** Leaves at once, where there is no listing to give up. */
  onCancel?: () => void
  /** What else happens when the seller is asked whether to cancel. */
  onAskToCancel?: () => void
  /** What else leaves by "Yes, cancel listing": an event, for example. */
  onCancelled?: () => void
  /** Without it, back leads to the screen before. The phone's own back does the same. */
  onBack?: () => void
  next?: ComponentProps<typeof NextAndSaveAsDraft>
  /** What stands at the foot where it isn't the Next button. */
  footer?: ReactNode
  /** The content brings a list of its own. */
  isFixed?: boolean
  style?: StyleProp<ViewStyle>
  /** Sheets, which lie over the screen. */
  sheets?: ReactNode
  children: ReactNode
}

/** The frame of a listing step: header with cancel, stages, content, and the way on. */
export function ListingStep({ title, stage, canCancel = true, next, children, ...props }: Props) {
  const cancelSheet = useRef<ModalizeRef>(null)
  const back = props.onBack ?? (() => goBack())
  useBackButton(() => {
    if (!props.onBack) return false
    props.onBack()
    return true
  })

  function askToCancel() {
    if (props.onCancel) return props.onCancel()
    props.onAskToCancel?.()
    cancelSheet.current?.open()
  }

  function cancel() {
    props.onCancelled?.()
    cancelSheet.current?.close(cancelListing)
  }

  return (
    <>
      <Screen
        testID={props.testID}
        isFixed={props.isFixed}
        style={props.style}
        header={
          <>
            <HeaderWithTitle
              title={title}
              hasBackButton
              onBackPressHandler={back}
              CommandButtonComponent={CancelText}
              onCommandPressHandler={canCancel ? askToCancel : undefined}
            />
            {stage && (
              <View style={styles.banner}>
                <SellerDirectoryBanner bannerItem={stagesUpTo(stage)} bgColor={props.bannerColor} />
              </View>
            )}
          </>
        }
        footer={next ? <NextAndSaveAsDraft {...next} /> : props.footer}
      >
        {children}
      </Screen>
      {next && <FreshChatButton extraPadding={AREA_HEIGHT} />}
      {canCancel && (
        <CancelSheet ref={cancelSheet} onPressYes={cancel} onPressNo={() => cancelSheet.current?.close()} />
      )}
      {props.sheets}
    </>
  )
}

const CancelText = () => <ButtonText text={translate('cancel')} />

/** The label of the header's command. */
export const ButtonText = ({ text }: { text: string }) => (
  <AppText testID="txtBtn" numberOfLines={1} weight="medium" color={PALETTE.BRAND_COLOR}>
    {text}
  </AppText>
)

/** "3 Of 8" */
export const Step = ({ step, total = 8 }: { step: number; total?: number }) => (
  <AppText testID="txtStep" size={12}>
    {`${step} ${translate('of')} ${total}`}
  </AppText>
)

export const Title = ({ title }: { title: string }) => (
  <AppText testID="txtTitle" accessibilityRole="header" size={18} weight="bold">
    {title}
  </AppText>
)

const styles = StyleSheet.create({ banner: { paddingVertical: verticalScale(12) } })
