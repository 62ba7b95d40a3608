import AsyncStorage from '@react-native-async-storage/async-storage'

import { crash } from './crash'

export const readText = (key: string) => AsyncStorage.getItem(key)
export const writeText = (key: string, text: string) => AsyncStorage.setItem(key, text)
export const removeKey = (key: string) => AsyncStorage.removeItem(key)

/** The JSON value stored under the key, or the fallback when it is missing or unreadable. */
export async function asyncRead<T>(key: string, fallback: T): Promise<T> {
  try {
    const text = await readText(key)
    return text ? (JSON.parse(text) as T) : fallback
  } catch (error) {
    crash.recordError(error)
    return fallback
  }
}

/** Stores the value as JSON. Returns whether that worked. */
export async function asyncWrite(key: string, value: unknown): Promise<boolean> {
  try {
    await writeText(key, JSON.stringify(value))
    return true
  } catch (error) {
    crash.recordError(error)
    return false
  }
}
