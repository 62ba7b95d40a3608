import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { getCameraPermissionsAsync, requestCameraPermissionsAsync } from 'expo-image-picker'
import { useImperativeHandle } from 'react'
import { Alert, View } from 'react-native'

import type { CameraPreviewProps } from '#/platform/CameraPreview'
import { shrinkPhoto } from '#/platform/photos'

import { Photos } from './PhotosScreen'
import { startMarketplace } from '../../../../test/marketplace'
import { openStage } from '../../../../test/stage'

const mockCapture = jest.fn()
function MockPreview({ ref, ...props }: CameraPreviewProps) {
  useImperativeHandle(ref, () => ({ capture: mockCapture }))
  return <View testID="preview" {...props} />
}
jest.mock('#/platform/CameraPreview', () => ({ CameraPreview: MockPreview }))
jest.mock('expo-image-picker', () => ({
  getCameraPermissionsAsync: jest.fn(),
  requestCameraPermissionsAsync: jest.fn(),
}))
jest.mock('#/platform/photos', () => ({ ...jest.requireActual('#/platform/photos'), shrinkPhoto: jest.fn() }))

const queryClient = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } })
const Screen = () => (
  <QueryClientProvider client={queryClient}>
    <Photos />
  </QueryClientProvider>
)

let stage: ReturnType<typeof openStage>
const photos = () => stage.params().selling.photos?.map(({ name }) => name)
const press = (testID: string) => fireEvent.press(screen.getByTestId(testID))

beforeEach(() => {
  startMarketplace()
  stage = openStage(['Photos', Screen])
  // Phones may say so although the question would be shown.
  jest.mocked(getCameraPermissionsAsync).mockResolvedValue({ granted: false, canAskAgain: false } as never)
  jest.mocked(requestCameraPermissionsAsync).mockResolvedValue({ granted: true } as never)
  mockCapture.mockImplementation(async () => ({}))
  let count = 0
  jest.mocked(shrinkPhoto).mockImplementation(async () => {
    const name = `${++count}.jpg`
    return { uri: `file:///${name}`, name, mime: 'image/jpeg' }
  })
})

async function openCamera() {
  press(`btnPhoto${photos()?.length ?? 0}`)
  fireEvent.press(await screen.findByTestId('txtTakePhoto'))
}

test('the camera opens once it may be used, and who has refused reads where to change that', async () => {
  const showAlert = jest.spyOn(Alert, 'alert').mockReset()
  jest.mocked(requestCameraPermissionsAsync).mockResolvedValueOnce({ granted: false } as never)
  await openCamera()
  await waitFor(() => expect(showAlert).toHaveBeenCalled())
  const [, message, buttons] = showAlert.mock.lastCall!
  expect(message).toMatch(/your camera/)
  expect(buttons).toMatchObject([{ text: 'Cancel' }, { text: 'Settings' }])
  expect(screen.queryByTestId('preview')).toBeNull()

  await openCamera()
  await screen.findByTestId('preview')
})

test('the photo just captured is reviewed, and no other one retaken', async () => {
  await openCamera()
  await screen.findByTestId('preview')
  press('btnCapture')
  await screen.findByText('Retake')
  press('closeView')
  await waitFor(() => expect(screen.queryByTestId('btnRetake')).toBeNull())

  await openCamera()
  await screen.findByTestId('preview')
  jest.mocked(shrinkPhoto).mockRejectedValueOnce(new Error('No space left'))
  press('btnCapture')
  await screen.findByText("One of the photos can't be read. Please choose another one.")
  expect(screen.queryByTestId('btnRetake')).toBeNull()

  press('btnCapture')
  fireEvent.press(await screen.findByTestId('btnRetake'))
  expect(photos()).toEqual(['1.jpg'])
  screen.getByTestId('preview')
})

test('a capture that fails says so, and a camera that fails closes', async () => {
  await openCamera()
  await screen.findByTestId('preview')
  mockCapture.mockRejectedValueOnce(new Error('Image could not be captured'))
  press('btnCapture')
  await screen.findByText('Image could not be captured')

  fireEvent(screen.getByTestId('preview'), 'mountError', new Error('Camera could not be started'))
  await screen.findByText('Camera could not be started')
  await waitFor(() => expect(screen.queryByTestId('preview')).toBeNull())
})
