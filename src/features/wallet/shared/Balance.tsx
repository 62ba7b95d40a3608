import type { UseQueryResult } from '@tanstack/react-query'
import { StyleSheet } from 'react-native'

import { useCurrency } from '#/app/helpers/money'
import type { Wallet } from '#/data/records'
import { AppText, type AppTextProps } from '#/design/AppText'
import { translate } from '#/i18n/translate'

type Props = Omit<AppTextProps, 'children'> & { wallet: UseQueryResult<Wallet>; of: keyof Wallet }

/** One amount of the wallet. Until it was read there is a placeholder, and a dash when it couldn't be: never a zero. */
export function Balance({ wallet: { data, isError, isFetching }, of, ...text }: Props) {
  const currency = useCurrency()
  if (data) return <AppText {...text}>{`${data[of].toFixed(2)} ${currency}`}</AppText>
  if (isError && !isFetching) return <AppText {...text}>–</AppText>
  return (
    <AppText
      {...text}
      accessibilityRole="progressbar"
      accessibilityLabel={translate('loading')}
      style={[text.style, styles.placeholder, text.align === 'center' && styles.centred]}
    >
      {' '}
    </AppText>
  )
}

const styles = StyleSheet.create({
  placeholder: {
    width: '60%',
    alignSelf: 'flex-start',
    overflow: 'hidden',
    borderRadius: 4,
    backgroundColor: 'rgba(150, 160, 180, 0.35)',
  },
  centred: { alignSelf: 'center' },
})
