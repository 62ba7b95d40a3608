/*
 * Draws one row with an icon, a title and a link, and keeps no state: the caller brings the
 * translated title and decides where a press leads. The link's spoken label joins "view all" with
 * the title, so that a screen reader can tell the links of several blocks apart.
 */
import { Image, StyleSheet, View } from 'react-native'

import { AppIcon, ICONS } from '#/design/AppIcon'
import { AppText } from '#/design/AppText'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

/**
 * `icon` is a number because React Native's bundler turns a required image into one.
 */
type Props = { testIDs: { icon?: string; title: string }; icon: number; title: string; onPress: () => void }

/** The title of a block of the dashboard, with the way to the whole list. */
export const BlockHeader = ({ testIDs, icon, title, onPress }: Props) => (
  <View style={styles.row}>
    <Image testID={testIDs.icon} source={icon} style={styles.icon} />
    <AppText
      testID={testIDs.title}
      accessibilityRole="header"
      size={16}
      weight="semi_bold"
      style={styles.title}
    >
      {title}
    </AppText>
    <PressNativeTouchable
      accessibilityLabel={`${translate('viewALL')} ${title}`}
      onPress={onPress}
      style={styles.link}
    >
      <AppText testID="txtViewAll" size={13} weight="medium" color={COLORS.primaryBlue}>
        {translate('viewALL')}
      </AppText>
      <AppIcon name={ICONS.lineArrow} size={14} color={COLORS.primaryBlue} />
    </PressNativeTouchable>
  </View>
)

/**
 * The title takes the free width and so pushes the link to the far end. The link is at least 44
 * high, to be easy to hit despite its small text.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(8),
    paddingHorizontal: horizontalScale(16),
  },
  icon: { width: 22, height: 22, resizeMode: 'contain' },
  title: { flex: 1 },
  link: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 6 },
})
