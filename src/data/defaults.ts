import { amount, list, maybe, record, value } from './complete'
import type * as Records from './records'

/** How each record is completed when it is read, so that no screen meets a gap. */

const text = value('')
const texts = list(text)

const names = record<{ enName: string; arName: string }>({ enName: '', arName: '' })
const modelNames = record<{ model_name: string; model_name_ar: string }>({
  model_name: '',
  model_name_ar: '',
})

// Users

const currentAddress = record<NonNullable<Records.User['address']>>({
  address_id: '',
  address: '',
  street: '',
  district: '',
  city: '',
  postal_code: '',
})

export const completeUser = record<Records.User>({
  _id: '',
  user_id: '',
  name: '',
  mobileNumber: '',
  countryCode: '',
  profilePic: '',
  isNewUser: false,
  address: maybe(currentAddress),
})

export const completeAddress = record<Records.Address>({
  _id: '',
  user_id: '',
  street: '',
  district: '',
  city: '',
  postal_code: '',
})

const bankDetail = record<Records.BankDetail>({
  accountHolderName: '',
  accountId: '',
  bankName: '',
  bankBIC: '',
  isNonSaudiBank: false,
})

const sellerCounts = record<Records.SellerCounts>({
  completed_sales: 0,
  purchased_products: 0,
})

const sellerRates = record<Records.SellerRates>({
  completion_rate: 0,
  cancellation_rate: 0,
  reliability_badge: false,
})

const profileFields = record<Omit<Records.Profile, keyof Records.User>>({
  isKeySeller: false,
  bankDetail: maybe(bankDetail),
  listings: maybe(sellerCounts),
  rates: maybe(sellerRates),
})

export const completeProfile = (sent?: unknown) => completeUser(profileFields(sent)) as Records.Profile

export const completePreferences = record<Records.UserPreferences>({
  preferences: record<Records.Preferences>({
    skip_pre_listing: false,
    skip_post_listing: false,
    is_wallet_first_visit: true,
    is_cancellation_alert: false,
    is_new_badge_alert: false,
  }),
  activeListingsCount: 0,
  rates: sellerRates,
  isKeySeller: false,
  isMerchant: false,
})

export const completeBank = record<Records.Bank>({
  bankName: '',
  bankName_ar: '',
  bankCode: '',
  isNonSaudiBank: false,
})

export const completeNotification = record<Records.UserNotification>({
  _id: '',
  isRead: false,
  activityType: '',
  productData: maybe(
    record<NonNullable<Records.UserNotification['productData']>>({
      modelName: '',
      bidValue: 0,
      productId: '',
    }),
  ),
})

// Catalogue

export const completeCategory = record<Records.Category>({
  _id: '',
  category_name: '',
  category_name_ar: '',
  category_icon: '',
  position: 0,
})

export const completeBrand = record<Records.Brand>({
  _id: '',
  brand_id: '',
  brand_name: '',
  brand_name_ar: '',
  brand_icon: '',
  category_id: '',
})

export const completeModel = record<Records.Model>({
  _id: '',
  model_id: '',
  model_name: '',
  model_name_ar: '',
  model_icon: '',
  brand_id: '',
  category_id: '',
})

export const completeModelSummary = record<Records.ModelSummary>({
  id: '',
  enName: '',
  arName: '',
  modelIcon: '',
  totalAvailableProducts: 0,
  maxPercentage: 0,
})

const merchantModel = record<Records.MerchantModel>({
  modelId: '',
  modelIcon: '',
  modelName: '',
  modelNameAr: '',
  total: 0,
  fromPrice: amount,
})

const option = record<{ id: string; nameEn: string; nameAr: string }>({ id: '', nameEn: '', nameAr: '' })

export const completeVariantAttribute = record<Records.VariantAttribute>({
  id: '',
  nameEn: '',
  nameAr: '',
  options: list(option),
})

export const completeVariant = record<Records.Variant>({
  id: '',
  modelId: '',
  varientEn: '',
  varientAr: '',
  currentPrice: 0,
  attributes: list(
    record<Records.Variant['attributes'][number]>({
      attributeId: '',
      nameEn: '',
      nameAr: '',
      options: list(record<{ nameEn: string; nameAr: string }>({ nameEn: '', nameAr: '' })),
    }),
  ),
})

