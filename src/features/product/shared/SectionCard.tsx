/*
 * Draws a rounded card with an optional title above its children. Other view props go through to
 * the card, and the caller's style comes last, so it can override the card's own padding, gap or
 * colour.
 */
import { StyleSheet, View, type ViewProps } from 'react-native'

import { AppText } from '#/design/AppText'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'

type Props = ViewProps & { title?: string; titleTestID?: string }

/** The white card on the page's grey ground. What holds it sets the space around it. */
export const SectionCard = ({ title, titleTestID, style, children, ...props }: Props) => (
  <View {...props} style={[styles.card, style]}>
    {title && <SectionTitle testID={titleTestID} title={title} />}
    {children}
  </View>
)

/**
 * Exported as well, for a heading of the same look outside a card.
 */
export const SectionTitle = ({ title, testID }: { title: string; testID?: string }) => (
  <AppText testID={testID} accessibilityRole="header" size={16} weight="semi_bold">
    {title}
  </AppText>
)

const styles = StyleSheet.create({
  card: {
    gap: verticalScale(12),
    paddingVertical: verticalScale(16),
    paddingHorizontal: horizontalScale(16),
    borderRadius: 8,
    backgroundColor: PALETTE.WHITE,
  },
})
