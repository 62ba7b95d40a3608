import { mixpanel } from '#/platform/analytics'
import { crash } from '#/platform/crash'

/** Tells product analytics of a step of the seller's, and leaves the same in the crash report. */
export function reportStep(event: string, record: object) {
  mixpanel.track(event, { ...record })
  crash.log(`${event} data: ${JSON.stringify(record)}`)
}
