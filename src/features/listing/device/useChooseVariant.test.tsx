import { act } from '@testing-library/react-native'

import { keepDrafts, updateSelling } from '#/data/actions'
import { posted } from '#/data/drafts'
import type { Model, Variant } from '#/data/records'

import { useChooseVariant } from './useChooseVariant'
import { drawHook } from '../../../../test/drawHook'

const variant = (id: string, modelId: string) => ({ id, modelId }) as Variant
const photos = [{ uri: 'data:,front', mime: 'image/png', name: 'front.png' }]

test.each([
  ['another variant is a correction', variant('b', 'phone'), undefined, true],
  ['another variant corrects what had no answer, too', variant('b', 'phone'), {}, true],
  ['another model brings its own photos', variant('c', 'other'), undefined, false],
  [
    'an equal device after one that was received is another listing',
    variant('a', 'phone'),
    { product_id: 'p' },
    false,
  ],
])('%s', (_, chosen, answer, goesOn) => {
  const { store, result } = drawHook(useChooseVariant)
  const model = { _id: chosen.modelId } as Model
  store.dispatch(updateSelling({ capacity: variant('a', 'phone'), photos, description: 'Hardly used' }))
  const { selling } = store.getState().params
  if (answer) store.dispatch(keepDrafts([{ ...posted(selling, undefined), answer }]))
  store.dispatch(updateSelling({ model }))
  act(() => result.current(chosen))

  const next = store.getState().params.selling
  expect(next.key === selling.key).toBe(goesOn)
  expect(next).toMatchObject({ model, capacity: chosen })
  expect([next.photos, next.description]).toEqual(goesOn ? [photos, 'Hardly used'] : [undefined, undefined])
})

test('who goes back to the model chosen before finds its photos again', () => {
  const { store, result } = drawHook(useChooseVariant)
  const choose = (chosen: Variant) => act(() => result.current(chosen))
  choose(variant('a', 'phone'))
  store.dispatch(updateSelling({ questionAnswers: [], photos }))
  choose(variant('c', 'other'))
  choose(variant('d', 'third'))
  choose(variant('a', 'phone'))
  expect(store.getState().params.selling).toMatchObject({ capacity: { id: 'a' }, photos })
})