const scoreRange = record<Records.Condition['scoreRange']>({ min: 0, max: 0 })

export const completeCondition = record<Records.Condition>({
  id: '',
  categoryId: '',
  name: '',
  nameAr: '',
  labelColor: '',
  textColor: '',
  scoreRange,
  banners: list(record<Records.Condition['banners'][number]>({ lang: 'EN', source: 'SPP', url: '' })),
  isPreset: false,
  isSynced: false,
  status: '',
  createdAt: '',
  updatedAt: '',
})

export const completeConditionPricing = record<Records.ConditionPricing>({
  condition: record<Records.ConditionPricing['condition']>({ id: '', scoreRange }),
  priceNudge: record<Records.ConditionPricing['priceNudge']>({ min: 0, max: 0 }),
  priceQualityList: list(
    record<Records.PriceQuality>({ position: 0, name: 'ExpensiveUpper', price: 0, TTS: 0 }),
  ),
})

const gradePrices = record<Records.MarketPrices['condition'][0]>({
  like_new: 0,
  light_use: 0,
  good_condition: 0,
  extensive_use: 0,
  like_new_ar: 0,
  light_use_ar: 0,
  good_condition_ar: 0,
  extensive_use_ar: 0,
  priceRange: record<Records.MarketPrices['condition'][0]['priceRange']>({ like_new_min_excellent: 0 }),
  timeTillSold: record<Records.MarketPrices['condition'][0]['timeTillSold']>({
    timeTillSoldLikeNewExcellent: 0,
    timeTillSoldLikeNewFair: 0,
  }),
  timeTillSoldFairPrice: record<Records.MarketPrices['condition'][0]['timeTillSoldFairPrice']>({
    like_new: 0,
    light_use: 0,
    good_condition: 0,
  }),
})

/** Without a fair price there is no price range, whatever the server calls it. */
export const completeMarketPrices = (sent: Partial<Records.MarketPrices> = {}): Records.MarketPrices => {
  const prices = gradePrices(sent.condition?.[0])
  const isNullPriceRange = Boolean(sent.isNullPriceRange) || !prices.priceRange.like_new_min_excellent
  return { isNullPriceRange, condition: [prices] }
}

/** A commission that the server doesn't name is unknown, not 0. */
const commissionSettings = record<Records.CommissionSettings>({
  toggleStatus: false,
  excellentCommission: NaN,
  fairCommission: NaN,
  expensiveLBCommission: NaN,
  expensiveUBCommission: NaN,
})

export const completeModelCommission = record<Records.ModelCommission>({
  categoryId: '',
  commissionSettings,
  keySellerCommissionSettings: maybe(commissionSettings),
})

const fees = { commissionTotalFixed: 0, commissionTotalPercentage: 0 }

export const completeSellerCommission = record<Records.SellerCommission>({
  base: record<Records.SellerCommission['base']>(fees),
  priceRange: list(
    record<Records.SellerCommission['priceRange'][number]>({
      priceRange: record<Records.SellerCommission['priceRange'][number]['priceRange']>({
        startValue: 0,
        endValue: 0,
      }),
      ...fees,
    }),
  ),
  priceQuality: list(
    record<Records.SellerCommission['priceQuality'][number]>({
      excellentPercentage: 0,
      fairPercentage: 0,
      expensivePercentage: 0,
    }),
  ),
})

// Questions and answers

const image = { icon: '' }

export const completeQuestionnaire = record<Records.Questionnaire>({
  _id: '',
  questions: list(
    record<Records.Question>({
      _id: '',
      type: 'text-box',
      question_en: '',
      question_ar: '',
      ...image,
      answers: list(
        record<Records.Question['answers'][number]>({
          _id: '',
          answer_en: 'No',
          answer_ar: '',
          score: 0,
          sub_choices: list(
            record<Records.Question['answers'][number]['sub_choices'][number]>({
              _id: '',
              option_en: '',
              option_ar: '',
              ...image,
              score: 0,
            }),
          ),
        }),
      ),
      choices: list(
        record<Records.Question['choices'][number]>({ _id: '', option_en: '', option_ar: '', score: 0 }),
      ),
    }),
  ),
})

