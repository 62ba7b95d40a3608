/*
 * Shows whether a product is among the favourites and changes that on a press. A press checks the
 * sign-in, marks the product as changing, waits a moment and then sends the change; the mark goes
 * when the change has resolved. Whether the heart is filled isn't stored here but follows from the
 * list passed in, so it turns only when that list does.
 */
import { useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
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

/**
 * Milliseconds between the press and the request, during which the animation runs and the heart is
 * disabled.
 */
const PAUSE = 750

/** The heart over a product's photo. It is animated until the server has saved the change. */
export function FavoriteIcon({ id, favorites, addFavorites, removeFavorite, style }: Props) {
  const checkAuth = useCheckAuth()
  // Keyed by id, since lists recycle their cards.
  const [changing, setChanging] = useState<Id>()
  // If product 7 is being saved when the card is recycled for product 9, this is false, so 9 is
  // neither animated nor blocked.
  const isChanging = changing === id
  // A list that hasn't arrived counts as not containing the product.
  const isFavourite = favorites?.some(({ productId }) => productId === id) ?? false

  // Uses the id and state from the render of the press, so a card recycled during the pause still
  // changes the product that was touched.
  async function change() {
    if (isFavourite) return removeFavorite({ productId: id })
    // Not awaited, so that reporting doesn't delay the saving. Removals aren't reported.
    void reportAddedFavourite(id)
    return addFavorites({ productId: id })
  }

  const press = useLatestCallback(async () => {
    // Checked before the mark is set, so a user who isn't signed in doesn't see the heart start to
    // beat.
    if (!(await isAuthentication())) return checkAuth('productStack')
    setChanging(id)
    setTimeout(async () => {
      await change()
      // Clears only its own mark: another product may have been pressed in this recycled card in
      // the meantime.
      setChanging((current) => (current === id ? undefined : current))
    }, PAUSE)
  })

  return (
    <PressNativeTouchable
      testID="iconFavorite"
      accessibilityLabel={translate('MyFavorites')}
      accessibilityState={{ selected: isFavourite, busy: isChanging }}
      disabled={isChanging}
      onPress={press}
      style={[styles.area, style]}
    >
      <View style={styles.circle}>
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
      </View>
    </PressNativeTouchable>
  )
}

/**
 * Side of the touch area, larger than the visible circle. With a circle of 26 the margin is (26 -
 * 44) / 2 = -9 on each side, so the heart takes up 44 - 18 = 26 in the layout.
 */
const REACH = 44
const SIZE = horizontalScale(26)

const styles = StyleSheet.create({
  /** Takes touches around the circle, but no space: `hitSlop` does nothing in a browser. */
  area: {
    width: REACH,
    height: REACH,
    margin: (SIZE - REACH) / 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: REACH / 2,
  },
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
