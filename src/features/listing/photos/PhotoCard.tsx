import { ActivityIndicator, StyleSheet, View } from 'react-native'

import { ICONS, PressedIcon } from '#/design/AppIcon'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, PALETTE } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import type { LocalFile } from '#/platform/filePart'
import { windowSize } from '#/platform/window'

type Props = {
  photo: LocalFile | undefined
  index: number
  /** Its photo has been picked, but is still made smaller. */
  isAwaited: boolean
  /** The first empty slot, which takes the next photo. */
  capturable: boolean
  /** What the first photo should look like. */
  example: number
  onPress: () => void
  onDelete: (photo: LocalFile) => void
}

export const PhotoCard = ({ photo, index, isAwaited, capturable, example, onPress, onDelete }: Props) => (
  <View style={styles.slot}>
    {photo ? (
      <View style={styles.tile}>
        <AppImage
          source={photo.uri}
          accessibilityLabel={`${translate('devicePhoto')} ${index + 1}`}
          style={StyleSheet.absoluteFill}
        />
        <PressedIcon
          testID="btnDeletePhoto"
          accessibilityLabel={`${translate('delete')} ${index + 1}`}
          name={ICONS.trash}
          size={16}
          color={COLORS.red}
          onPress={() => onDelete(photo)}
          containerStyle={styles.delete}
        />
      </View>
    ) : isAwaited ? (
      <View style={[styles.tile, styles.empty]}>
        <ActivityIndicator
          testID="photoAwaited"
          color={COLORS.primaryBlue}
          accessibilityLabel={`${translate('loading')} ${index + 1}`}
        />
      </View>
    ) : (
      <PressNativeTouchable
        testID={`btnPhoto${index}`}
        accessibilityLabel={`${translate('takePhoto')} ${index + 1}`}
        disabled={!capturable}
        onPress={onPress}
        style={[styles.tile, styles.empty, capturable && styles.next]}
      >
        {capturable && index === 0 ? (
          <AppImage
            testID="imgEmptyPhotoExample"
            source={example}
            contentFit="contain"
            style={styles.example}
          />
        ) : (
          <AppImage testID="imgEmptyPhoto" source={Images.EmptyEx} contentFit="contain" style={styles.icon} />
        )}
      </PressNativeTouchable>
    )}
    {!photo && index === 0 && (
      <AppText testID="txtExamplePhoto" size={10} align="center" color={PALETTE.grey_500}>
        {translate('coverPhoto')}
      </AppText>
    )}
  </View>
)

const SIDE = windowSize.width * 0.28

const styles = StyleSheet.create({
  slot: { width: SIDE },
  tile: { width: SIDE, height: SIDE, overflow: 'hidden', borderRadius: 8 },
  empty: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: COLORS.border,
    backgroundColor: PALETTE.GREY_100,
  },
  next: { borderStyle: 'dashed', borderColor: COLORS.primaryBlue, backgroundColor: COLORS.white },
  example: { width: '90%', height: '90%' },
  icon: { width: 30, height: 30 },
  delete: {
    position: 'absolute',
    top: horizontalScale(6),
    end: horizontalScale(6),
    width: 30,
    height: 30,
    borderRadius: 15,
    backgroundColor: COLORS.white,
  },
})