const chosenOption = record<{ option_en: string; option_ar: string; icon?: Records.Url }>({
  option_en: '',
  option_ar: '',
})

export const completeAnsweredQuestion = record<Records.AnsweredQuestion>({
  order: 0,
  question_key: '',
  question_type: 'text-box',
  question_en: '',
  question_ar: '',
  answers: list(
    record<Records.AnsweredQuestion['answers'][number]>({
      answer_en: '',
      answer_ar: '',
      sub_choices: list(chosenOption),
    }),
  ),
  choices: list(chosenOption),
  text_answer: '',
})

// Products

const attributes = list(record<Records.Attribute>({ title: names, value: names }))

export const completeCard = record<Records.ProductCard>({
  productId: '',
  productImage: '',
  product_images: texts,
  model_image: '',
  modelName: '',
  arModelName: '',
  keywords_en: texts,
  keywords_ar: texts,
  attributes,
  grade: '',
  condition: maybe(completeCondition),
  tags: '',
  isGreatDeal: false,
  sellPrice: amount,
  grandTotal: amount,
  originalPrice: amount,
  activate_bidding: false,
  start_bid: amount,
  highest_bid: 0,
  sellStatus: 'Available',
})

const guaranteeText = record<{ headText: string; description: string }>({ headText: '', description: '' })

export const completeProductQuestion = record<Records.ProductQuestion>({
  _id: '',
  questioner_id: '',
  question: '',
  created_date: '',
  updated_date: '',
})

type City = Records.Product['delivery_rules'][number]['delivery_rule'][number]

/** A city without a name or a time says nothing about delivery. */
const deliveryCities = (sent?: unknown) =>
  list(record<City>({ to: '', to_ar: '', expected_delivery_time: NaN }))(sent).filter(
    ({ to, expected_delivery_time: days }) => to && !isNaN(days),
  )

export const completeProduct = record<Records.Product>({
  _id: '',
  product_id: '',
  code: '',
  sell_status: '',
  status: '',
  createdDate: '',
  isReportedByUser: false,
  category: record<Records.Product['category']>({ _id: '', category_name: '', category_name_ar: '' }),
  brands: record<Records.Product['brands']>({ brand_name: '', brand_name_ar: '' }),
  models: record<Records.Product['models']>({
    _id: '',
    model_name: '',
    model_name_ar: '',
    enable_extended_check: false,
    extended_checks: list(
      record<Records.Product['models']['extended_checks'][number]>({
        interval: 0,
        amount,
        arContent: guaranteeText,
        enContent: guaranteeText,
      }),
    ),
  }),
  model_id: modelNames,
  modelName: '',
  arModelName: '',
  varient_id: '',
  varients: record<Records.Product['varients']>({ varient: '', varient_ar: '', current_price: amount }),
  attributes,
  description: '',
  grade: '',
  grade_ar: '',
  score: 0,
  condition: maybe(completeCondition),
  sell_price: amount,
  grandTotal: amount,
  extraFees: amount,
  isBiddingProduct: false,
  billingSettings: record<Records.Product['billingSettings']>({
    activate_bidding: false,
    start_bid: 0,
    highest_bid: 0,
  }),
  current_bid_price: 0,
  bid_price: amount,
  seller_id: '',
  seller_name: '',
  isMerchant: false,
  listingSource: 'app',
  listingQuantity: 0,
  rates: sellerRates,
  product_images: texts,
  tags: '',
  isGreatDeal: false,
  delivery_rules: list(record<Records.Product['delivery_rules'][number]>({ delivery_rule: deliveryCities })),
  questionsAndAnswers: list(completeProductQuestion),
  totalQuestions: 0,
})

export const completeInspectionReport = record<Records.InspectionReport>({
  createdAt: '',
  inspections: list(
    record<Records.InspectionReport['inspections'][number]>({
      nameEn: '',
      nameAr: '',
      checks: list(
        record<Records.InspectionReport['inspections'][number]['checks'][number]>({
          nameEn: '',
          nameAr: '',
          status: false,
        }),
      ),
    }),
  ),
})

export const completeSeller = record<Records.Seller>({
  _id: '',
  name: '',
  createdDate: '',
  listings: sellerCounts,
})

