/*
 * Sends a real file through `filePart`, the patched form and Expo's encoder, and compares the
 * multipart text that comes out.
 */
import { convertFormDataAsync } from 'expo/src/winter/fetch/convertFormData'
import { File, Paths } from 'expo-file-system'

/**
 * `requireActual` passes by mocks of these modules, so the phone's own form class is tested.
 */
const { installFormDataPatch } = jest.requireActual('expo/src/winter/FormData')
const { default: PhoneForm } = jest.requireActual('react-native/Libraries/Network/FormData')
const { filePart } = jest.requireActual<typeof import('./filePart')>('./filePart')

test('a phone sends the bytes of a photo with its name and type', async () => {
  const photo = new File(Paths.cache, 'picked.tmp')
  photo.write('pixels')

  installFormDataPatch(PhoneForm)
  const form: FormData = new PhoneForm()
  form.append('photo', await filePart({ uri: photo.uri, mime: 'image/png', name: 'front.png' }), 'front.png')
  const { body } = await convertFormDataAsync(form, 'edge')

  // The empty line parts the headers from the bytes. The last entry is empty because the body ends
  // with a line break.
  expect(Buffer.from(body).toString().split('\r\n')).toEqual([
    '--edge',
    'content-disposition: form-data; name="photo"; filename="front.png"',
    'content-type: image/png',
    '',
    'pixels',
    '--edge--',
    '',
  ])
})
