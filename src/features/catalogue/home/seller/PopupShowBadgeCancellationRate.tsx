/*
 * Works out which alerts are still to be shown from the user's preferences, less those closed
 * since mounting, and lists them in one modal. Closing an alert hides it through local state first
 * and then sends the cleared flags with the preferences. `Words` looks up the picture and the
 * texts of each alert in `CONTENT`.
 */
import { useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { useUserPreferences } from '#/data/user'
import { AppButton } from '#/design/AppButton'
import { AppModal } from '#/design/AppModal'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { APP_COLORS, horizontalScale, normalizeFontSize, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import type { PlainKey } from '#/i18n/keys'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { ScrollView } from '#/platform/lists'

import { type Alert, dueAlerts } from './alerts'

/** Tells sellers once about an earned badge or a high cancellation rate. */
export function PopupShowBadgeCancellationRate() {
  // Without `userPreferences`, `dueAlerts` returns an empty list, so the modal stays hidden.
  const { userPreferences, updateUserPreferences } = useUserPreferences()
  // Lives only as long as the component is mounted, and hides an alert even while its flag in the
  // preferences is still set.
  const [closed, setClosed] = useState<Alert[]>([])
  // With both flags set and `closed` holding `is_cancellation_alert`, this leaves
  // `['is_new_badge_alert']`.
  const due = dueAlerts(userPreferences).filter((alert) => !closed.includes(alert))

  // Keeps the content during the exit animation.
  const [shown, setShown] = useState(due)
  // Setting state while rendering makes React render again at once. `filter` returns a new array
  // each time, so the names are compared as text; comparing the arrays themselves would never
  // settle. An empty `due` is skipped, which leaves the last alert in `shown`.
  if (due.length > 0 && due.join() !== shown.join()) setShown(due)

  /** Closed for now, whatever the server answers. An alert that it still has comes back at the next start. */
  function close(alert: Alert) {
    // `setClosed` takes effect only in the next render, so the new list is kept here for the
    // update below.
    const seen = [...closed, alert]
    setClosed(seen)
    // Clears the flags of all alerts closed so far, not just the latest. If `userPreferences`
    // still holds the old value of the first alert when the second is closed, spreading it alone
    // would send that flag as true again.
    if (userPreferences)
      updateUserPreferences({ ...userPreferences, ...Object.fromEntries(seen.map((name) => [name, false])) })
  }

  // Going to the profile counts as having seen the alert, so it isn't due when the user comes
  // back.
  function openProfile(alert: Alert) {
    close(alert)
    navigate('ProfileScreen')
  }

  // Visibility follows `due` but the content follows `shown`: after the last close the modal
  // starts to leave with its text still in place.
  return (
    <AppModal
      isVisible={due.length > 0}
      showTopBorder={false}
      modalStyle={styles.middle}
      style={styles.dialog}
    >
      <ScrollView bounces={false} overScrollMode="never" showsVerticalScrollIndicator={false}>
        {shown.map((alert) => (
          <View key={alert} testID={alert} style={styles.alert}>
            <Words alert={alert} />
            <AppButton
              title={translate('popupCancellationRate.btnTitle')}
              onPress={() => openProfile(alert)}
              style={styles.button}
            />
            <PressNativeTouchable hitSlop={8} onPress={() => close(alert)}>
              <AppText color={APP_COLORS.primaryBlue} style={styles.cancel}>
                {translate('popupCancellationRate.cancel')}
              </AppText>
            </PressNativeTouchable>
          </View>
        ))}
      </ScrollView>
    </AppModal>
  )
}

/**
 * `CONTENT` is checked against a record of `Alert`, so a new alert name doesn't compile until it
 * has an entry there.
 */
function Words({ alert }: { alert: Alert }) {
  const { picture, color, title, text } = CONTENT[alert]
  return (
    <>
      <Image source={Images[picture]} style={styles.picture} />
      <AppText
        accessibilityRole="header"
        size={18}
        weight="bold"
        color={color}
        align="center"
        style={styles.title}
      >
        {sentence(title)}
      </AppText>
      <AppText align="center" style={styles.text}>
        {sentence(text)}
      </AppText>
    </>
  )
}

/**
 * Joins the translated parts with single spaces; a list of one key gives that text with no space
 * added.
 */
const sentence = (keys: PlainKey[]) => keys.map((key) => translate(key)).join(' ')

/** The English sentences have one more part than the Arabic ones. */
const CONTENT = {
  is_cancellation_alert: {
    picture: byLanguage('popupCancellationRateEn', 'popupCancellationRateAr'),
    color: APP_COLORS.errorRed,
    title: byLanguage<PlainKey[]>(
      ['popupCancellationRate.title1', 'popupCancellationRate.title2'],
      ['popupCancellationRate.title1'],
    ),
    text: [
      'popupCancellationRate.description1',
      'popupCancellationRate.description2',
      'popupCancellationRate.description3',
    ],
  },
  is_new_badge_alert: {
    picture: byLanguage('popupBagdeEn', 'popupBagdeAr'),
    color: APP_COLORS.primaryBlue,
    title: byLanguage<PlainKey[]>(
      ['popupDisplayBadge.title1', 'popupDisplayBadge.title2'],
      ['popupDisplayBadge.title1'],
    ),
    text: [
      'popupDisplayBadge.description1',
      'popupDisplayBadge.description2',
      'popupDisplayBadge.description3',
      ...byLanguage<PlainKey[]>(['popupDisplayBadge.description4'], []),
    ],
  },
} satisfies Record<
  Alert,
  { picture: keyof typeof Images; color: string; title: PlainKey[]; text: PlainKey[] }
>

/**
 * The picture takes both sides from `horizontalScale`, which keeps it square on every screen
 * shape.
 */
const styles = StyleSheet.create({
  middle: { justifyContent: 'center', paddingHorizontal: horizontalScale(35) },
  dialog: { minHeight: 0, borderRadius: 10, paddingBottom: verticalScale(15) },
  alert: { alignItems: 'center', paddingHorizontal: horizontalScale(20), paddingTop: verticalScale(24) },
  picture: { width: horizontalScale(150), height: horizontalScale(150), resizeMode: 'contain' },
  title: {
    marginTop: verticalScale(12),
    lineHeight: normalizeFontSize(28),
    textAlign: 'center',
  },
  text: { marginVertical: verticalScale(8), lineHeight: normalizeFontSize(22) },
  button: { width: '100%', marginTop: verticalScale(16), marginBottom: verticalScale(8) },
  cancel: { padding: verticalScale(8), lineHeight: normalizeFontSize(22) },
})
