import { StyleSheet } from 'react-native'

import { useSetting } from '#/app/config/settings'
import { AppIcon, ICONS } from '#/design/AppIcon'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { platformName } from '#/platform/device'
import { showConversations } from '#/platform/supportChat'

const ABOVE_TABS = verticalScale(45) * 2
const DEFAULT_PADDING = horizontalScale(20) * 2

type Props = {
  noBottomBar?: boolean
  /** The height of what stands at the foot of the screen. */
  extraPadding?: number
}

/** Opens the support chat, which only iPhones have. */
export function FreshChatButton({ noBottomBar, extraPadding }: Props) {
  const isOn = useSetting('Enable iOS chat bot')
  if (platformName !== 'ios' || !isOn) return null

  const bottom = noBottomBar || extraPadding ? DEFAULT_PADDING + (extraPadding ?? 0) : ABOVE_TABS
  return (
    <PressNativeTouchable
      accessibilityLabel={translate('chatNow')}
      onPress={showConversations}
      style={[styles.button, { bottom }]}
    >
      <AppIcon name={ICONS.chat} size={horizontalScale(24)} color={COLORS.white} />
    </PressNativeTouchable>
  )
}

const SIZE = horizontalScale(60)

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    zIndex: 100,
    end: horizontalScale(20),
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.chat,
  },
})
