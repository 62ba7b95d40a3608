import { useSetting } from '#/app/config/settings'
import { IMAGE_OPTIMIZATION } from '#/constants/tables'
import { config } from '#/platform/config'
import { windowSize } from '#/platform/window'

const { CALLER, PROFILES } = IMAGE_OPTIMIZATION

export type ImageCaller = (typeof CALLER)[keyof typeof CALLER]

function profileOf(caller: ImageCaller, category: string, width: number) {
  const ofCategory = encodeURIComponent(category.toLowerCase())
  if (category && caller === CALLER.SPP) return PROFILES.SPP_CATEGORY + ofCategory
  if (category && caller === CALLER.MPP) return PROFILES.MPP_CATEGORY + ofCategory
  if (width >= 360 && width < 480) return caller + PROFILES.SMALL
  if (width >= 480 && width <= 768) return caller + PROFILES.MEDIUM
  return caller + PROFILES.LARGE
}

/** The address under which the picture server gives a picture in the size that its place needs. */
export const optimizedImage = (url: string, caller: ImageCaller, category = '', width = windowSize.width) =>
  `${config.IMAGE_CDN}${url}?p=${profileOf(caller, category, width)}`

/** The picture's address: the picture server's while the marketplace has it switched on, else its own. */
export function useOptimizedImage(url: string, caller: ImageCaller, category?: string) {
  const isOn = useSetting('cloudimage_image_optimization_mobile')
  return isOn ? optimizedImage(url, caller, category) : url
}
