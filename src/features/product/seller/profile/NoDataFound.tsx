import { StyleSheet, View } from 'react-native'

import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'

export const NoDataFound = ({ title }: { title: string }) => (
  <View style={styles.block}>
    <AppImage testID="imgNoData" source={Images.NoDataFound} style={styles.image} />
    <AppText testID="txtNoData" size={14} color={PALETTE.grey_500} align="center">
      {title}
    </AppText>
  </View>
)

const styles = StyleSheet.create({
  block: {
    alignItems: 'center',
    gap: verticalScale(16),
    marginTop: verticalScale(50),
    marginHorizontal: horizontalScale(32),
  },
  image: { width: horizontalScale(130), height: horizontalScale(130) },
})
