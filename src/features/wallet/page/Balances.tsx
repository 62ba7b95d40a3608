import { Image, ImageBackground, StyleSheet, View } from 'react-native'

import type { Wallet } from '#/data/records'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import { useBalance } from '../shared/useBalance'

type CardProps = { total: number; owner: string }

/** The wallet as a card, with all that is in it. */
export function WalletCard({ total, owner }: CardProps) {
  const balance = useBalance()
  return (
    <ImageBackground source={Images.walletCard} imageStyle={styles.corners} style={styles.card}>
      <View style={styles.cardRow}>
        <View style={styles.words}>
          <AppText size={13} color={COLORS.white}>
            {translate('wallet.totalBalance')}
          </AppText>
          <AppText testID="txtTotalBalance" size={26} weight="bold" color={COLORS.white}>
            {balance(total)}
          </AppText>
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
    </ImageBackground>
  )
}

const words = (...lines: string[]) => lines.filter(Boolean).join(' ')

/** Where the money is: held back, ready, or on its way to the bank. */
export const BalanceTiles = ({ wallet }: { wallet: Wallet | undefined }) => (
  <View style={styles.tiles}>
    <Tile
      testID="txtOnHoldBalance"
      icon={Images.debitCard}
      label={words(translate('wallet.onHoldTextLine1'), translate('wallet.onHoldTextLine2'))}
      amount={wallet?.onholdBalance ?? 0}
      description={words(translate('wallet.onHoldDescLine1'), translate('wallet.onHoldDescLine2'))}
    />
    <Tile
      testID="txtAvailableBalance"
      icon={Images.checkcircleIcon}
      label={words(translate('wallet.availableTextLine1'), translate('wallet.availableTextLine2'))}
      amount={wallet?.availableBalance ?? 0}
      description={words(
        translate('wallet.availableDescLine1'),
        translate('wallet.availableDescLine2'),
        translate('wallet.availableDescLine3'),
      )}
    />
    {(wallet?.pendingTransactions ?? 0) > 0 && (
      <Tile
        testID="txtPendingTransfer"
        icon={Images.debitCard}
        label={words(
          translate('wallet.pendingTransferTextLine1'),
          translate('wallet.pendingTransferTextLine2'),
        )}
        amount={wallet!.pendingTransactions}
        description={words(
          translate('wallet.pendingTransferDescLine1'),
          translate('wallet.pendingTransferDescLine2'),
          translate('wallet.pendingTransferDescLine3'),
        )}
      />
    )}
  </View>
)

type TileProps = { testID: string; icon: number; label: string; amount: number; description: string }

function Tile({ testID, icon, label, amount, description }: TileProps) {
  const balance = useBalance()
  return (
    <View style={styles.tile}>
      <Image source={icon} style={styles.icon} />
      <AppText size={12} align="center">
        {label}
      </AppText>
      <AppText testID={testID} size={14} weight="bold" align="center">
        {balance(amount)}
      </AppText>
      <AppText size={10} align="center" color={PALETTE.grey_600} style={styles.description}>
        {description}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    height: verticalScale(190),
    justifyContent: 'space-between',
    padding: horizontalScale(20),
    borderRadius: 16,
    backgroundColor: PALETTE.DARK_BRAND,
  },
  corners: { borderRadius: 16 },
  cardRow: { flexDirection: 'row' },
  words: { flex: 1 },
  logo: { width: 44, height: 44, resizeMode: 'contain' },
  tiles: { flexDirection: 'row', gap: horizontalScale(10) },
  tile: {
    flex: 1,
    alignItems: 'center',
    gap: 4,
    padding: horizontalScale(8),
    borderRadius: 8,
    backgroundColor: 'rgba(39, 159, 242, 0.12)',
  },
  icon: { width: 24, height: 24, resizeMode: 'contain' },
  description: { paddingTop: 4 },
})
