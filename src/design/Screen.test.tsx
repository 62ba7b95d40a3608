/*
 * Checks that `Screen` leaves exactly the room that the phone's bars need, and none where a header
 * or tab bar already takes it. Each case renders a screen with fixed insets, reads the flattened
 * styles and compares the top and bottom room with the expected pair.
 */
import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs'
import { HeaderShownContext } from '@react-navigation/elements'
import { render, screen } from '@testing-library/react-native'
import { type ReactElement } from 'react'
import { StyleSheet, type View } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'

import { AppText } from './AppText'
import { Screen } from './Screen'

/** The heights kept free at the top and at the bottom of the screen. */
function roomIn(element: ReactElement) {
  render(
    <SafeAreaInsetsContext value={{ top: 40, bottom: 30, left: 0, right: 0 }}>
      {element}
    </SafeAreaInsetsContext>,
  )
  const frame = screen.getByTestId('screen')
  const styles = frame.findAll((node) => typeof node.type === 'string').map(styleOf)
  // The bottom room is either the height of an empty view or the bottom padding around the footer,
  // so the largest of both is taken. The content's `padding: 8` isn't counted, as flattening
  // doesn't split it into sides.
  return [styleOf(frame).paddingTop, Math.max(...styles.map((s) => Number(s.height ?? s.paddingBottom ?? 0)))]
}
/**
 * Flattening a missing style gives undefined, hence the empty object.
 */
const styleOf = (view: { props: View['props'] }) => StyleSheet.flatten(view.props.style) ?? {}

const content = (props: object) => (
  <Screen testID="screen" style={{ padding: 8 }} {...props}>
    <AppText>Content</AppText>
  </Screen>
)

// Each row holds a name, an element and the expected top and bottom room. With insets of 40 and
// 30, a header brings the top to 0, and the navigator's header and tab bar bring both to 0.
test.each([
  ['a screen', content({}), [40, 30]],
  [
    'a screen with a header and a footer',
    content({ header: <></>, footer: <AppText>Pay</AppText> }),
    [0, 30],
  ],
  ['a list', content({ isFixed: true }), [40, 30]],
  [
    'a screen of a tab, below the navigator’s header',
    <HeaderShownContext key="" value>
      <BottomTabBarHeightContext value={72}>{content({})}</BottomTabBarHeightContext>
    </HeaderShownContext>,
    [0, 0],
  ],
])('%s keeps clear of the phone’s bars, whatever its own padding', (_, element, room) => {
  expect(roomIn(element)).toEqual(room)
})
