import { useIsFocused } from '@react-navigation/native'
import { usePrefetchQuery } from '@tanstack/react-query'
import { useEffect, useState } from 'react'
import { Image, StyleSheet } from 'react-native'

import { CUSTOM_EVENTS } from '#/constants/events'
import type { Filters } from '#/data/records'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { DragSheet } from '#/design/DragSheet'
import { Images } from '#/design/images'
import { COLORS, horizontalScale, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { logCustomEvent } from '#/platform/appAnalytics'
import { asyncRead, asyncWrite } from '#/platform/storage'

import { AdvancedFilters } from './AdvancedFilters'
import { NOTHING, takenOver } from './deviceChoices'
import { categoriesQuery } from '../explore/queries'

export type Sheet = 'promo' | 'filters'

type Props = {
  sheet: Sheet | undefined
  onChange: (sheet: Sheet | undefined) => void
  /** The initial selection. */
  filters?: Filters
  /** Shows an introduction to the filters, once per device. */
  showPopUp?: boolean
}

/** The search bar's sheet: the filters or their introduction. Dismissing it keeps the selection. */
export function FiltersPopUp({ sheet, onChange, filters = {}, showPopUp = false }: Props) {
  const [choices, setChoices] = useState(NOTHING)
  const [taken, setTaken] = useState('')
  const given = JSON.stringify(filters)
  if (given !== taken) {
    setTaken(given)
    setChoices(takenOver(choices, filters))
  }

  // Keeps the content during the exit animation.
  const [drawn, setDrawn] = useState(sheet)
  if (sheet && sheet !== drawn) setDrawn(sheet)

  usePrefetchQuery(categoriesQuery)
  usePromo(useIsFocused() && showPopUp, onChange)

  const close = () => onChange(undefined)
  return (
    <DragSheet
      isVisible={sheet !== undefined}
      onClose={close}
      title={translate('filter')}
      hidesTitle
      style={drawn === 'filters' && styles.filters}
    >
      {drawn === 'promo' && <AdvancedFilteringPromo onTry={() => showFilters(onChange)} />}
      {drawn === 'filters' && <AdvancedFilters choices={choices} onChange={setChoices} close={close} />}
    </DragSheet>
  )
}

export function showFilters(show: (sheet: Sheet) => void) {
  logCustomEvent(CUSTOM_EVENTS.ADVANCED_FILTERING_OPENED)
  show('filters')
}

const ADVANCED_FILTERING_PROMO_SHOWN_KEY = 'ADVANCED_FILTERING_PROMO_SHOWN_KEY'

function usePromo(isAllowed: boolean, show: (sheet: Sheet) => void) {
  useEffect(() => {
    if (!isAllowed) return
    let isGone = false
    void asyncRead(ADVANCED_FILTERING_PROMO_SHOWN_KEY, false).then((wasShown) => {
      if (wasShown === true || isGone) return
      show('promo')
      void asyncWrite(ADVANCED_FILTERING_PROMO_SHOWN_KEY, true)
    })
    return () => {
      isGone = true
    }
  }, [isAllowed, show])
}

const AdvancedFilteringPromo = ({ onTry }: { onTry: () => void }) => (
  <>
    <Image testID="iconAdvancedFiltering" source={Images.advanceFilteringPromo} style={styles.picture} />
    <AppText testID="txtAdvancedFiltering" size={18} color={COLORS.grey} align="center" style={styles.text}>
      {translate('advancedFilteringPromo')}
    </AppText>
    <AppButton testID="btnTryNow" title={translate('tryItNow')} onPress={onTry} style={styles.button} />
  </>
)

const styles = StyleSheet.create({
  filters: { height: '90%' },
  picture: {
    width: horizontalScale(200),
    height: horizontalScale(200),
    marginTop: verticalScale(16),
    marginBottom: verticalScale(16),
    alignSelf: 'center',
  },
  text: { marginHorizontal: horizontalScale(52) },
  button: { marginTop: verticalScale(24), marginBottom: verticalScale(64) },
})
