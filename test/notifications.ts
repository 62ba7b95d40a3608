/** A device that allows notifications and gets none, in place of the push service. */
const subscribe = () => ({ remove() {} })

export const AndroidImportance = { HIGH: 6 }
export const IosAuthorizationStatus = { PROVISIONAL: 3 }

export const setNotificationHandler = () => {}
export const requestPermissionsAsync = async () => ({ granted: true })
export const getDevicePushTokenAsync = async () => ({ type: 'android', data: 'device-token' })
export const addNotificationReceivedListener = subscribe
export const addNotificationResponseReceivedListener = subscribe
export const getLastNotificationResponse = () => null
export const clearLastNotificationResponse = () => {}
export const setNotificationChannelAsync = async () => null
export const scheduleNotificationAsync = async () => ''
