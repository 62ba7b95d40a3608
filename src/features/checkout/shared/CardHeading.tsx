/*
 * Draws an icon and a title side by side, and marks the title as a header for screen readers.
 */
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { horizontalScale } from '#/design/tokens'

type Props = { icon: ImageSourcePropType; title: string; iconTestID?: string; titleTestID?: string }

/** The first line of a card. */
export const CardHeading = ({ icon, title, iconTestID, titleTestID }: Props) => (
  <View style={styles.row}>
    <Image testID={iconTestID} source={icon} style={styles.icon} />
    <AppText
      testID={titleTestID}
      accessibilityRole="header"
      size={16}
      weight="semi_bold"
      style={styles.title}
    >
      {title}
    </AppText>
  </View>
)

/**
 * Scaled once for both sides, which keeps the icon's box square.
 */
const ICON = horizontalScale(26)

/**
 * The title fills the rest of the row, so a long one wraps beside the icon.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(10) },
  icon: { width: ICON, height: ICON, resizeMode: 'contain' },
  title: { flex: 1 },
})