export const completeReview = record<Records.Review>({
  reviewerName: '',
  createdAt: '',
  rate: 0,
  description: '',
  orderId: '',
})

export const completeSuggestion = record<Records.SuggestionHit>({ q: '', objectID: '' })

// Home

const banner = record<Records.Banner>({
  id: '',
  bannerName: '',
  bannerImage: '',
  bannerType: 'collection',
  bannerValue: '',
  bannerPage: '',
  bannerPosition: 'upper',
})

export const completeFeed = (sent?: unknown) => {
  const feed = record<Omit<Records.Feed, 'items'>>({ id: '', feedType: 'Homepage', enName: '', arName: '' })(
    sent,
  ) as Records.Feed
  const { items } = feed as { items?: unknown }
  return {
    ...feed,
    items: feed.feedType === 'Merchants' ? list(merchantModel)(items) : list(completeCard)(items),
  }
}

export const completeHome = record<Records.HomeData>({
  banners: record<Records.HomeData['banners']>({ en: list(banner), ar: list(banner) }),
  categories: list(completeCategory),
  feeds: list(completeFeed),
  mostSoldModels: list(
    record<Records.HomeData['mostSoldModels'][number]>({ id: '', enName: '', arName: '', modelIcon: '' }),
  ),
})

// Prices

const commissionAnalysis = record<Records.CommissionAnalysis>({
  nonPaymentCommissionWithVat: 0,
  paymentCommissionWithVat: 0,
  realEstateVat: 0,
})

/** Only for showing. Nobody is charged by a summary without its `grandTotal`. */
export const completePriceSummary = record<Records.PriceSummary>({
  itemSellPrice: 0,
  commission: 0,
  vat: 0,
  shipping: amount,
  extendedCheckAmount: amount,
  grandTotal: 0,
  reservation: record<Records.PriceSummary['reservation']>({
    reservationAmount: 0,
    reservationRemainingAmount: 0,
  }),
  commissionAnalysis,
})

export const completePromo = record<Records.Promo>({
  _id: '',
  id: '',
  code: '',
  promoType: 'Percentage',
  discount: 0,
  percentage: 0,
  availablePayments: list(
    record<Records.Promo['availablePayments'][number]>({ paymentProvider: '', paymentProviderType: '' }),
  ),
})

export const completePaymentOption = record<Records.PaymentOption>({
  id: '',
  paymentCardType: '',
  isEnabled: false,
})

export const completeAddOn = record<Records.AddOn>({
  id: '',
  addOnName: '',
  addOnNameAr: '',
  addOnPrice: amount,
  addOnIcon: '',
})

export const completeAddOnsSummary = record<Records.AddOnsSummary>({
  addOnsTotal: 0,
  addOnsVat: 0,
  addOnsGrandTotal: 0,
})

export const completeBid = record<Records.Bid>({
  id: '',
  productId: '',
  productName: '',
  productNameAr: '',
  productImg: '',
  amount: 0,
  userId: '',
  buyerName: '',
  createdAt: '',
  expiresAt: '',
  status: '',
  isAuthorizedTransaction: false,
  transaction: 'Pending',
  productStatuses: record<Records.Bid['productStatuses']>({ expired: false, deleted: false, sold: false }),
})

// Orders and sales

const delivery = record<{ address: string; city: string; postal_code: string }>({
  address: '',
  city: '',
  postal_code: '',
})

export const completeOrder = record<Records.Order>({
  _id: '',
  order_number: '',
  created_at: '',
  updated_at: '',
  transaction_status: 'Completed',
  paymentType: '',
  commissionAnalysis,
  buy_amount: 0,
  grand_total: 0,
  commission: 0,
  vat: 0,
  dispute: '',
  isReservation: false,
  billingSettings: record<Records.Order['billingSettings']>({ extended_check_interval: 1 }),
  promos: record<Records.Order['promos']>({
    buyerPromocode: maybe(completePromo),
    sellerPromocode: maybe(completePromo),
  }),
  product: record<Records.Order['product']>({
    _id: '',
    sell_price: 0,
    description: '',
    varient: '',
    varient_ar: '',
    product_images: texts,
    createdDate: '',
    expiryDate: '',
    model_id: modelNames,
    category_id: record<Records.Order['product']['category_id']>({ category_name: '', category_name_ar: '' }),
  }),
  buyer: record<Records.Order['buyer']>({ name: '', mobileNumber: '' }),
  buyer_address: delivery,
  seller: record<Records.Order['seller']>({ name: '', mobileNumber: '', address: delivery }),
})

