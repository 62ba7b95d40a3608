import { StyleSheet, View } from 'react-native'

import type { ISODate } from '#/data/records'
import { AppText } from '#/design/AppText'
import { horizontalScale, PALETTE } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { useNow } from '#/navigation/useNow'

import { timeLeft } from './timeLeft'

/** The time until a bid expires, as it was when the screen came to the front. */
export function Countdown({ expiresAt, size = 16 }: { expiresAt: ISODate | undefined; size?: number }) {
  const { hours, minutes, seconds } = timeLeft(expiresAt, useNow())
  const parts = [
    { name: 'Hours', value: hours, label: translate('biddingSPP.hours') },
    { name: 'Minutes', value: minutes, label: translate('biddingSPP.minutes') },
    { name: 'Seconds', value: seconds, label: translate('biddingSPP.seconds') },
  ]
  return (
    <View style={styles.row}>
      {parts.map(({ name, value, label }) => (
        <View key={name} style={styles.part}>
          <AppText testID={`txt${name}Value`} size={size} weight="bold" color={PALETTE.grey_600}>
            {value}
          </AppText>
          <AppText testID={`txt${name}`} size={10} color={PALETTE.grey_500}>
            {label}
          </AppText>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  // Beside a long amount there is no room for all three parts in one line.
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: horizontalScale(7) },
  part: { flexDirection: 'row', alignItems: 'baseline', gap: horizontalScale(3) },
})
