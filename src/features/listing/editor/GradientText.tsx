/*
 * Colours each character of a string separately, blending by its position, while the accessibility
 * label keeps the whole string as one.
 */
import { StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'

/**
 * Red, green and blue, blended channel by channel.
 */
const FROM = [0, 0x71, 0xf2] as const
const TO = [0x31, 0xcd, 0xcd] as const

/**
 * A share of 0.5 gives rgb(25,159,224). A lone character gets share 0, avoiding 0 / 0.
 */
const mix = (share: number) =>
  `rgb(${FROM.map((start, index) => Math.round(start + (TO[index]! - start) * share)).join(',')})`

/** A number whose digits run from blue to teal. */
export const GradientText = ({ children, testID }: { children: string; testID?: string }) => (
  <View style={styles.text}>
    <AppText testID={testID} accessibilityLabel={children} size={42} weight="bold">
      {[...children].map((digit, index) => (
        <AppText key={index} color={mix(children.length > 1 ? index / (children.length - 1) : 0)}>
          {digit}
        </AppText>
      ))}
    </AppText>
  </View>
)

const styles = StyleSheet.create({ text: { flexDirection: 'row' } })
