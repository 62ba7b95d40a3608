/*
 * Draws a Lottie animation in the browser: the View takes the caller's remaining props, and a div
 * inside it is handed to lottie-web, which is imported on demand after mount. The effect owns the
 * player's item, so a change of source, autoPlay, loop or speed destroys it and loads a new one.
 */
import type { AnimationItem } from 'lottie-web'
import { useEffect, useRef } from 'react'
import { View } from 'react-native'

import { crash } from '#/platform/crash'

import type { AnimationProps } from './Animation'

export type { AnimationDocument, AnimationProps } from './Animation'

const loadPlayer = () => import('lottie-web/build/player/lottie_light')

export function Animation({ source, autoPlay = false, loop = false, speed = 1, ...props }: AnimationProps) {
  const frame = useRef<HTMLDivElement>(null)

  useEffect(() => {
    let item: AnimationItem | undefined
    let gone = false

    async function play() {
      const { default: player } = await loadPlayer()
      // The cleanup may have run while the import was pending. An item created now would never be
      // destroyed.
      if (gone || !frame.current) return
      item = player.loadAnimation({
        container: frame.current,
        renderer: 'svg',
        loop,
        autoplay: autoPlay,
        // The player mutates the document.
        animationData: structuredClone(source),
      })
      item.setSpeed(speed)
    }

    play().catch(crash.recordError)
    return () => {
      gone = true
      item?.destroy()
    }
  }, [source, autoPlay, loop, speed])

  return (
    <View {...props}>
      <div ref={frame} style={{ width: '100%', height: '100%' }} />
    </View>
  )
}
