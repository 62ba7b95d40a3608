import { useState } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import useLatestCallback from 'use-latest-callback'

import { useCheckAuth } from '#/app/components/SignInGate'
import type { useFavoriteQuery } from '#/data/favourites'
import type { Id } from '#/data/records'
import { isAuthentication } from '#/data/user'
import { Animation } from '#/design/Animation'
import { AppIcon, ICONS } from '#/design/AppIcon'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, normalizeFontSize, PALETTE } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import { reportAddedFavourite } from './favouriteEvent'

/** The user's favourites and how to change them, read once per screen. */
export type Favourites = Pick<
  ReturnType<typeof useFavoriteQuery>,
  'favorites' | 'addFavorites' | 'removeFavorite'
>

type Props = Favourites & { id: Id; style?: StyleProp<ViewStyle> }

const PAUSE = 750

/** The heart over a product's photo. It is animated until the server has saved the change. */
export function FavoriteIcon({ id, favorites, addFavorites, removeFavorite, style }: Props) {
  const checkAuth = useCheckAuth()
  // Keyed by id, since lists recycle their cards.
  const [changing, setChanging] = useState<Id>()
  const isChanging = changing === id
  const isFavourite = favorites?.some(({ productId }) => productId === id) ?? false

  async function change() {
    if (isFavourite) return removeFavorite({ productId: id })
    void reportAddedFavourite(id)
    return addFavorites({ productId: id })
  }

  const press = useLatestCallback(async () => {
    if (!(await isAuthentication())) return checkAuth('productStack')
    setChanging(id)
    setTimeout(async () => {
      await change()
      setChanging((current) => (current === id ? undefined : current))
    }, PAUSE)
  })

  return (
    <PressNativeTouchable
      testID="iconFavorite"
      accessibilityLabel={translate('MyFavorites')}
      accessibilityState={{ selected: isFavourite, busy: isChanging }}
      disabled={isChanging}
      hitSlop={(44 - SIZE) / 2}
      onPress={press}
      style={[styles.circle, style]}
    >
      {isChanging ? (
        <Animation source={Images.heart} autoPlay loop speed={1.5} style={styles.beating} />
      ) : (
        <AppIcon
          testID={isFavourite ? 'iconFavoriteSelected' : 'iconFavoriteNotSelected'}
          name={isFavourite ? ICONS.heartBold : ICONS.heart}
          size={normalizeFontSize(14)}
          color={isFavourite ? PALETTE.DANGER : PALETTE.BLACK}
        />
      )}
    </PressNativeTouchable>
  )
}

const SIZE = horizontalScale(26)

const styles = StyleSheet.create({
  circle: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: PALETTE.WHITE,
  },
  beating: { width: SIZE, height: SIZE },
})
