import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'

import { MixpanelParams } from '#/constants/events'
import { AppButton } from '#/design/AppButton'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { horizontalScale, verticalScale } from '#/design/tokens'
import { VelmoLoader } from '#/design/VelmoLoader'
import { translate } from '#/i18n/translate'
import { mixpanel } from '#/platform/analytics'

import { VelmoListingPricingFAQ } from '../editor/VelmoListingPricingFAQ'
import { ListingStep } from '../kit/ListingStep'

type Props = {
  testID: string
  title: string
  /** Without the market there is no price to choose, only another try. */
  market: {
    isLoading: boolean
    noAnswer: boolean
    retry: () => void
    /** Where "Next" leads depends on what is known of the seller. */
    isSellerAwaited?: boolean
  }
  /** Changes the price of a listing that is on sale. */
  isEditing?: boolean
  areQuestionsOpen: boolean
  toggleQuestions: () => void
  onCancel?: () => void
  next: { testID?: string; title?: string; disabled: boolean; onPress: () => unknown }
  children: ReactNode
}

/** The frame of the price steps, with the questions about prices at its foot. */
export const PricingStep = ({ market, isEditing = false, next, children, ...props }: Props) => (
  <>
    <ListingStep
      testID={props.testID}
      title={props.title}
      stage={isEditing ? undefined : 4}
      onCancel={props.onCancel}
      onCancelled={() => mixpanel.track(MixpanelParams.Cancel_Listing_Selling_Details)}
      style={[styles.content, isEditing && styles.first]}
      footer={
        <VelmoListingPricingFAQ
          isCollapsedParent={!props.areQuestionsOpen}
          onPressCollapsedParent={props.toggleQuestions}
          ListFooterComponent={
            <AppButton
              testID="btnNext"
              title={translate('next')}
              {...next}
              disabled={next.disabled || market.isLoading || market.noAnswer}
              loading={market.isSellerAwaited}
              style={styles.next}
            />
          }
        />
      }
    >
      {market.noAnswer ? (
        <ListEmptyComponent noAnswer onPress={market.retry} />
      ) : (
        !market.isLoading && children
      )}
    </ListingStep>
    <VelmoLoader isVisible={market.isLoading} isReading />
  </>
)

const styles = StyleSheet.create({
  content: {
    gap: verticalScale(16),
    paddingHorizontal: horizontalScale(16),
    paddingBottom: verticalScale(24),
  },
  // The stages bring this room where they are shown.
  first: { paddingTop: verticalScale(24) },
  next: { width: '100%', borderRadius: 4 },
})
