import { useState } from 'react'
import { StyleSheet } from 'react-native'

import type { Id, Product } from '#/data/records'
import { AppText } from '#/design/AppText'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { useBackButton } from '#/design/useBackButton'
import { translate } from '#/i18n/translate'

import { DotsMenu } from '../../report/DotsMenu'
import { ReportSheet } from '../../report/ReportSheet'
import { useReport } from '../../report/useReport'

type Props = {
  /** Absent for a guest. */
  userId: Id | undefined
  /** Set when the user has already reported the product. */
  disabled: boolean
  item: Product | undefined
}

/** A menu to report the product. */
export function VelmoReportProduct({ userId, disabled, item }: Props) {
  const report = useReport({ productId: item?._id, userId })
  const [isMenuOpen, setMenuOpen] = useState(false)
  const [isSheetOpen, setSheetOpen] = useState(false)
  const isOff = disabled || !item
  useBackButton(() => {
    setMenuOpen(false)
    return isMenuOpen
  })

  function openSheet() {
    setSheetOpen(true)
    setMenuOpen(false)
  }

  return (
    <>
      <DotsMenu isOpen={isMenuOpen} onToggle={() => setMenuOpen(!isMenuOpen)} hasPointer>
        <PressNativeTouchable testID="btnReport" disabled={isOff} onPress={openSheet} style={styles.entry}>
          <AppText weight="medium" color={isOff ? PALETTE.grey_400 : undefined}>
            {translate('listingTitle')}
          </AppText>
        </PressNativeTouchable>
      </DotsMenu>
      <ReportSheet report={report} isVisible={isSheetOpen} onClose={() => setSheetOpen(false)} />
    </>
  )
}

const styles = StyleSheet.create({
  entry: {
    minWidth: horizontalScale(110),
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: horizontalScale(16),
    paddingVertical: verticalScale(8),
  },
})
