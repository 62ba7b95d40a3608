import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { getAPI, resultOf } from '#/data/http'
import type { Bid } from '#/data/records'
import { DM } from '#/data/url'
import { AppIcon, ICONS } from '#/design/AppIcon'
import { AppText } from '#/design/AppText'
import { Fold } from '#/design/FoldingCard'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { commonStyles, horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { dateText } from '#/i18n/dates'

import { stateOfBid } from './bidState'
import { ClosedBid } from './ClosedBid'
import { ModalDeleteBid } from './ModalDeleteBid'
import { OpenBid } from './OpenBid'

type Props = {
  item: Bid
  currency: string
  updateProductsAfterDelete: () => void
}

/** A bid of the buyer's. It opens to the time that is left, or to why its amount went back. */
export function BidCard({ item, currency, updateProductsAfterDelete }: Props) {
  const [isOpen, setOpen] = useState(false)
  const [isDeleting, setDeleting] = useState(false)
  const { data: detail } = useBidDetail(item)
  const state = detail && stateOfBid(detail)

  return (
    <View style={[styles.card, commonStyles.shadow]}>
      <PressNativeTouchable
        testID="containerCard"
        accessibilityState={{ expanded: isOpen }}
        onPress={() => setOpen(!isOpen)}
        style={styles.header}
      >
        <AppText testID="txtProductName" size={15} weight="semi_bold" style={styles.name}>
          {byLanguage(item.productName, item.productNameAr)}
        </AppText>
        <AppText testID="txtDate" size={12} color={PALETTE.grey_500}>
          {dateText(item.createdAt, 'MM/DD/YYYY')}
        </AppText>
        <AppIcon
          name={isOpen ? ICONS.arrowUp : ICONS.arrowDown}
          size={normalizeFontSize(10)}
          color={PALETTE.INFO}
        />
      </PressNativeTouchable>
      <Fold isOpen={isOpen} testID="containerBid">
        {state === 'open' && <OpenBid bid={item} onDelete={() => setDeleting(true)} />}
        {state === 'ended' && <ClosedBid detail={detail!} />}
      </Fold>
      {isDeleting && (
        <ModalDeleteBid
          bid={item}
          currency={currency}
          changeStatusOpenDeleteModal={() => setDeleting(false)}
          updateProductsAfterDelete={updateProductsAfterDelete}
        />
      )}
    </View>
  )
}

/** Each card reads its bid anew, since a seller may decide on it at any time. */
const useBidDetail = ({ id }: Bid) =>
  useQuery({
    queryKey: ['Bid Detail', id],
    queryFn: () =>
      resultOf(
        getAPI<Partial<Bid>>(`${DM}bid/${encodeURIComponent(id)}/detail-with-product-status`),
        (bid) => (bid.status ? bid : undefined),
      ),
    gcTime: 0,
  })

const styles = StyleSheet.create({
  card: { paddingHorizontal: horizontalScale(16), borderRadius: 8, backgroundColor: PALETTE.WHITE },
  header: {
    minHeight: verticalScale(56),
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(10),
  },
  name: { flex: 1 },
})
