/*
 * Supplies what a profile tab shows in place of rows. The picture with a title stands for a list
 * that was read and is empty, while the error flags of the list and of the seller's info lead to a
 * retry or to nothing.
 */
import { StyleSheet, View } from 'react-native'

import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'

import type { SellerQuery } from '../useMerchantSellerQuery'

export const NoDataFound = ({ title }: { title: string }) => (
  <View style={styles.block}>
    <AppImage testID="imgNoData" source={Images.NoDataFound} style={styles.image} />
    <AppText testID="txtNoData" size={14} color={PALETTE.grey_500} align="center">
      {title}
    </AppText>
  </View>
)

/**
 * `list` is one of the two lists of the query, so both tabs share the same choice.
 */
type EmptyProps = { seller: SellerQuery; list: SellerQuery['listings' | 'reviews']; title: string }

/** A tab without rows: there are none, or they could not be read. */
export function EmptyTab({ seller, list, title }: EmptyProps) {
  if (!list.isLoadingError) return <NoDataFound title={title} />
  // The same is said above the tabs.
  if (seller.isSellerInfoError) return null
  // Only the list has failed here, so the press calls that list's own `refetch`.
  return <ListEmptyComponent noAnswer onPress={list.refetch} />
}

const styles = StyleSheet.create({
  block: {
    alignItems: 'center',
    gap: verticalScale(16),
    marginTop: verticalScale(50),
    marginHorizontal: horizontalScale(32),
  },
  image: { width: horizontalScale(130), height: horizontalScale(130) },
})
