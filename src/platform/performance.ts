import { record } from './recorder'

/** Records a duration in milliseconds. */
export async function traceDuration(name: string, duration: number) {
  record('performance', 'trace', name, { attributes: { duration: String(duration) }, metrics: { duration } })
}
