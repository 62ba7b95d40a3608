/** @jest-environment node */
import { createMarketplace } from './app'
import { clientOf } from './client'

const market = createMarketplace()
const seller = clientOf(market, '0500000001')
const buyer = clientOf(market, '0500000011')
const guest = clientOf(market)
const id = market.state.products.find(({ number }) => number === '414567')?.id ?? ''
const preview = async (person: typeof buyer, product = id) =>
  (await person.get(`v2 product/${product}/preview`)).responseData

it('shows each viewer a price of their own and remembers who looked', async () => {
  expect((await preview(buyer, '414567')).result).toMatchObject({
    _id: id,
    sell_price: 2500,
    grandTotal: 2668.75,
  })
  expect((await preview(seller)).result.grandTotal).toBe(2344.75)
  expect((await preview(guest)).result).toMatchObject({ extraFees: 168.75, isReportedByUser: false })
  expect((await buyer.get('root product/recently-viewed'))[0].productId).toBe(id)
  expect(await preview(buyer, 'nothing')).toEqual({ code: 404 })
})

it('keeps a report to the person who made it', async () => {
  await buyer.put(`v2 product/report/${id}`, { reason: '', userId: buyer.id })
  await guest.put(`v2 product/report/${id}`, { reason: 'fake', userId: '' })
  expect((await preview(buyer)).result.isReportedByUser).toBe(true)
  expect((await preview(seller)).result.isReportedByUser).toBe(false)
})

it('notices that a price changed since the page was read', async () => {
  const { sell_price, status, sell_status } = (await preview(buyer)).result
  const check = async (price: number) =>
    (await buyer.post(`v2 product/validate-sell-data/${id}`, { sell_price: price, status, sell_status }))
      .responseData
  expect([await check(sell_price), await check(sell_price - 1)]).toEqual([{ code: 200 }, { code: 400 }])
})

it('carries a question to the seller and the answer back', async () => {
  const path = `v2 product/${id}/ask-seller` as const
  const before = (await preview(buyer)).result.totalQuestions
  expect((await buyer.post(path, { question: 'Does it come with its box?' })).code).toBe(200)
  const [question] = (await seller.get(`${path}?isSeller=true`)).responseData
  expect(question).toMatchObject({ question: 'Does it come with its box?', questioner_id: buyer.id })
  expect(question.answer).toBeUndefined()

  const answer = { answer: 'Yes, box and cable.' }
  expect((await buyer.put(`${path}/${question._id}/answer`, answer)).status).toBe('fail')
  await seller.put(`${path}/${question._id}/answer`, answer)
  const { totalQuestions, questionsAndAnswers } = (await preview(guest)).result
  expect(totalQuestions).toBe(before + 1)
  expect(questionsAndAnswers[0]).toMatchObject(answer)
  const notices = (await buyer.get('v1 notification')).notificationList.notificationList
  expect(notices[0]).toMatchObject({ activityType: 'AnswerQuestion', isRead: false })
  await buyer.put(`v1 notification/read?notificationId=${notices[0]._id}`)
  expect((await buyer.get('v1 notification')).notificationList.notificationList[0].isRead).toBe(true)
})

it.each([
  ['Call me on 050 123 4567', false],
  ['راسلني ٠٥٠١٢٣٤٥٦٧', false],
  ['me@example.com', false],
  ['واتساب أسرع', false],
  ['', false],
  ['x'.repeat(101), false],
  ['Is it 128 or 256 GB, and is 2300 fine?', true],
])('allows no contact details in questions: %s', async (question, isAllowed) => {
  const reply = await buyer.post(`v2 product/${id}/ask-seller`, { question })
  expect(reply.status).toBe(isAllowed ? 'success' : 'fail')
})

it('lets a buyer rate each finished order from a shop once', async () => {
  const { orders, users } = market.state
  const reviewed = (await buyer.get('dm review/user/reviewer')).map(
    ({ orderId }: { orderId: string }) => orderId,
  )
  const order = orders.find(
    (entry) =>
      entry.buyerId === buyer.id &&
      entry.status === 'transferred' &&
      !reviewed.includes(entry.id) &&
      users.some((user) => user.id === entry.sellerId && user.isMerchant),
  )
  const review = {
    revieweeId: order?.sellerId,
    productId: order?.productId,
    orderId: order?.id,
    rate: 4,
    description: '',
  }
  const total = async () => (await guest.get(`dm review/user/?id=${order?.sellerId}&page=1&size=10`)).total
  const before = await total()
  expect((await seller.post('dm review', review)).statusCode).toBe(400)
  expect(await buyer.post('dm review', review)).toMatchObject({ orderId: order?.id, rate: 4 })
  expect((await buyer.post('dm review', review)).statusCode).toBe(400)
  expect(await total()).toBe(before + 1)
})
