import { StyleSheet, View } from 'react-native'

import { Photo } from '#/app/components/Photo'
import { IMAGE_OPTIMIZATION } from '#/constants/tables'
import { AppText } from '#/design/AppText'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { APP_COLORS, COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'

import { Expandable } from './Expandable'

type ChipItem = { id: string; displayName?: string; image?: string; isSelected: boolean }

type Props = {
  data: readonly ChipItem[]
  header: string
  onPress: (id: string) => void
  /** Large images, with their names for screen readers only. */
  imageOnly?: boolean
  testID: string
}

/** A titled, expandable group of chips. */
export const ExpandableView = ({ data, header, onPress, imageOnly = false, testID }: Props) => (
  <View style={styles.group}>
    <AppText
      testID={`header${testID}`}
      accessibilityRole="header"
      size={16}
      color={COLORS.onyx}
      style={styles.header}
    >
      {header}
    </AppText>
    <Expandable
      data={data}
      style={styles.chips}
      renderItem={({ id, displayName, image, isSelected }) => (
        <PressNativeTouchable
          testID={`opt${testID}`}
          accessibilityLabel={displayName}
          accessibilityState={{ selected: isSelected }}
          onPress={() => onPress(id)}
          style={[styles.chip, isSelected && styles.selected]}
        >
          {image && (
            <Photo
              testID={`icon${testID}`}
              url={image}
              caller={IMAGE_OPTIMIZATION.CALLER.ADMIN}
              contentFit="contain"
              tintColor={imageOnly ? undefined : isSelected ? PALETTE.BRAND_COLOR : PALETTE.grey_400}
              style={imageOnly ? styles.picture : styles.icon}
            />
          )}
          {!(imageOnly && image) && (
            <AppText testID={`txt${testID}`} color={isSelected ? COLORS.primaryBlue : APP_COLORS.textDark}>
              {displayName}
            </AppText>
          )}
        </PressNativeTouchable>
      )}
    />
  </View>
)

const styles = StyleSheet.create({
  group: {
    marginHorizontal: horizontalScale(20),
    paddingVertical: verticalScale(16),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: COLORS.shadow2,
  },
  header: { marginBottom: verticalScale(12) },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 8,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLORS.white,
    backgroundColor: COLORS.white,
    shadowColor: PALETTE.SHADOW_COLOR,
    shadowOffset: { width: 0, height: 1 },
    shadowOpacity: 0.12,
    shadowRadius: 4,
    elevation: 2,
  },
  selected: { borderColor: COLORS.primaryBlue },
  icon: { width: 16, height: 16 },
  picture: { width: 60, height: 60 },
})
