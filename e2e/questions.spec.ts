/*
 * Lets a buyer ask about a product and its seller answer, each on a page of their own, and follows
 * the text from one to the other. The buyer's page stays open throughout, so it must pick up an
 * answer that was given elsewhere. The `first()` lookups expect the newest question at the top.
 */
import { expect, type Language, test } from './app'

const BUYER = '0500000011'
const SELLER = '0500000006'

const TEXTS: Record<Language, { question: string; answer: string }> = {
  ar: { question: 'هل البطارية أصلية؟', answer: 'نعم، البطارية أصلية.' },
  en: { question: 'Is the battery original?', answer: 'Yes, it is.' },
}

for (const language of ['ar', 'en'] as const) {
  const { question, answer } = TEXTS[language]

  test(`a buyer's question is answered by the seller, and both see it (${language})`, async ({
    launch,
    marketplace: { state },
    browser,
  }) => {
    const sellerId = state.users.find(({ mobileNumber }) => mobileNumber === SELLER)?.id
    // With more than two questions already there, the new one has to take its place above others.
    const product = state.products.find(
      (entry) =>
        entry.sellerId === sellerId && entry.saleStatus === 'Available' && entry.questions.length > 2,
    )
    const path = `spp/${product?.id}`

    const buyer = await launch({ language, as: BUYER, path })
    await buyer.getByTestId('inputQuestionAnswer').fill(question)
    // The test id carries the button's state, so the click waits until the typed text has enabled
    // it.
    await buyer.getByTestId('btnSendQuestionAnswer enabled').click()
    await expect(buyer.getByTestId('bannerSuccessQuestionAnswer')).toBeVisible()
    await expect(buyer.getByTestId('txtBuyerQuestion').first()).toContainText(question)

    // `browser.newPage()` brings its own browser context, so the seller's session does not replace
    // the buyer's.
    const seller = await launch({ language, as: SELLER, path, device: await browser.newPage() })
    await expect(seller.getByTestId('txtBuyerQuestion').first()).toContainText(question)
    await seller.getByTestId('btnAnswerQuestion').first().click()
    await seller.getByTestId('inputQuestionAnswer').fill(answer)
    await seller.getByTestId('btnSendQuestionAnswer enabled').click()
    await expect(seller.getByTestId('txtSellerAnswer').first()).toHaveText(answer)

    await buyer.getByTestId('txtViewAll').click()
    const all = buyer.getByTestId('screenQuestionsAndAnswers')
    await expect(all.getByTestId('txtSellerAnswer').first()).toHaveText(answer)
    // Back on the product page, the short list must show the answer as well, without a reload.
    await buyer.goBack()
    await expect(all).toHaveCount(0)
    await expect(buyer.getByTestId('txtSellerAnswer').first()).toHaveText(answer)
  })
}
