/*
 * Holds the values and bilingual labels for filtering by device condition, attribute and battery
 * health. byLanguage is called here once, as the module loads, and not on each render.
 */
import { byLanguage } from '#/i18n/byLanguage'

const DEVICE_CONDITION_TYPES = {
  LIKE_NEW: 'Like New',
  LIGHTLY_USED: 'Lightly Used',
  FAIR: 'Fair',
  EXTENSIVE_USE: 'Extensive Use',
} as const

/**
 * Keyed by the condition's value, such as 'Like New', and not by its constant name.
 */
export const DEVICE_CONDITION_DISPLAY_NAMES = {
  [DEVICE_CONDITION_TYPES.LIKE_NEW]: byLanguage('Excellent condition', 'حالة ممتازة'),
  [DEVICE_CONDITION_TYPES.LIGHTLY_USED]: byLanguage('Good condition', 'حالة جيدة'),
  [DEVICE_CONDITION_TYPES.FAIR]: byLanguage('Noticeably used', 'إستخدام ملحوظ'),
}

/**
 * Holds the conditions that have a display name above; one added here needs a name there too.
 */
export const deviceConditions = [
  DEVICE_CONDITION_TYPES.LIKE_NEW,
  DEVICE_CONDITION_TYPES.LIGHTLY_USED,
  DEVICE_CONDITION_TYPES.FAIR,
]

export const DEVICE_ATTRIBUTES_TYPES = {
  PRICE: 'Price',
  GENERATION: 'Generation',
  OFFERS: 'Offers',
  COLOR: 'Color',
} as const

export const DEVICE_ATTRIBUTES_NAMES = {
  Price: byLanguage('Price', 'السعر'),
  Generation: byLanguage('Generation', 'الجيل'),
  Offers: byLanguage('Offers', 'العروض'),
  Color: byLanguage('Color', 'اللون'),
}

/**
 * Each range puts its upper bound first, and neighbours share a bound: 90 ends the first and
 * begins the second.
 */
export const Battery_Health = [
  { battery: '100-90', displayName: '+ 90 %' },
  { battery: '90-85', displayName: '90 - 85 %' },
  { battery: '85-80', displayName: '85 - 80 %' },
  { battery: '80-75', displayName: '80 - 75 %' },
  { battery: '75-1', displayName: 'Less than 75 %' },
]
