/*
 * Draws two cards of an order's details: one with the model and size, one that stacks the seller's
 * answers, the listing duration, the description, the pickup address and the bank account. The
 * order and the questions come in as props. The last two rows also read the user through useUser,
 * so they can show data that the order doesn't hold.
 */
import type { AnsweredQuestion, Order } from '#/data/records'
import { useUser } from '#/data/user'
import { CardBoundary } from '#/design/CardBoundary'
import { Images } from '#/design/images'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'

import { answeredQuestions, answerText, getIconMatch } from './answers'
import { Card, CardTitle, Fact, Line } from './Card'
import { LabelledValue } from './LabelledValue'
import { listingDuration } from './listingDuration'

/**
 * Takes only the product, so any object with that one field of an order will do. Here model_id
 * must hold the model's record and not a bare id, as both names are read from it.
 */
export function SpecificationsCard({ product }: Pick<Order, 'product'>) {
  const { model_id: model, varient, varient_ar } = product
  return (
    <Card testID="sectionProductSpecs">
      <CardTitle icon={Images.IconFile} title={translate('productSpecifications')} />
      <LabelledValue
        label={translate('summaryModel')}
        value={byLanguage(model.model_name, model.model_name_ar)}
      />
      <LabelledValue label={translate('size')} value={byLanguage(varient, varient_ar)} />
    </Card>
  )
}

/**
 * Undefined questions count as an empty list in answeredQuestions, so the rest of the card is
 * drawn without waiting for them.
 */
type Props = { order: Order; questions: AnsweredQuestion[] | undefined; isBuyer: boolean }

/** The device as its seller described it, and where it and its money go. */
export function ConditionCard({ order, questions, isBuyer }: Props) {
  // Two dates 7 days and 5 hours apart read as "1 week", and a missing date gives an empty text.
  // An empty description drops its row together with the line above it.
  const { description, createdDate, expiryDate } = order.product
  return (
    <Card testID="sectionProductQuestions">
      {answeredQuestions(questions).map((question) => (
        <CardBoundary key={question.question_key} record={question}>
          <Fact
            icon={getIconMatch(question.order)}
            title={byLanguage(question.question_en, question.question_ar)}
            lines={[answerText(question)]}
          />
          <Line />
        </CardBoundary>
      ))}
      <Fact
        icon={Images.IconDuration}
        title={translate('summaryListingDuration')}
        lines={[listingDuration(createdDate, expiryDate)]}
      />
      {!!description && (
        <>
          <Line />
          <Fact icon={Images.IconFile} title={translate('productDescription')} lines={[description]} />
        </>
      )}
      <Line />
      <PickupAddress order={order} isBuyer={isBuyer} />
      <Line />
      <BankAccount />
    </Card>
  )
}

/** What the order lacks is taken from the user's own address. */
function PickupAddress({ order, isBuyer }: Omit<Props, 'questions'>) {
  // Each line falls back on its own, and || treats an empty string as lacking, so the order's
  // address can stand above the user's name. The user may be undefined, but the order must have
  // the address record of the side shown.
  const user = useUser()
  const person = isBuyer ? order.buyer : order.seller
  // The buyer's address lies on the order itself, the seller's inside the seller's record.
  const address = isBuyer ? order.buyer_address : order.seller.address
  return (
    <Fact
      icon={Images.IconAddress}
      title={translate('pickupAddress')}
      lines={[
        address.address || user?.address?.address,
        person.name || user?.name,
        address.postal_code || user?.address?.postal_code,
      ]}
    />
  )
}

function BankAccount() {
  // This is the user's own account on either side of the order. The account id is shown only
  // beside a BIC; a BIC also proves that there is a bank record, which is why accountId is read
  // without a guard.
  const bank = useUser()?.bankDetail
  return (
    <Fact
      icon={Images.IconBankDetails}
      title={translate('summaryPaymentDetails')}
      lines={[
        bank?.accountHolderName,
        bank?.bankBIC ? bank.accountId.toUpperCase() : undefined,
        bank?.bankName,
      ]}
    />
  )
}
