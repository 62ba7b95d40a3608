/*
 * Opens a card and closes it by its answer, with `waitFor` because the answer may stay drawn while
 * the card folds.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'

import { FoldingCard } from './FoldingCard'

test('a press on the open answer closes it', async () => {
  render(<FoldingCard title="How long does it take?">Two days.</FoldingCard>)
  fireEvent.press(screen.getByText('How long does it take?'))
  fireEvent.press(screen.getByText('Two days.'))
  await waitFor(() => expect(screen.queryByText('Two days.')).toBeNull())
})
