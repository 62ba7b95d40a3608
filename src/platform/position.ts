/*
 * Asks for access, then takes a very recent known position or else waits for a new, coarse one
 * within a time limit.
 */
import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  getLastKnownPositionAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location'

import { askFor } from './permissions'

const PATIENCE = 30_000

/** Where the device is, roughly; undefined without access. Rejects when it can't be told in time. */
export async function readPosition() {
  const access = await askFor(getForegroundPermissionsAsync, requestForegroundPermissionsAsync)
  if (access === 'refused') return undefined
  // Only a position at most one second old counts. A failure here counts as none, and a new one is
  // requested.
  const known = await getLastKnownPositionAsync({ maxAge: 1000 }).catch(() => null)
  const fix = known ?? (await Promise.race([getCurrentPositionAsync({ accuracy: Accuracy.Low }), late()]))
  return { latitude: fix.coords.latitude, longitude: fix.coords.longitude }
}

const late = () =>
  new Promise<never>((_, reject) => {
    // The timer runs on after a position has won the race, but its rejection then changes nothing.
    setTimeout(() => reject(new Error('The position is not known in time.')), PATIENCE)
  })
