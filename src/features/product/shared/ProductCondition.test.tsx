/*
 * Checks which of its two forms ProductCondition takes: a banner that fits both place and
 * language, or the grade in words under a heading. Every test draws it in English through draw,
 * with a store of its own.
 */
import { render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'

import { createAppStore } from '#/data/store'
import { loadTexts } from '#/i18n/translate'

import { ProductCondition } from './ProductCondition'

/**
 * The url doubles as the banner's name, so that a test can tell which one was chosen.
 */
const banner = (lang: 'AR' | 'EN', source: 'SPP' | 'Listing', url: string) => ({ lang, source, url })
/**
 * The order matters: for "SPP", matching by place alone would find "ar" first, and by language
 * alone "listing". Only both together give "page".
 */
const banners = [banner('AR', 'SPP', 'ar'), banner('EN', 'Listing', 'listing'), banner('EN', 'SPP', 'page')]

function draw(props: Parameters<typeof ProductCondition>[0]) {
  loadTexts('en')
  render(
    <Provider store={createAppStore()}>
      <ProductCondition {...props} />
    </Provider>,
  )
}

const shownBanner = () => screen.getByTestId('imgProductCondition').props.source

test.each(['SPP', 'Listing'] as const)('shows the banner for its place: %s', (source) => {
  draw({ conditionDetails: { banners, source } })
  expect(shownBanner()).toMatchObject([{ uri: source === 'SPP' ? 'page' : 'listing' }])
  expect(screen.queryByText('Product Condition')).toBeNull()
})

// The only banner is for the right place but in Arabic, so it must not be used in English.
test('tells the grade in words where there is no banner', () => {
  draw({
    productConditionTrack: { condition: 'goodCondition' },
    conditionDetails: { banners: [banners[0]!], source: 'SPP' },
  })
  expect(screen.getByTestId('txtProductCondition')).toHaveTextContent('Good Condition')
  expect(screen.getAllByTestId('txtProductConditionDesc')).toHaveLength(3)
})

test('an unknown grade leaves the heading alone', () => {
  draw({ conditionDetails: { banners: [], source: 'SPP' } })
  // getByText throws when nothing matches, so this line is a check in itself.
  screen.getByText('Product Condition')
  expect(screen.queryByTestId('txtProductCondition')).toBeNull()
})
