import { isRTL } from '#/platform/direction'

import { RIGHT_TO_LEFT_MARK } from './directionMark'

type Part = string | null | undefined

/**
 * Joins names, values or prices into one line and leaves out empty ones. In the Arabic app a mark before each part
 * keeps their order: the number of "128 جيجابايت" would otherwise be drawn before a Latin "O9" that it follows.
 */
export const joinTexts = (parts: readonly Part[], separator = ' ') =>
  parts.filter(Boolean).join(isRTL ? separator + RIGHT_TO_LEFT_MARK : separator)
