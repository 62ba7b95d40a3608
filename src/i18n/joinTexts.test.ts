import * as direction from '#/platform/direction'

import { joinTexts } from './joinTexts'

jest.mock('#/platform/direction', () => ({ __esModule: true, isRTL: false }))

test('only the Arabic app needs marks to keep the order, and a missing part leaves no gap', () => {
  expect(joinTexts(['Orvila O9', undefined, '128 GB'])).toBe('Orvila O9 128 GB')
  jest.replaceProperty(direction, 'isRTL', true)
  expect(joinTexts(['أورفيلا O9', '128 جيجابايت'])).toBe('أورفيلا O9 \u200F128 جيجابايت')
  expect(joinTexts(['0', '1000'], '-')).toBe('0-\u200F1000')
  expect(joinTexts(['', null, 'O9'])).toBe('O9')
})
