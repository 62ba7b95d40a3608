import * as SecureStore from 'expo-secure-store'

/** Readable while the phone is locked, for calls that began before, but never on another phone. */
const OPTIONS = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY }

/** Texts that the phone keeps encrypted and out of its backups. */
export const readSecret = (key: string) => SecureStore.getItemAsync(key, OPTIONS)
export const writeSecret = (key: string, text: string) => SecureStore.setItemAsync(key, text, OPTIONS)
export const removeSecret = (key: string) => SecureStore.deleteItemAsync(key, OPTIONS)
