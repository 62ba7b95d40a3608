/*
 * Draws the quick and fair prices as two radio cards and reports a press through onPress. It keeps
 * no selection of its own: the parent passes the chosen preset in and has to pass the new one back
 * before the other card shows as checked. Each card's spoken label is joined from the same name,
 * time and price that it draws.
 */
import { useShortMoney } from '#/app/helpers/money'
import { whole } from '#/data/sellingService'
import { AppText } from '#/design/AppText'
import { COLORS } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import type { Preset, Presets } from './prices'
import { SaleCard, SaleCards } from './SaleCard'

type Props = { presets: Presets; selected: Preset | undefined; onPress: (preset: Preset) => void }

/** Two speeds to sell at, each with its price. */
export function PresetCards({ presets, selected, onPress }: Props) {
  const money = useShortMoney()
  return (
    <>
      <AppText accessibilityRole="header" weight="semi_bold">
        {translate('sellingSpeed')}
      </AppText>
      <SaleCards>
        {(['quick', 'fair'] as const).map((preset) => {
          // For quick this gives quickSale, which is both the end of the translation key and the
          // start of the test IDs quickSaleCard and quickSaleCardTitle.
          const stem = `${preset}Sale` as const
          const name = translate(`recommendedPrice.${stem}`)
          const price = money(whole(presets[preset].price))
          const time = durationOf(presets[preset].days)
          return (
            <SaleCard
              key={preset}
              testID={`${stem}Card`}
              label={[name, time, price].join(', ')}
              isSelected={selected === preset}
              isTopChoice={preset === 'quick'}
              onPress={() => onPress(preset)}
            >
              <AppText testID={`${stem}CardTitle`} weight="semi_bold">
                {name}
              </AppText>
              <AppText size={12} color={COLORS.grayText2}>
                {time}
              </AppText>
              <AppText testID={`${preset}SalePrice`} size={16} weight="bold">
                {price}
              </AppText>
            </SaleCard>
          )
        })}
      </SaleCards>
    </>
  )
}

function durationOf(days: number) {
  // The range is two days wide, so 3 days reads as 3 to 5.
  const latest = days + 2
  // The unit follows the end of the range: 0 days end at 2 and take the first form, 1 day ends at
  // 3 and takes the other.
  const unit = translate(latest > 2 ? 'recommendedPrice.days2' : 'recommendedPrice.days')
  return [translate('recommendedPrice.from'), days, translate('recommendedPrice.to'), latest, unit]
    .join(' ')
    .trim()
}
