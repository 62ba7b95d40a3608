import { record } from './recorder'

export const sessionRecording = {
  setProjectKey: (_key?: string) => record('sessionRecording', 'setProjectKey'),
  setAdaptiveFrameRate: (enabled: boolean) => record('sessionRecording', 'setAdaptiveFrameRate', enabled),
  start: () => record('sessionRecording', 'start'),
  stop: () => record('sessionRecording', 'stop'),
  trackEvent: (event: string) => record('sessionRecording', 'trackEvent', event),
}
