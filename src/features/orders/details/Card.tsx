/*
 * Holds the building blocks that the cards of an order's page share. Card draws the white box, and
 * IconRow puts an optional icon beside its content; titles, steps and facts are all built on that
 * row, so their texts line up.
 */
import type { ReactNode } from 'react'
import { Image, type ImageRequireSource, StyleSheet, View, type ViewProps } from 'react-native'

import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { Separator } from '#/design/Separator'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'

/** A part of an order's page. */
export const Card = ({ style, ...props }: ViewProps) => <View {...props} style={[styles.card, style]} />

/** The icon keeps its place at the start, also without a picture. */
const IconRow = ({ icon, children }: { icon?: ImageRequireSource; children: ReactNode }) => (
  <View style={styles.row}>
    <View style={styles.icon}>{icon !== undefined && <Image source={icon} />}</View>
    {children}
  </View>
)

/**
 * The icon is required here, while a Fact may go without one.
 */
type TitleProps = { icon: ImageRequireSource; title: string; testID?: string }

/**
 * The text takes the rest of the row through flex: 1, so a long title wraps beside the icon
 * instead of running out of the card.
 */
export const CardTitle = ({ icon, title, testID }: TitleProps) => (
  <IconRow icon={icon}>
    <AppText testID={testID} accessibilityRole="header" size={16} weight="semi_bold" style={styles.text}>
      {title}
    </AppText>
  </IconRow>
)

/** What comes next for a buyer or a seller. */
export const NextSteps = ({ title, steps }: { title: string; steps: string[] }) => (
  <Card testID="containerOrderReceived">
    <CardTitle testID="txtOrderRecieved" icon={Images.IconSmile} title={title} />
    {steps.map((step) => (
      <IconRow key={step} icon={Images.IconDot}>
        <AppText size={12} style={styles.text}>
          {step}
        </AppText>
      </IconRow>
    ))}
  </Card>
)

/**
 * Lines that are undefined or empty are left out, so a caller can pass values that may be absent:
 * ['A', undefined, 'B'] shows two lines under the title.
 */
type FactProps = { icon?: ImageRequireSource; title: string; lines: (string | undefined)[] }

/** A title with the lines that say something about it. */
export const Fact = ({ icon, title, lines }: FactProps) => (
  <IconRow icon={icon}>
    <View style={styles.text}>
      <AppText weight="semi_bold">{title}</AppText>
      {lines.map(
        (line, index) =>
          !!line && (
            <AppText key={index} selectable color={PALETTE.grey_500}>
              {line}
            </AppText>
          ),
      )}
    </View>
  </IconRow>
)

export const Line = () => <Separator style={styles.line} />

/**
 * The icon column has a fixed width of 24, which keeps texts aligned whether a row holds a large
 * icon, a dot or nothing.
 */
const styles = StyleSheet.create({
  card: {
    gap: verticalScale(8),
    padding: horizontalScale(16),
    borderRadius: 8,
    backgroundColor: PALETTE.WHITE,
  },
  row: { flexDirection: 'row', gap: horizontalScale(10) },
  icon: { width: 24, minHeight: 24, alignItems: 'center', justifyContent: 'center', alignSelf: 'flex-start' },
  text: { flex: 1 },
  line: { marginVertical: verticalScale(4) },
})