export const completeOrderDetail = record<Records.OrderDetail>({
  order_number: '',
  order_date: '',
  sell_price: 0,
  original_break_down: record<Records.OrderDetail['original_break_down']>({
    commission: 0,
    vat: 0,
  }),
  commission: 0,
  vat: 0,
  addOnsSummary: maybe(completeAddOnsSummary),
  commissionAnalysis,
  paymentType: '',
  totalDiscount: 0,
  reservation: maybe(record<{ reservationAmount: number }>({ reservationAmount: 0 })),
  product: record<Records.OrderDetail['product']>({ tags: '' }),
  invoice_urls: list(
    record<Records.OrderDetail['invoice_urls'][number]>({
      url: '',
      version: 0,
      invoice_format: 'creditNote',
    }),
  ),
})

export const completePurchase = record<Records.Purchase>({
  productId: '',
  sellerId: '',
  sellerName: '',
  isMerchant: false,
  model: names,
  brand: names,
  order: record<Records.Purchase['order']>({
    id: '',
    date: '',
    dmStatus: record<Records.Purchase['order']['dmStatus']>({ name: '' }),
    warrantyInterval: 1,
  }),
})

export const completeReservation = record<Records.Reservation>({
  orderId: '',
  productName: '',
  productNameAr: '',
  imageUrl: '',
  reservationNumber: '',
  reservationDate: '',
  productPriceSummary: record<Records.Reservation['productPriceSummary']>({
    reservation: record<Records.Reservation['productPriceSummary']['reservation']>({}),
  }),
})

const soldOrder = {
  dmOrderId: '',
  orderId: '',
  product_id: '',
  statusName: '' as const,
  modelName: '',
  modelNameAr: '',
  attributes,
  listingImages: texts,
  createdAt: '',
}

export const completeSoldOrder = record<Records.SoldOrder>(soldOrder)

const fourSteps =
  <Step>(missing: Step) =>
  (sent?: unknown) =>
    [0, 1, 2, 3].map((step) => (Array.isArray(sent) ? sent[step] : undefined) ?? missing) as [
      Step,
      Step,
      Step,
      Step,
    ]

export const completeSoldOrderDetail = record<Records.SoldOrderDetail>({
  ...soldOrder,
  orderNumber: '',
  updatedAt: '',
  trackingStepsFlag: fourSteps<boolean>(true),
  trackingSteps: fourSteps<Records.ISODate | null>(null),
  shouldShowWallet: false,
})

export const completeListing = record<Records.Listing>({
  _id: '',
  model_id: record<Records.Listing['model_id']>({
    _id: '',
    model_name: '',
    model_name_ar: '',
    model_icon: '',
  }),
  model: modelNames,
  varient_id: record<Records.Listing['varient_id']>({ _id: '', current_price: 0 }),
  product_images: texts,
  sell_price: amount,
  isBiddingProduct: false,
  productCurrentStatus: '',
  priceRange: '',
  score: 0,
  listingGroupId: '',
  listingQuantity: 0,
  sell_status: 'Available',
  expiryDate: '',
  current_bid_price: 0,
  bidding: list(
    record<Records.Listing['bidding'][number]>({
      bid_id: '',
      bid_status: '',
      buy_amount: 0,
      commission: 0,
      vat: 0,
      shipping_charge: 0,
    }),
  ),
})

export const completeTradeIn = record<Records.TradeIn>({
  id: '',
  model: modelNames,
  image: '',
  createdDate: '',
  varient_id: '',
  attributes,
})

// The wallet

export const completeWallet = record<Records.Wallet>({
  totalBalance: 0,
  availableBalance: 0,
  onholdBalance: 0,
  pendingTransactions: 0,
  balance: 0,
})

export const completeTransaction = record<Records.Transaction>({
  id: '',
  type: '',
  status: '',
  amount: 0,
  createdAt: '',
  orderId: '',
})

export const completeSetting = record<Records.Setting>({ name: '' })
