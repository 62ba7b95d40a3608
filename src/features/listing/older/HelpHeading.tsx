import { Image, StyleSheet } from 'react-native'

import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale } from '#/design/tokens'

type Props = { title: string; onPress: () => void }

/** A heading that explains itself when it is pressed. */
export const HelpHeading = ({ title, onPress }: Props) => (
  <PressNativeTouchable onPress={onPress} style={styles.row}>
    <AppText size={16} weight="semi_bold">
      {title}
    </AppText>
    <Image source={Images.questionCircle} style={styles.icon} />
  </PressNativeTouchable>
)

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8) },
  icon: { width: 24, height: 24, resizeMode: 'contain' },
})
