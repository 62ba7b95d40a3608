import { Text } from 'react-native'
import { config } from '#/platform/config'
import { isRTL } from '#/platform/direction'

export function Root() {
  return (
    <Text>
      {String(isRTL)} {config.BASE_URL}
    </Text>
  )
}
