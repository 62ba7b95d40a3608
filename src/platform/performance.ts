import { record } from './recorder'
import { sdk } from './sdk'

const service = sdk.perf

/** Records a duration in milliseconds. */
export async function traceDuration(name: string, duration: number) {
  // Comes before the check, so builds without the service record it too.
  record('performance', 'trace', name, { attributes: { duration: String(duration) }, metrics: { duration } })
  if (!service) return
  const trace = service.trace(service.getPerformance(), name)
  // The duration was measured beforehand; the trace's own length says nothing about it, so
  // attribute and metric carry it.
  await trace.start()
  trace.putAttribute('duration', String(duration))
  trace.putMetric('duration', duration)
  await trace.stop()
}
