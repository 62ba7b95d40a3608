import { Platform } from 'react-native'

/** The Android emulator's address for the machine that it runs on. */
const HOST = Platform.OS === 'android' ? '10.0.2.2' : 'localhost'

export const LOCAL_SERVER = `http://${HOST}:4400/`
