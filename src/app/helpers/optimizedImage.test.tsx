import { renderHook } from '@testing-library/react-native'
import { act, type PropsWithChildren } from 'react'
import { Provider } from 'react-redux'

import { successSettings } from '#/data/actions'
import { createAppStore } from '#/data/store'
import { config } from '#/platform/config'

import { type ImageCaller, optimizedImage, useOptimizedImage } from './optimizedImage'

const PHOTO = 'https://photos.example/a.jpg'

test.each<[ImageCaller, string, number, string]>([
  ['spp', 'Mobiles', 320, 'spp_mobile_mobiles'],
  ['mpp', 'Car Plates', 412, 'mpp_mobile_car%20plates'],
  ['spp', '', 412, 'spp_mobile_small'],
  ['mpp_model_explore', 'Mobiles', 412, 'mpp_model_explore_mobile_small'],
  ['admin_resources', '', 359, 'admin_resources_mobile_large'],
  ['admin_resources', '', 479, 'admin_resources_mobile_small'],
  ['admin_resources', '', 480, 'admin_resources_mobile_medium'],
  ['admin_resources', '', 768, 'admin_resources_mobile_medium'],
  ['admin_resources', '', 769, 'admin_resources_mobile_large'],
])('%s with category "%s" at width %d takes the size %s', (caller, category, width, profile) => {
  expect(optimizedImage(PHOTO, caller, category, width)).toBe(`${config.IMAGE_CDN}${PHOTO}?p=${profile}`)
})

test('pictures come from the picture server only while the marketplace has it switched on', () => {
  const store = createAppStore()
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>
  const { result } = renderHook(() => useOptimizedImage(PHOTO, 'spp', 'Mobiles'), { wrapper })
  expect(result.current).toBe(PHOTO)
  act(() => {
    store.dispatch(
      successSettings({ responseData: [{ name: 'cloudimage_image_optimization_mobile', value: true }] }),
    )
  })
  expect(result.current).toBe(optimizedImage(PHOTO, 'spp', 'Mobiles'))
})
