import { useEffect, useEffectEvent, useState } from 'react'

import { PressNativeTouchable, type TouchableProps } from './PressNativeTouchable'

type Props = Omit<TouchableProps, 'onPress'> & { onPress: () => void }

/** A button that changes a number by steps. Each quick tap counts, and holding it repeats the step, faster with time. */
export function HoldTouchable({ onPress, disabled = false, ...props }: Props) {
  /** Counts the steps from when the finger stays; 0 without one. */
  const [held, setHeld] = useState(0)
  // A button that is turned off under the finger may not hear of its release.
  if (held > 0 && disabled) setHeld(0)

  const step = useEffectEvent(onPress)
  useEffect(() => {
    if (held === 0) return
    const pause = Math.max(300 * 0.85 ** held, 30)
    const timer = setTimeout(() => {
      step()
      setHeld(held + 1)
    }, pause)
    return () => clearTimeout(timer)
  }, [held])

  return (
    <PressNativeTouchable
      {...props}
      takesQuickTaps
      disabled={disabled}
      onPress={onPress}
      delayLongPress={300}
      onLongPress={() => setHeld(1)}
      onPressOut={() => setHeld(0)}
    />
  )
}
