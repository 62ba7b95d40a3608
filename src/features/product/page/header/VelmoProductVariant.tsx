import { StyleSheet } from 'react-native'

import { getVariants } from '#/app/helpers/products'
import type { Product } from '#/data/records'
import { AppText } from '#/design/AppText'
import { Skeleton } from '#/design/Skeleton'
import { horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { joinTexts } from '#/i18n/joinTexts'
import { windowSize } from '#/platform/window'

type Props = {
  item: Pick<Product, 'attributes'> | undefined
  isLoading: boolean
  /** Horizontal padding of the parents, subtracted from the maximum width. */
  outerHorizontalPadding?: number
}

/** The product's attributes in one line, such as its colour and storage. */
export function VelmoProductVariant({ item, isLoading, outerHorizontalPadding = 0 }: Props) {
  if (isLoading) return <Skeleton style={styles.toCome} />
  const maxWidth = Math.ceil(windowSize.width - (2 * START + outerHorizontalPadding))
  return (
    <AppText testID="txtProductVariant" numberOfLines={1} style={[styles.line, { maxWidth }]}>
      {joinTexts(getVariants(item), ' | ')}
    </AppText>
  )
}

const START = horizontalScale(28)
const HEIGHT = verticalScale(18)

const styles = StyleSheet.create({
  toCome: { width: '50%', height: HEIGHT, marginStart: horizontalScale(25) },
  line: {
    minHeight: HEIGHT,
    marginStart: START,
    fontSize: normalizeFontSize(12),
    lineHeight: HEIGHT,
    color: PALETTE.grey_400,
  },
})
