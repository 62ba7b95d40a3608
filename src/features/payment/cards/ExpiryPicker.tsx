import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { DragSheet } from '#/design/DragSheet'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { Separator } from '#/design/Separator'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { dateText } from '#/i18n/dates'
import { translate } from '#/i18n/translate'

type Props = {
  isVisible: boolean
  onClose: () => void
  /** Two digits each. */
  onPick: (month: string, year: string) => void
}

/** Asks until when a card is valid, by its month and its year as they stand on it. */
export const ExpiryPicker = ({ isVisible, onClose, onPick }: Props) => (
  <DragSheet isVisible={isVisible} onClose={onClose} title={translate('expireDate')}>
    <Choices
      onPick={(month, year) => {
        onClose()
        onPick(String(month).padStart(2, '0'), String(year % 100).padStart(2, '0'))
      }}
    />
  </DragSheet>
)

const countFrom = (first: number) => Array.from({ length: 12 }, (_, index) => first + index)
const MONTHS = countFrom(1)

/** Lives as long as the sheet is open, so each opening begins without a choice. */
function Choices({ onPick }: { onPick: (month: number, year: number) => void }) {
  const [today] = useState(() => new Date())
  const [month, setMonth] = useState<number>()
  const [year, setYear] = useState<number>()
  const isOver = (ofMonth = 12, ofYear = Infinity) =>
    ofYear === today.getFullYear() && ofMonth <= today.getMonth()

  return (
    <View style={styles.choices}>
      <View style={styles.grid}>
        {MONTHS.map((value) => (
          <Choice
            key={value}
            text={String(value).padStart(2, '0')}
            name={dateText(new Date(2000, value - 1), 'MMMM')}
            isSelected={value === month}
            disabled={isOver(value, year)}
            onPress={() => (year ? onPick(value, year) : setMonth(value))}
          />
        ))}
      </View>
      <Separator />
      <View style={styles.grid}>
        {countFrom(today.getFullYear()).map((value) => (
          <Choice
            key={value}
            text={String(value)}
            isSelected={value === year}
            disabled={isOver(month, value)}
            onPress={() => (month ? onPick(month, value) : setYear(value))}
          />
        ))}
      </View>
    </View>
  )
}

type ChoiceProps = {
  text: string
  name?: string
  isSelected: boolean
  disabled: boolean
  onPress: () => void
}

const Choice = ({ text, name = text, isSelected, disabled, onPress }: ChoiceProps) => (
  <PressNativeTouchable
    accessibilityLabel={name}
    accessibilityState={{ selected: isSelected }}
    disabled={disabled}
    onPress={onPress}
    style={[styles.choice, isSelected && styles.selected, disabled && styles.disabled]}
  >
    <AppText size={16} weight="medium" color={isSelected ? PALETTE.WHITE : PALETTE.grey_600}>
      {text}
    </AppText>
  </PressNativeTouchable>
)

const styles = StyleSheet.create({
  choices: {
    gap: verticalScale(16),
    paddingHorizontal: horizontalScale(20),
    paddingBottom: verticalScale(20),
  },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  choice: {
    // Four in a row, whatever the width.
    flexBasis: '22%',
    flexGrow: 1,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: PALETTE.GREY_100,
  },
  selected: { backgroundColor: PALETTE.BRAND_COLOR },
  disabled: { opacity: 0.4 },
})
