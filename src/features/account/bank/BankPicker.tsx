import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { requestBanks } from '#/data/actions'
import type { Bank } from '#/data/records'
import { useDispatch, useParam } from '#/data/store'
import { AppIcon, ICONS } from '#/design/AppIcon'
import { AppModal } from '#/design/AppModal'
import { AppText } from '#/design/AppText'
import { CardBoundary } from '#/design/CardBoundary'
import { RED_INK } from '#/design/inks'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { FlatList } from '#/platform/lists'

type Props = { bankName: string; onPick: (bank: Bank) => void; error?: string }

/** Looks like a text field, and opens the list of banks. */
export function BankPicker({ bankName, onPick, error }: Props) {
  const dispatch = useDispatch()
  const banks = useParam('banks')
  const [isOpen, setOpen] = useState(false)
  const title = translate('bankName')

  function pick(bank: Bank) {
    onPick(bank)
    setOpen(false)
  }

  return (
    <View>
      <PressNativeTouchable
        testID="btnSelectBank"
        accessibilityLabel={`${title} ${bankName}`}
        onPress={() => setOpen(true)}
        style={[styles.field, isOpen && styles.open]}
      >
        <View style={styles.texts}>
          <AppText
            testID="txtBankName"
            size={bankName ? 12 : 14}
            weight={isOpen ? 'bold' : 'regular'}
            color={isOpen ? COLORS.primaryBlue : COLORS.grayText}
          >
            {title}
          </AppText>
          {!!bankName && <AppText testID="txtBankNameValue">{bankName}</AppText>}
        </View>
        <AppIcon name={ICONS.arrowDown} size={11} color={COLORS.grayText} />
      </PressNativeTouchable>
      {!!error && (
        <AppText testID="txtError" accessibilityRole="alert" numberOfLines={1} size={12} color={RED_INK}>
          {error}
        </AppText>
      )}
      <AppModal isVisible={isOpen} closeModal={() => setOpen(false)} accessibilityLabel={title}>
        <FlatList
          testID="modalSelectBank"
          data={banks}
          keyExtractor={({ bankCode }) => bankCode}
          showsVerticalScrollIndicator={false}
          ListEmptyComponent={
            <ListEmptyComponent noAnswer={!banks} onPress={() => dispatch(requestBanks())} />
          }
          renderItem={({ item }) => {
            const name = byLanguage(item.bankName, item.bankName_ar)
            return (
              <CardBoundary record={item}>
                <PressNativeTouchable onPress={() => pick(item)} style={styles.bank}>
                  <AppText weight={name === bankName ? 'semi_bold' : 'regular'}>{name}</AppText>
                </PressNativeTouchable>
              </CardBoundary>
            )
          }}
        />
      </AppModal>
    </View>
  )
}

const styles = StyleSheet.create({
  field: {
    minHeight: verticalScale(52),
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: verticalScale(12),
    paddingHorizontal: horizontalScale(10),
    paddingVertical: verticalScale(6),
    borderBottomWidth: 1,
    borderColor: COLORS.border,
    backgroundColor: PALETTE.GREY_100,
  },
  open: { borderBottomWidth: 2, borderColor: COLORS.primaryBlue },
  texts: { flex: 1, gap: verticalScale(2) },
  bank: {
    minHeight: verticalScale(50),
    justifyContent: 'center',
    marginHorizontal: horizontalScale(20),
    borderBottomWidth: 1,
    borderColor: COLORS.border,
  },
})
