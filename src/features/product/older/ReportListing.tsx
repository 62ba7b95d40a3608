/*
 * Places a dots menu over a corner of its parent, with one entry to share the product and one to
 * report it. Two separate flags hold whether the menu and the report sheet are open, and choosing
 * an entry closes the menu first. The reporting and sharing themselves are done by the `useReport`
 * and `useShareProduct` hooks, so this component mainly connects them to the menu and the sheet.
 */
import { useEffect, useState } from 'react'
import { type ImageRequireSource, Keyboard, StyleSheet, View } from 'react-native'

import type { Id, Product, Url } from '#/data/records'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import { DotsMenu } from '../report/DotsMenu'
import { ReportSheet } from '../report/ReportSheet'
import { useReport } from '../report/useReport'
import { useShareProduct } from '../seller/useShareProduct'

type Props = {
  productId: Id
  userId?: Id
  /** Disables the report entry. */
  disabled?: boolean
  /**
   * Handed to `useReport` and called with true when the report was accepted, and with false when
   * sending it failed.
   */
  onListingComplete?: (isSent: boolean) => void
  sharingData?: { icon: Url; title: string }
  product?: Pick<Product, 'category' | 'brands' | 'models'>
}

/** A menu to share or report a product, positioned over the corner of its parent. */
export function ReportListing({ productId, userId = '', disabled = false, ...props }: Props) {
  // Called here and not inside the sheet, so the report's state belongs to this component and is
  // passed down.
  const report = useReport({ productId, userId, onComplete: props.onListingComplete })
  const shareProduct = useShareProduct({
    productId,
    title: props.sharingData?.title,
    product: props.product,
  })
  const [isMenuOpen, setMenuOpen] = useState(false)
  const [isSheetOpen, setSheetOpen] = useState(false)
  const isKeyboardShown = useIsKeyboardShown()

  // Returns the result of `shareProduct`, so that the press handler gets its promise if there is
  // one.
  function openShare() {
    setMenuOpen(false)
    return shareProduct()
  }

  // Both updates come from one press, so React draws them together: the menu goes as the sheet
  // appears.
  function openReport() {
    setMenuOpen(false)
    setSheetOpen(true)
  }

  // The sheet stands beside the menu, not inside it, so closing the menu doesn't take the sheet
  // away. While the keyboard is up, `fitsContent` is false. `disabled` blocks the report entry and
  // greys it, but leaves sharing alone.
  return (
    <View style={styles.place}>
      <DotsMenu isOpen={isMenuOpen} onToggle={() => setMenuOpen(!isMenuOpen)} buttonStyle={styles.button}>
        <PressNativeTouchable testID="btnShare" onPress={openShare} style={[styles.entry, styles.divided]}>
          <Entry icon={Images.share} iconID="iconShare" title={translate('share')} titleID="txtShare" />
        </PressNativeTouchable>
        <PressNativeTouchable
          testID="btnReport"
          disabled={disabled}
          onPress={openReport}
          style={styles.entry}
        >
          <Entry
            icon={disabled ? Images.sadIconDisable : Images.sadIcon}
            iconID="imgReport"
            title={translate('listingTitle')}
            titleID="txtReport"
            color={disabled ? COLORS.darkGray : undefined}
          />
        </PressNativeTouchable>
      </DotsMenu>
      <ReportSheet
        report={report}
        isVisible={isSheetOpen}
        onClose={() => setSheetOpen(false)}
        fitsContent={!isKeyboardShown}
      />
    </View>
  )
}

/**
 * Starts as false and follows the keyboard's events from then on, so a keyboard that was already
 * up when this mounted isn't noticed until its next event.
 */
function useIsKeyboardShown() {
  const [isShown, setShown] = useState(false)
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', () => setShown(true)),
      Keyboard.addListener('keyboardDidHide', () => setShown(false)),
    ]
    // Without this, the listeners would outlive the component and go on setting its state.
    return () => listeners.forEach((listener) => listener.remove())
  }, [])
  return isShown
}

type EntryProps = { icon: ImageRequireSource; iconID: string; title: string; titleID: string; color?: string }

/**
 * Returns a fragment, so the icon and the text become direct children of the pressable, whose
 * `entry` style lays them out in a row.
 */
const Entry = ({ icon, iconID, title, titleID, color }: EntryProps) => (
  <>
    <AppImage testID={iconID} source={icon} contentFit="contain" style={styles.icon} />
    <AppText testID={titleID} weight="medium" color={color}>
      {title}
    </AppText>
  </>
)

const BUTTON = horizontalScale(32)

/**
 * `end` puts the menu at the right for left-to-right text and at the left otherwise. The position
 * is absolute, so it takes no room in the parent.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', zIndex: 1, top: verticalScale(52), end: horizontalScale(10) },
  button: {
    width: BUTTON,
    height: BUTTON,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BUTTON / 2,
    backgroundColor: PALETTE.WHITE,
  },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(8),
    minWidth: horizontalScale(120),
    minHeight: 44,
    paddingHorizontal: horizontalScale(12),
  },
  divided: { borderBottomWidth: 1, borderColor: PALETTE.GREY_200 },
  icon: { width: horizontalScale(18), height: horizontalScale(18) },
})
