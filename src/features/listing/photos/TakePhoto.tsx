/*
 * Draws two pressable rows, one for the camera and one for the photo library, and passes each
 * press to the callback that belongs to it. It keeps no state and does no picking itself, so
 * permissions, limits and failures are the caller's concern. The callbacks may return anything, a
 * promise included, since their result is typed as unknown.
 */
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { ListingImages } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

type Props = { onTakePhoto: () => unknown; onOpenLibrary: () => unknown }

/** The two sources of a photo. */
export const TakePhoto = ({ onTakePhoto, onOpenLibrary }: Props) => (
  <View style={styles.rows}>
    <Row
      testIDs={['iconCamera', 'txtTakePhoto']}
      image={ListingImages.camera}
      text={translate('takePhoto')}
      onPress={onTakePhoto}
    />
    <Row
      testIDs={['iconLibrary', 'txtChooseFromLibrary']}
      image={ListingImages.library}
      text={translate('chooseLib')}
      onPress={onOpenLibrary}
    />
  </View>
)

type RowProps = {
  /**
   * Position matters: the first id goes to the image and the second to the label, so the pressable
   * row carries no id of its own.
   */
  testIDs: [icon: string, text: string]
  image: ImageSourcePropType
  text: string
  onPress: () => unknown
}

const Row = ({ testIDs: [icon, label], image, text, onPress }: RowProps) => (
  <PressNativeTouchable onPress={onPress} style={styles.row}>
    <Image testID={icon} source={image} style={styles.icon} />
    <AppText testID={label} size={16} weight="medium">
      {text}
    </AppText>
  </PressNativeTouchable>
)

const styles = StyleSheet.create({
  rows: { paddingTop: verticalScale(24) },
  row: {
    minHeight: verticalScale(64),
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(16),
    paddingHorizontal: horizontalScale(24),
  },
  icon: { width: 28, height: 28, resizeMode: 'contain' },
})
