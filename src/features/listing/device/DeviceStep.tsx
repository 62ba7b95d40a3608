import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { FreshChatButton } from '#/app/components/FreshChatButton'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { horizontalScale, verticalScale } from '#/design/tokens'
import { VelmoLoader } from '#/design/VelmoLoader'
import { translate } from '#/i18n/translate'
import { config } from '#/platform/config'
import { openURL } from '#/platform/linking'

import { ListingStep, Step, Title } from '../kit/ListingStep'

type Props = {
  step: number
  title: string
  isLoading: boolean
  /** Nothing to choose from: the shared empty block stands in place of the grid. */
  isEmpty?: boolean
  /** Nothing came from the server, which the block then says. */
  noAnswer: boolean
  /** Asks the server again. */
  onRetry: () => void
  canCancel?: boolean
  onBack?: () => void
  children: ReactNode
}

/** One of the three steps in which the seller says which device it is. */
export const DeviceStep = ({
  step,
  title,
  isLoading,
  isEmpty = false,
  noAnswer,
  onRetry,
  children,
  ...frame
}: Props) => (
  <>
    <ListingStep testID="screenSellNowDeviceType" title={translate('deviceType')} stage={1} {...frame}>
      <View style={styles.head}>
        <Step step={step} />
        <Title title={title} />
      </View>
      {!isEmpty && <View style={styles.grid}>{children}</View>}
      {isEmpty && !isLoading && (
        <ListEmptyComponent
          noAnswer={noAnswer}
          message={translate('noCategoriesFound')}
          buttonTitle={translate('tryAgain')}
          onPress={onRetry}
        />
      )}
    </ListingStep>
    <FreshChatButton noBottomBar />
    <VelmoLoader isVisible={isLoading} isReading />
  </>
)

/** Whether the store still holds the list from before this step. Only an answer replaces it. */
export function useNoAnswer(list: unknown) {
  const [before] = useState(list)
  return list === before
}

/** A form for devices that the catalogue lacks. */
export const openMissingDevice = () => openURL(config.NOT_FOUND_DEVICE_URL)

const styles = StyleSheet.create({
  head: { gap: verticalScale(4), paddingHorizontal: horizontalScale(16), paddingBottom: verticalScale(16) },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: horizontalScale(12),
    paddingHorizontal: horizontalScale(16),
    paddingBottom: verticalScale(24),
  },
})
