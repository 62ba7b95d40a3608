/** The records the marketplace keeps. Times are milliseconds since 1970; prices are without fees. */

export type Country = 'SA' | 'AE'
export type Grade = 'excellent' | 'good' | 'fair'

export type Category = {
  id: string
  key: string
  nameEn: string
  nameAr: string
  position: number
  icon: string
  smallIcon: string
  questionnaireId: string
  /** The deposit of a reservation, 0 where the category is sold outright. */
  reservationAmount: number
  buyerCommissionPercentage: number | null
  shippingPercentage: number | null
  taxPercentage: number
}

export type Brand = { id: string; nameEn: string; nameAr: string; logo: string; categoryIds: string[] }

export type Option = { id: string; nameEn: string; nameAr: string }
export type Attribute = {
  id: string
  key: string
  nameEn: string
  nameAr: string
  searchField: string
  options: (Option & { hex?: string })[]
}

export type Model = {
  id: string
  number: string
  categoryId: string
  brandId: string
  nameEn: string
  nameAr: string
  fullNameEn: string
  fullNameAr: string
  year: number
  icon: string
  retailPrice: number
  baseAttributeId: string
  otherAttributeIds: string[]
  tradeIn: boolean
  guaranteeOptions: number[]
  photos: { colourId: string; files: string[] }[]
}

export type PriceBand = { position: number; name: string; daysToSell: number }
type GradePricing = { marketPrice: number; lowestPrice: number; highestPrice: number; bands: number[] }
export type Variant = {
  id: string
  modelId: string
  nameEn: string
  nameAr: string
  /** Follow the model's base attribute and its other attributes. */
  optionIds: string[]
  currentPrice: number
  hasPriceRange: boolean
  pricing?: Record<Grade, GradePricing>
}

export type Condition = {
  id: string
  categoryId: string
  grade: Grade | 'sealed'
  nameEn: string
  nameAr: string
  labelColor: string
  textColor: string
  scoreMin: number
  scoreMax: number
  isPreset: boolean
  banners: { language: 'ar' | 'en'; places: ('Listing' | 'SPP')[]; image: string }[]
}

export type Question = {
  id: string
  key: string
  order: number
  type: 'dropdown' | 'text-box' | 'yes-no-with-options' | 'yes-no-without-options'
  textEn: string
  textAr: string
  icon: string
  answers?: (Option & { score: number; options: (Option & { icon: string; score: number })[] })[]
  choices?: (Option & { score: number; icon?: string })[]
  mandatory?: boolean
  placeholderEn?: string
  placeholderAr?: string
  hintEn?: string
  hintAr?: string
}
export type Questionnaire = {
  id: string
  categoryId: string
  lowestScore: number
  refusal: string
  questions: Question[]
}

export type GuaranteeOption = {
  interval: number
  price: number
  titleEn: string
  titleAr: string
  textEn: string
  textAr: string
}
export type AddOn = Option & { price: number; icon: string; categoryIds: string[] }
export type SellerType = 'IndividualSeller' | 'KeySeller' | 'MerchantSeller'
export type Commission = {
  sellerType: SellerType
  fixed: number
  percentage: number
  excellentPercentage: number
  fairPercentage: number
  expensivePercentage: number
}
export type City = { country: Country; nameEn: string; nameAr: string; hasPickup: boolean }
export type DeliveryRule = { country: Country; fromCityEn: string; fromCityAr: string; days: number[] }
export type Banner = {
  id: string
  countries: Country[]
  position: 'upper' | 'middle' | 'lower'
  opens: 'mpp' | 'spp' | 'collection'
  page: 'home' | 'mpp' | 'spp' | 'collection'
  targetId: string
  nameEn: string
  nameAr: string
  imageEn: string
  imageAr: string
}
export type Feed = {
  id: string
  type: 'MostSold' | 'Merchants' | 'Homepage' | 'MPP' | 'SPP'
  nameEn: string
  nameAr: string
  position: number
  onHome: boolean
  countries: Country[]
  modelIds: string[]
  productIds: string[]
}

export type Bank = { nameEn: string; nameAr: string; code: string; isForeign: boolean }
export type Address = {
  id: string
  streetEn: string
  streetAr: string
  districtEn: string
  districtAr: string
  cityEn: string
  cityAr: string
  postalCode: string
}
export type Review = {
  id: string
  orderId: string
  reviewerId: string
  rating: number
  textEn: string
  textAr: string
  at: number
}
export type User = {
  id: string
  number: string
  country: Country
  mobileNumber: string
  countryCode: string
  kind: 'buyer' | 'merchant' | 'seller'
  nameEn: string
  nameAr: string
  email: string | null
  isNew: boolean
  avatar: string | null
  memberSince: number
  isMerchant: boolean
  isKeySeller: boolean
  earlierSales: { completed: number; cancelled: number }
  notice: 'badge' | 'cancellation' | null
  referralCode: string | null
  addresses: Address[]
  bankAccount: { holder: string; iban: string; bankCode: string } | null
  reviews: Review[]
  favouriteProductIds: string[]
  viewedProductIds: string[]
}

