/*
 * Lays out a title over a horizontally scrolling row of the elements it is given, or a placeholder
 * while they load. It keeps no state, and presses are the children's own affair.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { ScrollView } from '#/platform/lists'

import { VelmoBrandsLoading } from '../explore/Loaders'

type Props = {
  title: string
  titleID: string
  testID: string
  /**
   * Replaces the title as well as the row, because the placeholder draws a title bar of its own.
   */
  isLoading: boolean
  /** The brands or models to choose from. */
  children: ReactNode[]
}

/** A titled row of chips. */
export function ShopBy({ title, titleID, testID, isLoading, children }: Props) {
  if (isLoading) return <VelmoBrandsLoading />
  // An empty array still leaves the title standing.
  return (
    <View>
      <AppText
        testID={titleID}
        accessibilityRole="header"
        size={14}
        weight="semi_bold"
        color={PALETTE.grey_500}
        style={styles.title}
      >
        {title}
      </AppText>
      <ScrollView
        testID={testID}
        horizontal
        overScrollMode="never"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
      >
        {children}
      </ScrollView>
    </View>
  )
}

/**
 * The row's inset is padding inside the scrolled content, so chips can slide up to the screen's
 * edge.
 */
const styles = StyleSheet.create({
  title: {
    marginHorizontal: horizontalScale(16),
    marginBottom: verticalScale(12),
    lineHeight: normalizeFontSize(20),
  },
  row: { gap: horizontalScale(8), paddingHorizontal: horizontalScale(16) },
})
