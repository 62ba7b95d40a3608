/*
 * Checks that a photo still being shrunk is dropped when another draft is opened meanwhile. The
 * first shrink resolves at once and the second is held back until the draft has changed.
 */
import { act } from '@testing-library/react-native'

import { openDraft } from '#/data/actions'
import { choosePhotos, shrinkPhoto } from '#/platform/photos'

import { usePhotos } from './usePhotos'
import { drawHook } from '../../../../test/drawHook'

jest.mock('#/platform/photos', () => ({ choosePhotos: jest.fn(), shrinkPhoto: jest.fn() }))

test('a photo that is ready after another listing was begun is none of that', async () => {
  const photo = (uri: string) => ({ uri, mime: 'image/jpeg', name: uri })
  // Replaced by the resolver of the second shrink as soon as the mocks below are set up, because a
  // promise runs its executor synchronously.
  let finish = (_: ReturnType<typeof photo>) => {}
  jest.mocked(choosePhotos).mockResolvedValue([{}, {}] as never)
  jest
    .mocked(shrinkPhoto)
    .mockResolvedValueOnce(photo('first') as never)
    .mockReturnValueOnce(new Promise((resolve) => (finish = resolve as never)))
  const { store, result } = drawHook(usePhotos)
  // Not awaited inside act, since the batch can't end before `finish` is called.
  await act(async () => void result.current.addFromLibrary())
  expect(result.current.photos).toMatchObject([{ uri: 'first' }])
  act(() => void store.dispatch(openDraft()))
  await act(async () => finish(photo('second')))
  expect(result.current).toMatchObject({ photos: [], awaited: 0 })
})