export type GivenAnswer = {
  questionId: string
  answerId?: string
  optionIds?: string[]
  choiceId?: string
  textEn?: string
  textAr?: string
}
export type Bid = {
  id: string
  bidderId: string
  amount: number
  placedAt: number
  status: 'accepted' | 'deleted' | 'expired' | 'open'
  isPaid: boolean
}
export type OldBid = {
  id: string
  bidderId: string
  amount: number
  status: 'open' | 'active' | 'accepted' | 'rejected'
}
export type SellerQuestion = {
  id: string
  askerId: string
  questionEn: string
  questionAr: string
  answerEn: string | null
  answerAr: string | null
  askedAt: number
  answeredAt: number | null
}
export type Product = {
  id: string
  number: string
  country: Country
  sellerId: string
  source: 'individual' | 'merchant'
  categoryId: string
  brandId: string
  modelId: string
  variantId: string
  conditionId: string | null
  grade: Grade | null
  score: number
  responses: GivenAnswer[]
  descriptionEn: string
  descriptionAr: string
  plate: { letters: string; digits: string } | null
  saleMethod: 'bidding' | 'direct'
  /** The starting bid of a bidding listing. */
  price: number
  priceBefore: number | null
  isGreatDeal: boolean
  tag: '' | '30DayGuarantee' | 'guaranteeSeller' | 'velmoChoice'
  quantity: number
  /** Raises the payout; chosen when the listing was made. */
  sellerPromoCodeId?: string | null
  groupId: string | null
  reviewStatus: 'Approved' | 'Idle' | 'Pending' | 'Rejected'
  rejectedReason: 'Broken' | 'Fake' | 'Invalid' | 'Mis-graded' | 'Mismatch' | 'Other' | 'Scam' | null
  saleStatus: 'Available' | 'Draft' | 'Reserved' | 'Sold' | 'Deleted'
  listedAt: number
  expiresAt: number
  cityEn: string
  cityAr: string
  photos: string[]
  bids: Bid[]
  oldBids: OldBid[]
  questions: SellerQuestion[]
  inspection: {
    at: number
    sections: {
      nameEn: string
      nameAr: string
      checks: { nameEn: string; nameAr: string; passed: boolean }[]
    }[]
  } | null
}

export type PaymentType = 'MADA' | 'VISA_MASTER' | 'APPLEPAY' | 'STC_PAY' | 'TABBY' | 'TAMARA' | 'TAMAM'
export type BuyerAmounts = {
  commission: number
  vat: number
  shipping: number
  tax: number
  guarantee: number
  addOns: number
  addOnsVat: number
  discount: number
  total: number
}
export type SellerAmounts = { commission: number; vat: number; discount: number; payout: number }
export type Order = {
  id: string
  number: string
  country: Country
  productId: string
  bidId: string | null
  buyerId: string
  sellerId: string
  /** As it was when the order was made: a changed address is a new record. */
  address?: Address
  status: string
  history: { status: string; at: number }[]
  price: number
  paymentType: PaymentType
  paymentStatus: 'Unpaid' | 'Pending' | 'Completed'
  guaranteeDays: number
  addOnIds: string[]
  buyerPromoCodeId: string | null
  sellerPromoCodeId: string | null
  buyerAmounts: BuyerAmounts
  sellerAmounts: SellerAmounts
  isReservation: boolean
  depositPaid: number
  tracking: { id: string; method: 'Dropoff' | 'Pickup' | null; waybill: string | null }
  disputeReason: string | null
  invoices: { format: 'creditNote' | 'velmo' | 'zatca'; version: number }[]
}
export type TradeIn = { id: string; userId: string; variantId: string; at: number; photo?: string }

export type SecurityFee = 'Available' | 'OnHold' | 'Penalized' | null
export type WalletEntry = {
  id: string
  userId: string
  type: 'Credit' | 'Deposit' | 'Withdrawal'
  status: 'Canceled' | 'Failed' | 'Pending' | 'Processing' | 'Success'
  amount: number
  at: number
  orderId: string | null
  creditType: 'Payout' | 'Refund' | null
  descriptionEn: string | null
  descriptionAr: string | null
  /** Of a security fee that has gone to the bank. */
  isPaidOut?: boolean
}
export type Notification = {
  id: string
  userId: string
  type:
    | 'AnswerQuestion'
    | 'AskQuestion'
    | 'Bidding'
    | 'BuyerBidAccepted'
    | 'BuyerBidRejected'
    | 'BuyerPaymentCompleted'
    | 'ProductExpired'
  productId: string
  bidId: string | null
  at: number
  isRead: boolean
}
export type PromoCode = {
  id: string
  code: string
  side: 'Buyer' | 'Seller'
  type: 'Fixed' | 'Percentage'
  percentage: number
  amount: number
  paymentTypes: PaymentType[]
  isDefault: boolean
  expiresAt: number
}
export type PaymentOption = {
  id: string
  cardType: string
  provider: string
  paymentType: PaymentType
  providerShare: number
}
export type Courier = { id: string; services: { id: string; name: 'Pickup' | 'Dropoff' }[] }
export type Setting = { name: string; value: boolean | number | string }
export type CountryInfo = {
  code: Country
  nameEn: string
  nameAr: string
  currency: string
  callingCode: string
  priceFactor: number
}

/** A message to one user's devices, or to everybody's. */
export type PushMessage = {
  id: number
  userId: string | null
  notification: { title: string; body: string }
  data: { type: string; id: string }
}

/** What a payment provider says in the end; "Pending" while it still checks. */
export type PaymentOutcome = 'Paid' | 'Pending' | 'Refused'
/** One try to pay for an order, a bid or, with neither, a listing fee. */
export type Payment = {
  id: string
  number: string
  checkoutId: string
  userId: string
  orderId: string | null
  bidId: string | null
  paymentType: PaymentType
  amount: number
  /** Null until the app has asked after the buyer's decision. */
  outcome: PaymentOutcome | null
  /** What a test wants to come of it, whatever the buyer decides. */
  planned: PaymentOutcome | null
  /** What the provider says, which the marketplace hears when it asks. */
  word: PaymentOutcome | null
  /** A listing fee pays for one listing. */
  isUsed: boolean
}
