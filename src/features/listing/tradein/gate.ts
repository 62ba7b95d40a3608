import { outcomeOf, putAPI, type ApiEnvelopeV2 } from '#/data/http'
import type { Id, Profile } from '#/data/records'
import { V2 } from '#/data/url'
import { crash } from '#/platform/crash'
import { readPosition } from '#/platform/position'

type Range = readonly [min: number, max: number]

/** Where there is an office that takes devices in. */
const CITIES: { name: string; latitudeRange: Range; longitudeRange: Range }[] = [
  { name: 'Riyadh', latitudeRange: [24.5, 25.5], longitudeRange: [46.5, 47.5] },
]

const isWithinRange = (value: number, [min, max]: Range) => min <= value && value <= max

const isServed = ({ latitude, longitude }: { latitude: number; longitude: number }) =>
  CITIES.some(
    ({ latitudeRange, longitudeRange }) =>
      isWithinRange(latitude, latitudeRange) && isWithinRange(longitude, longitudeRange),
  )

/** Asks the server whether it takes one more device of this seller's. */
async function updateTradeInCap(userId: Id, modelId: Id) {
  const reply = await putAPI<ApiEnvelopeV2>(`${V2}tradein/cap`, { userId, modelId })
  return outcomeOf(reply) === 'success'
}

/** Whether the seller is offered to hand the device in. Whatever goes wrong, or isn't known, leads on to the price. */
export async function showTradeInUI(seller: Profile | undefined, modelId: Id) {
  if (!seller || seller.isKeySeller) return false
  try {
    const position = await readPosition()
    return position !== undefined && isServed(position) && (await updateTradeInCap(seller._id, modelId))
  } catch (error) {
    crash.recordError(error)
    return false
  }
}
