import { updateSelling } from '#/data/actions'
import type { Answer, Id } from '#/data/records'

/** What a device that is handed in is posted with. Its price is told at the office. */
export const initializeTradeInData = (questionAnswers: Answer[], pick_up_address: Id) =>
  updateSelling({
    trade_in: true,
    sell_price: 100,
    bid_price: 100,
    score: 90,
    expiryAfterInDays: 100,
    questionAnswers,
    pick_up_address,
  })
