/*
 * Draws the amounts of the wallet, first the total on a card with the owner's name, then the parts
 * of it as a row of tiles. Both get the whole query and not a number, and hand it on to Balance
 * together with the name of the field to show. That leaves the waiting and failed states to
 * Balance, so nothing here turns a missing amount into a zero. The caller owns the query, and both
 * components can draw from the same one.
 */
import type { UseQueryResult } from '@tanstack/react-query'
import { Image, StyleSheet, View } from 'react-native'

import type { Wallet } from '#/data/records'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import { Balance } from '../shared/Balance'
import { words } from '../shared/words'

/**
 * The query result is passed whole because its data is undefined until a first read succeeds.
 * BalanceTiles looks into it for one decision: the third tile needs pendingTransactions above 0.
 * With 0, or with no data yet, the row has two tiles; with 150 it has three.
 */
type WalletProps = { wallet: UseQueryResult<Wallet> }

/** The wallet as a card, with all that is in it. */
export const WalletCard = ({ wallet, owner }: WalletProps & { owner: string }) => (
  <View style={styles.card}>
    <AppImage source={Images.walletCard} style={styles.picture} />
    <View style={styles.cardRow}>
      <View style={styles.words}>
        <AppText size={13} color={COLORS.white}>
          {translate('wallet.totalBalance')}
        </AppText>
        <Balance
          testID="txtTotalBalance"
          wallet={wallet}
          of="totalBalance"
          size={26}
          weight="bold"
          color={COLORS.white}
        />
      </View>
      <Image source={Images.walletLogo} style={styles.logo} />
    </View>
    <View>
      <AppText size={11} color={COLORS.white}>
        {translate('wallet.cardOwner')}
      </AppText>
      <AppText weight="medium" numberOfLines={1} color={COLORS.white}>
        {owner}
      </AppText>
    </View>
  </View>
)

/** Where the money is: held back, ready, or on its way to the bank. */
export const BalanceTiles = ({ wallet }: WalletProps) => (
  <View style={styles.tiles}>
    <Tile
      testID="txtOnHoldBalance"
      icon={Images.debitCard}
      label={words(translate('wallet.onHoldTextLine1'), translate('wallet.onHoldTextLine2'))}
      wallet={wallet}
      of="onholdBalance"
      description={words(translate('wallet.onHoldDescLine1'), translate('wallet.onHoldDescLine2'))}
    />
    <Tile
      testID="txtAvailableBalance"
      icon={Images.checkcircleIcon}
      label={words(translate('wallet.availableTextLine1'), translate('wallet.availableTextLine2'))}
      wallet={wallet}
      of="availableBalance"
      description={words(
        translate('wallet.availableDescLine1'),
        translate('wallet.availableDescLine2'),
        translate('wallet.availableDescLine3'),
      )}
    />
    {(wallet.data?.pendingTransactions ?? 0) > 0 && (
      <Tile
        testID="txtPendingTransfer"
        icon={Images.debitCard}
        label={words(
          translate('wallet.pendingTransferTextLine1'),
          translate('wallet.pendingTransferTextLine2'),
        )}
        wallet={wallet}
        of="pendingTransactions"
        description={words(
          translate('wallet.pendingTransferDescLine1'),
          translate('wallet.pendingTransferDescLine2'),
          translate('wallet.pendingTransferDescLine3'),
        )}
      />
    )}
  </View>
)

/**
 * The wallet comes in through WalletProps, so a tile can show any field of it without a prop for
 * the amount.
 */
type TileProps = WalletProps & {
  testID: string
  icon: number
  label: string
  /**
   * Names the field to show. A name that Wallet lacks fails to compile.
   */
  of: keyof Wallet
  description: string
}

/**
 * Takes out what the tile draws itself and passes the rest, testID, wallet and of, on to Balance.
 * The testID therefore marks the amount and not the tile around it. A prop added to TileProps goes
 * to Balance as well unless it is picked out here.
 */
const Tile = ({ icon, label, description, ...balance }: TileProps) => (
  <View style={styles.tile}>
    <Image source={icon} style={styles.icon} />
    <AppText size={12} align="center">
      {label}
    </AppText>
    <Balance {...balance} size={13} weight="bold" align="center" />
    <AppText size={10} align="center" color={PALETTE.grey_600} style={styles.description}>
      {description}
    </AppText>
  </View>
)

/**
 * The picture lies behind the card's content and repeats the radius of 16, since the card does not
 * clip what is inside it. DARK_BRAND shows until the picture is there. Each tile has flex 1, so
 * two tiles take half of the row each and three take a third, less the gaps.
 */
const styles = StyleSheet.create({
  card: {
    height: verticalScale(190),
    justifyContent: 'space-between',
    padding: horizontalScale(20),
    borderRadius: 16,
    backgroundColor: PALETTE.DARK_BRAND,
  },
  picture: { ...StyleSheet.absoluteFill, borderRadius: 16 },
  cardRow: { flexDirection: 'row' },
  words: { flex: 1 },
  logo: { width: 44, height: 44, resizeMode: 'contain' },
  tiles: { flexDirection: 'row', gap: horizontalScale(10) },
  tile: {
    flex: 1,
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: horizontalScale(4),
    paddingVertical: verticalScale(8),
    borderRadius: 8,
    backgroundColor: 'rgba(39, 159, 242, 0.12)',
  },
  icon: { width: 24, height: 24, resizeMode: 'contain' },
  description: { paddingTop: 4 },
})
