import { Alert, Linking } from 'react-native'

import { loadTexts } from '#/i18n/translate'

import { sendWhatsApp } from './whatsApp'

jest.mock('#/platform/config', () => ({
  config: {
    VELMO_WHATSAPP: 'https://chat.example/send?phone=966500000000',
    WHATS_GOOGLEPLAY_URL: 'https://play.example/chat',
    WHATS_APPSTORE_URL: 'https://apple.example/chat',
  },
}))

const open = jest.spyOn(Linking, 'openURL')
const alert = jest.spyOn(Alert, 'alert').mockImplementation()

beforeEach(() => {
  loadTexts('en')
  open.mockReset()
  alert.mockClear()
})

test('the chat opens plainly, or with the product that the buyer asks about', async () => {
  open.mockResolvedValue(undefined)
  await sendWhatsApp()
  await sendWhatsApp('velmo://velmo.example/spp/42&x')
  const [[plain], [about]] = open.mock.calls as [[string], [string]]
  expect(plain).toBe('https://chat.example/send?phone=966500000000')
  expect(new URL(about).searchParams.get('text')).toBe('velmo://velmo.example/spp/42&x مهتم لشراء المنتج')
  expect(alert).not.toHaveBeenCalled()
})

test('without the messenger its store is offered, and without a store that is said', async () => {
  open.mockRejectedValue(new Error('no app'))
  await sendWhatsApp()
  const [title, , buttons] = alert.mock.calls[0] ?? []
  expect(title).toBe('Alert')
  expect(buttons?.map(({ text }) => text)).toEqual(['Cancel', 'OK'])

  await buttons?.[1]?.onPress?.()
  expect(open).toHaveBeenLastCalledWith('https://play.example/chat')
  expect(alert.mock.calls[1]?.[0]).toBe('Cannot open App Store on this device')
})
