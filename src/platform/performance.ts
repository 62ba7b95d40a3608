import { record } from './recorder'

/** Starts a named measurement, which is sent when it stops. */
export async function startTrace(name: string) {
  const attributes: Record<string, string> = {}
  const metrics: Record<string, number> = {}
  return {
    putAttribute(key: string, value: string) {
      attributes[key] = value
    },
    putMetric(key: string, value: number) {
      metrics[key] = value
    },
    async stop() {
      record('performance', 'trace', name, { attributes, metrics })
    },
  }
}
