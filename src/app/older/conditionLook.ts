import { COLORS, PALETTE } from '#/design/colours'
import { Images } from '#/design/images'

type ConditionLook = { backgroundColor: string; color: string; image?: number }

const CONDITIONS = new Map<string, ConditionLook>(
  Object.entries({
    likeNew: {
      backgroundColor: PALETTE.SUCCESS_LIGHTER,
      color: PALETTE.SUCCESS,
      image: Images.conditionExcellent,
    },
    lightlyUsed: { backgroundColor: COLORS.lightSkyBlue, color: COLORS.skyBlue, image: Images.conditionGood },
    fair: { backgroundColor: COLORS.lightOrange, color: COLORS.orange, image: Images.conditionUsed },
    good: { backgroundColor: '#FFF4E3', color: COLORS.orange, image: Images.conditionUsed },
    extensiveUse: { backgroundColor: COLORS.lightRed, color: COLORS.red },
    extensive: { backgroundColor: '#ff0000', color: COLORS.white },
    excellent: { backgroundColor: COLORS.lightSkyBlue, color: COLORS.white },
    great: { backgroundColor: COLORS.lightSkyBlue, color: COLORS.white },
  }),
)

/** The badge of a condition, by the keys of `productGradesMapper`. */
export const getConditionColor = (conditionKey: string): ConditionLook =>
  CONDITIONS.get(conditionKey) ?? { backgroundColor: COLORS.black, color: COLORS.white }
