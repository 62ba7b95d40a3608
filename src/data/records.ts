/** Records as the marketplace server sends and takes them. Spellings are the server's own. */

export type Id = string
export type ISODate = string // "2024-05-02T10:00:00.000Z"
export type Url = string // absolute
type Percent = number // 0 to 100

export type User = {
  _id: Id
  user_id: Id // second id (support chat)
  name: string // "" until registration is complete
  email?: string // absent: the app asks for it after sign-in
  mobileNumber: string // "512345678"; "+" countryCode mobileNumber is the full number
  countryCode: string // "966", no "+"
  profilePic: string // URL or ""
  isNewUser: boolean // true until registration is complete
  address?: {
    // the current address; absent when none
    address_id: Id // = Address._id, comes back in product/purchase
    address: string // street and district in one line
    street: string
    district: string
    city: string
    postal_code: string
  }
}

export type SignedInUser = User & {
  accessToken: string // JWT: three base64url segments; payload holds exp in seconds
  refreshToken: string
}

export type Profile = User & {
  bankDetail?: BankDetail // absent when none, never {}
  isKeySeller: boolean
  referralCode?: string
  listings?: SellerCounts // absent: no statistics block
  rates?: SellerRates
}

export type SellerCounts = {
  sold_listings?: number
  active_listings?: number
  completed_sales: number
  purchased_products: number
}
export type SellerRates = { completion_rate: Percent; cancellation_rate: Percent; reliability_badge: boolean } // badge: completion_rate >= 90, nothing else

export type Preferences = {
  // the flags alone
  skip_pre_listing: boolean
  skip_post_listing: boolean
  is_wallet_first_visit: boolean // false = wallet was visited
  is_cancellation_alert: boolean
  is_new_badge_alert: boolean // a notice is due; the app sets it back to false
}

export type UserPreferences = {
  // reply of user/preferences; the flags are one level deeper than the rest
  preferences: Preferences
  activeListingsCount: number
  rates: SellerRates // cancellation_rate is read
  isKeySeller: boolean
  isMerchant: boolean
}

export type Address = {
  // lists are oldest first: the LAST entry is the current address
  _id: Id
  user_id: Id
  street: string
  district: string
  city: string
  postal_code: string // 5 digits
} // all four texts non-empty: the app deletes a current address that lacks one

export type BankDetail = {
  accountHolderName: string
  accountId: string // IBAN: "SA" + 22 or "AE" + 21 characters
  bankName: string
  bankBIC: string // bankBIC = Bank.bankCode
  isNonSaudiBank: boolean // never sent by the app: derived from the bank (prefix "AE")
}

export type Bank = { bankName: string; bankName_ar: string; bankCode: string; isNonSaudiBank: boolean }

export type UserNotification = {
  _id: Id
  isRead: boolean
  activityType:
    | 'Bidding'
    | 'BuyerBidAccepted'
    | 'BuyerBidRejected'
    | 'AskQuestion'
    | 'AnswerQuestion'
    | 'ProductExpired'
    | 'BuyerPaymentCompleted'
    | '' // an unknown one
  productData?: { modelName: string; bidValue: number; productId: Id } // bidValue 0 without a bid
}

export type Category = {
  _id: Id
  category_name: string
  category_name_ar: string
  category_icon: Url
  mini_category_icon?: Url
  position: number
}
export type Brand = {
  _id: Id
  brand_id: Id
  brand_name: string
  brand_name_ar: string
  brand_icon: Url
  category_id: Id
} // _id = brand_id
export type Model = {
  _id: Id
  model_id: Id // two different ids
  model_name: string
  model_name_ar: string
  model_icon: Url
  brand_id: Id
  category_id: Id
  varients?: Variant[] // not read
}
export type ModelSummary = {
  id: Id
  enName: string
  arName: string
  modelIcon: Url
  totalAvailableProducts: number
  maxPercentage: Percent // listing ceiling: taken off the variant's current price; 5 is usual
}
export type MerchantModel = {
  modelId: Id
  modelIcon: Url
  modelName: string
  modelNameAr: string
  total: number
  fromPrice?: number
}

export type VariantAttribute = {
  id: Id
  nameEn: string
  nameAr: string
  options: { id: Id; nameEn: string; nameAr: string }[]
}
export type Variant = {
  id: Id
  modelId: Id // modelId = Model._id
  varientEn: string
  varientAr: string
  currentPrice: number
  attributes: {
    attributeId: Id
    nameEn: string
    nameAr: string
    options: { nameEn: string; nameAr: string }[]
  }[] // options[0] = the variant's value
}

export type Condition = {
  // a grade of a category
  id: Id
  categoryId: Id
  name: string
  nameAr: string
  labelColor: string
  textColor: string // colours of the grade's label
  scoreRange: { min: number; max: number } // both ends included; every score from 75 to 100 is in exactly one: 98-100, 90-97.99, 75-89.99
  banners: { lang: 'AR' | 'EN'; source: 'Listing' | 'SPP'; url: Url }[] // always present, may be []
  isPreset: boolean // offered as a ready-made condition while listing
  isSynced: boolean
  status: string
  createdAt: ISODate
  updatedAt: ISODate // not read
} // with a grade "New sealed": it is 100-100, the best used one 98-99.99

export type ConditionPricing = {
  // a grade's prices for one variant
  condition: { id: Id; scoreRange: { min: number; max: number } }
  priceNudge: { min: number; max: number } // FIRST item of the list: min = direct-sale default, max = highest price allowed
  priceQualityList: PriceQuality[]
}
export type PriceLabel = 'Excellent' | 'Fair' | 'FairExpensive' | 'Above' | 'Expensive' // cheapest to dearest
export type PriceQuality = {
  position: number // from 0, no gaps, prices rising
  name: PriceLabel | 'ExpensiveUpper' // ExpensiveUpper counts as "Expensive"
  price: number // upper bound, inclusive
  TTS: number // days to sell
} // usable: 0 Excellent 1000/3, 1 Fair 1200/7, 2 FairExpensive 1400/14, 3 Above 1600/21, 4 Expensive 1800/30, 5 ExpensiveUpper 2000/45 (price/TTS), nudge max 2000

export type MarketPrices = {
  // named keys beside code
  isNullPriceRange: boolean // true = the variant has NO price range
  condition: [
    {
      // exactly one entry
      like_new: number
      light_use: number
      good_condition: number
      extensive_use: number // whole numbers
      like_new_ar: number
      light_use_ar: number
      good_condition_ar: number
      extensive_use_ar: number // the same prices
      priceRange: { like_new_min_excellent: number }
      timeTillSold: { timeTillSoldLikeNewExcellent: number; timeTillSoldLikeNewFair: number } // days
      timeTillSoldFairPrice: { like_new: number; light_use: number; good_condition: number } // days
    },
  ]
} // score 98-100 = like_new, 90-97.99 = light_use, 75-89.99 = good_condition

export type CommissionSettings = {
  toggleStatus: boolean
  excellentCommission: Percent
  fairCommission: Percent
  expensiveLBCommission: Percent
  expensiveUBCommission: Percent
}
export type ModelCommission = {
  categoryId: Id
  commissionSettings: CommissionSettings
  keySellerCommissionSettings?: CommissionSettings
  tradeInSettings?: object // present = the model can be traded in; only its presence is read
}
export type SellerCommission = {
  base: { commissionTotalFixed: number; commissionTotalPercentage: Percent }
  priceRange: {
    priceRange: { startValue: number; endValue: number }
    commissionTotalFixed: number
    commissionTotalPercentage: Percent
  }[] // bounds inclusive, first match; none: base
  priceQuality: { excellentPercentage: Percent; fairPercentage: Percent; expensivePercentage: Percent }[] // one entry, added to the percentage
} // all without VAT

type QuestionType = 'yes-no-without-options' | 'yes-no-with-options' | 'dropdown' | 'text-box'

export type Questionnaire = {
  _id: Id
  questions: Question[]
  categoryId?: Id // the app's notes: what it was asked for, and when it was read
  readAt?: number
}
export type Question = {
  _id: Id
  type: QuestionType
  question_en: string
  question_ar: string
  icon: Url
  answers: {
    // yes/no kinds, else []; in "yes-no-with-options" answers[0] is the Yes with the options
    _id: Id
    answer_en: 'Yes' | 'No'
    answer_ar: string
    score: number
    isAnswer?: boolean // the seller's mark, kept by the app; so are those of the options
    sub_choices: {
      _id: Id
      option_en: string
      option_ar: string
      icon: Url
      score: number
      isAnswer?: boolean
    }[] // always present; defects score below 0
  }[]
  choices: { _id: Id; option_en: string; option_ar: string; score: number; isAnswer?: boolean }[] // dropdown, else []
  is_mandatory?: boolean // text-box, as the next two lines
  text_placeholder_en?: string
  text_placeholder_ar?: string
  subtext_en?: string
  subtext_ar?: string
  questionNumber?: number // the app's: the page, and the typed answer of a text-box
  text_answer?: string
}

export type Answer =
  // one entry of "responses"
  | { question_id: Id; answer_ids: [{ answer_id: Id; sub_choices?: Id[] }] } // sub_choices only for a "Yes" with options, may be []
  | { question_id: Id; choices: [Id] } // dropdown
  | { question_id: Id; choices: [{ id: Id; value: string }] } // battery dropdown
  | { question_id: Id; text_answer: string }

export type AnsweredQuestion = {
  // answers as they come back
  order: number // picks the icon: 1 repairs, 2 body, 3 functions, 4 box and accessories, 5 battery; 4 also feeds the accessories list
  question_key: string // "battery", "Warranty", "WarrantyInterval", ...
  question_type: QuestionType
  question_en: string
  question_ar: string
  answers: { answer_en: string; answer_ar: string; sub_choices: { option_en: string; option_ar: string }[] }[] // the chosen ones; [] for other kinds
  choices: { option_en: string; option_ar: string; icon?: Url }[] // the chosen one; [] for other kinds
  text_answer: string // "" for other kinds
}

export type Attribute = {
  title: { enName: string; arName: string }
  value: { enName: string; arName: string }
}
type Tag = '' | 'velmoChoice' | '30DayGuarantee' | 'guaranteeSeller' // ONE text. guaranteeSeller = guarantee options at checkout

export type ProductCard = {
  // feeds, favourites, recently viewed, seller's listings, collections
  productId: Id
  productImage: Url
  product_images: Url[]
  model_image: Url
  modelName: string
  arModelName: string // on the home screen with the brand in front, elsewhere without it
  keywords_en: string[]
  keywords_ar: string[] // [category, brand, model]; "Real Estate" marks real estate; index 1 opens the big card's name
  attributes: Attribute[]
  grade: string
  condition?: Condition
  tags: Tag
  isGreatDeal: boolean
  sellPrice?: number // seller's price
  grandTotal?: number // buyer's total
  originalPrice?: number // before a discount; on bidding cards non-zero = draw the bid label
  activate_bidding: boolean
  start_bid?: number
  highest_bid: number // highest_bid 0 = none
  sellStatus: 'Available' | 'Sold'
  sellDate?: ISODate
}

export type SearchHit = ProductCard & {
  // document of the products collection
  categoryId: Id
  brandId: Id
  modelId: Id
  [attributeGroup: string]: unknown // one string[] per attribute: English name, first blank "_" ("Storage_Size"), holding the English option names
}
export type SuggestionHit = { q: string; objectID: Id } // objectID = a model's _id

export type Product = {
  // "result" of the preview, productData of product/detail
  _id: Id
  product_id: string
  code: string // public number, equal
  sell_status: 'Available' | 'Reserved' | 'Sold' | 'Deleted' | '' // all but Available = cannot be opened
  status: ListingStatus
  createdDate: ISODate
  expiryDate?: ISODate // past = cannot be opened
  isReportedByUser: boolean
  category: { _id: Id; category_name: string; category_name_ar: string }
  brands: { brand_name: string; brand_name_ar: string }
  models: {
    _id: Id
    model_name: string
    model_name_ar: string
    enable_extended_check: boolean
    extended_checks: {
      interval: number
      amount?: number
      arContent: GuaranteeText
      enContent: GuaranteeText
    }[] // interval in days: 1 (the app sends 24 as 1), 7, 14; amount 0 = free
  }
  model_id: { model_name: string; model_name_ar: string } // the same names once more
  modelName: string
  arModelName: string
  varient_id: Id
  varients: { varient: string; varient_ar: string; current_price?: number }
  attributes: Attribute[]
  description: string
  grade: Grade
  grade_ar: string
  score: number
  condition?: Condition
  sell_price?: number // starting bid for a bidding listing
  grandTotal?: number // buyer's total; for the product's own seller: the payout
  extraFees?: number // buyer's total - sell_price
  isBiddingProduct: boolean
  billingSettings: { activate_bidding: boolean; start_bid: number; highest_bid: number }
  current_bid_price: number // = highest_bid
  bid_id?: Id
  bid_price?: number // only while the viewer has an accepted bid that still has to be paid
  seller_id: Id
  seller_name: string
  isMerchant: boolean
  listingSource: 'merchant' | 'ims' | 'app'
  listingQuantity: number
  rates: SellerRates
  product_images: Url[]
  tags: Tag
  isGreatDeal: boolean
  delivery_rules: { delivery_rule: { to: string; to_ar: string; expected_delivery_time: number }[] }[] // one at most: days, per city
  questionsAndAnswers: ProductQuestion[] // newest first, at most 2
  totalQuestions: number // all; above 2 the app links to the full list
}
type GuaranteeText = { headText: string; description: string }
export type Grade =
  | 'Like New'
  | 'Excellent'
  | 'Excellent condition'
  | 'Great condition'
  | 'Good condition'
  | 'Lightly Used'
  | 'Lightly used'
  | 'Fair'
  | 'Noticeably used'
  | 'Usable condition'
  | 'Extensive use'
  | 'Extensive Use'
  | '' // exact case; other texts have no condition texts; "" = category without grades

export type ProductQuestion = {
  _id: Id
  questioner_id: Id
  question: string
  answer?: string
  created_date: ISODate
  updated_date: ISODate
} // no answer = unanswered

export type InspectionReport = {
  // cars; other products: inspections []
  createdAt: ISODate
  inspections: {
    nameEn: string
    nameAr: string
    checks: { nameEn: string; nameAr: string; status: boolean }[]
  }[] // true = passed
}
/** A report as screens hand it on, with how many checks of each section passed. */
export type CountedInspections = {
  date: ISODate
  details: (InspectionReport['inspections'][number] & {
    passedInspections: number
    failedInspections: number
  })[]
}

export type Seller = { _id: Id; name: string; profilePic?: Url; createdDate: ISODate; listings: SellerCounts }
export type Review = {
  reviewerName: string
  createdAt: ISODate
  rate: number
  description: string
  orderId: Id
} // rate 1 to 5, halves allowed

export type Banner = {
  id: Id
  bannerName: string
  bannerImage: Url
  bannerType: 'mpp' | 'spp' | 'collection' // opens a model, a product, a feed
  banner_type?: 'mpp' | 'spp' | 'collection' // when sent, wins as the target
  bannerValue: Id // the target's id
  bannerPage: 'home' | 'mpp' | 'spp' | 'collection' | '' // "home" makes a non-collection banner inert
  bannerPosition: 'upper' | 'middle' | 'lower' // middle banners always open a collection
}
export type Feed = {
  id: Id
  feedType: 'MostSold' | 'Merchants' | 'Homepage' | 'MPP' | 'SPP'
  enName: string
  arName: string
  items: ProductCard[] | MerchantModel[] // MerchantModel for "Merchants"; one such feed at most
}
export type HomeData = {
  banners: { en: Banner[]; ar: Banner[] }
  categories: Category[]
  feeds: Feed[]
  mostSoldModels: { id: Id; enName: string; arName: string; modelIcon: Url }[]
}

export type PriceSummary = {
  itemSellPrice: number
  commission: number // service fee WITHOUT VAT
  vat: number // VAT on the commission
  shipping?: number // 0 = free delivery
  extendedCheckAmount?: number // price of the chosen guarantee
  grandTotal: number
  reservation: { reservationAmount: number; reservationRemainingAmount: number } // reservationAmount > 0 = this purchase is a reservation
  commissionAnalysis: CommissionAnalysis
  bidAmount?: number // bid calculations
}
export type CommissionAnalysis = {
  nonPaymentCommissionWithVat: number // marketplace's share with VAT
  paymentCommissionWithVat: number // payment provider's share with VAT; > 0 only for Tamara
  realEstateVat: number // > 0 only for real estate
}
export type PriceCalculation = {
  productPriceSummary: PriceSummary // without promo code
  productPriceDiscountSummary?: PriceSummary & { totalDiscount: number } // only when a code holds
  promoCode?: Promo
}

export type Promo = {
  // calculations read id, promo/validate reads _id: send both, equal
  _id: Id
  id: Id
  code: string
  promoType: 'Fixed' | 'Percentage'
  discount: number // `amount`: Fixed: amount off; Percentage: the cap (0 = no discount at all)
  percentage: Percent
  availablePayments: { paymentProvider: string; paymentProviderType: string }[] // [] = the code applies to nothing
}

type PaymentType = 'MADA' | 'VISA_MASTER' | 'APPLEPAY' | 'STC_PAY' | 'TABBY' | 'TAMARA' | 'TAMAM' | ''
export type PaymentOption = { id: Id; paymentCardType: string; isEnabled: boolean } // isEnabled counts for tabby and tamara

export type AddOn = { id: Id; addOnName: string; addOnNameAr: string; addOnPrice?: number; addOnIcon: Url }
export type AddOnsSummary = { addOnsTotal: number; addOnsVat: number; addOnsGrandTotal: number } // all 0 for an empty selection
export type AddOnsSelection = { selectedAddOns: AddOn[] } & Partial<AddOnsSummary> // in purchase bodies; AddOn records come back as they were sent

export type Bid = {
  id: Id
  productId: Id
  productName: string
  productNameAr: string
  productImg: Url
  amount: number
  userId: Id
  buyerName: string // the bidder
  createdAt: ISODate
  expiresAt: ISODate // 24 hours later
  status: 'open' | 'expired' | 'deleted' | 'accepted' | '' // lower case
  isAuthorizedTransaction: boolean // paid; unpaid bids are shown to nobody
  transaction: 'Pending' | 'Authorised' | 'Failed'
  orderId?: Id // once accepted
  productStatuses: { expired: boolean; deleted: boolean; sold: boolean } // of the product
}
export type PlacedBid = Bid & {
  // waits for its payment
  checkoutId: string // for the card module
  checkoutURL: Url // the instalment provider's page
  grandTotal?: number
}

export type Order = {
  // first generation: OrderData and the history lists
  _id: Id
  order_number: string // history cards cut off the first 4 characters: "ORD-100123"
  created_at: ISODate
  updated_at: ISODate
  transaction_status: 'Pending' | 'Completed' // of the payment
  paymentType: PaymentType
  commissionAnalysis: CommissionAnalysis
  buy_amount: number
  grand_total: number
  commission: number
  vat: number
  shipping_charge?: number // exactly 0 = free delivery
  dispute: 'Yes' | 'No' | '' // "" = not known
  warrantyEOD?: ISODate // end of the guarantee; set at delivery
  isReservation: boolean
  billingSettings: { extended_check_interval: number } // guarantee in days, 1 = 24 hours
  promos: { buyerPromocodeId?: Id; buyerPromocode?: Promo; sellerPromocodeId?: Id; sellerPromocode?: Promo }
  product: {
    _id: Id
    sell_price: number
    description: string
    varient: string
    varient_ar: string
    product_images: Url[]
    createdDate: ISODate
    expiryDate: ISODate
    model_id: { model_name: string; model_name_ar: string }
    category_id: { category_name: string; category_name_ar: string }
  }
  buyer: { name: string; mobileNumber: string }
  buyer_address: { address: string; city: string; postal_code: string }
  seller: {
    name: string
    mobileNumber: string
    address: { address: string; city: string; postal_code: string }
  }
}

export type OrderDetail = {
  // second generation, per side
  order_number: string
  order_date: ISODate
  sell_price: number
  original_break_down: { sell_price?: number; commission: number; vat: number } // buyer's, on both sides
  commission: number
  vat: number // seller's
  addOnsSummary?: AddOnsSummary // buyer's side alone, or the seller's rows don't add up
  commissionAnalysis: CommissionAnalysis // seller's side: paymentCommissionWithVat 0
  paymentType: PaymentType
  totalDiscount: number // that side's, 0 = none
  grand_total?: number // buyer: total paid; seller: payout
  reservation?: { reservationAmount: number }
  product: { tags: Tag }
  invoice_urls: { url: string; version: number; invoice_format: 'zatca' | 'velmo' | 'creditNote' }[] // url = host and path WITHOUT scheme; fetched by https, no headers
}

export type Purchase = {
  // buyer's list
  productId: Id
  sellerId: Id
  sellerName: string
  isMerchant: boolean // only merchants can be rated
  model: { enName: string; arName: string }
  brand: { enName: string; arName: string }
  order: {
    id: Id
    date: ISODate
    dmStatus: { name: OrderStatus | '' }
    warrantyInterval: number
    warrantyEOD?: ISODate
  } // warrantyInterval in days
}

export type Reservation = {
  orderId: Id
  productName: string
  productNameAr: string
  imageUrl: Url
  reservationNumber: string
  reservationDate: ISODate
  productPriceSummary: { grandTotal?: number; reservation: Partial<PriceSummary['reservation']> }
}

export type SoldOrder = {
  // seller's lists
  dmOrderId: Id
  orderId: Id
  product_id: Id
  statusName: OrderStatus | ''
  timeLeft?: number // whole hours for the seller's next step: 48 less those since the order was paid, from the confirmed availability on since that; absent when none is timed; 0 and below = time is up
  modelName: string
  modelNameAr: string
  attributes: Attribute[]
  listingImages: Url[]
  createdAt: ISODate
}
export type SoldOrderDetail = SoldOrder & {
  orderNumber: string
  updatedAt: ISODate
  trackingNumber?: string // air waybill
  trackingStepsFlag: [boolean, boolean, boolean, boolean] // shipping, transit, buyer's check, sale complete; always four
  trackingSteps: [ISODate | null, ISODate | null, ISODate | null, ISODate | null] // when each was done
  shouldShowWallet: boolean // the payout is in the wallet
}

export type OrderStatus =
  // capitals and blanks count
  | 'new-order'
  | 'to-confirm-availability'
  | 'confirmed-availability'
  | 'confirmed-arranging-pickup'
  | 'confirmed-label-to-be-sent'
  | 'awaiting-courier-to-pickup'
  | 'awaiting-seller-to-ship'
  | 'ready-to-ship'
  | 'backlog-awaiting-courier-to-pickup'
  | 'backlog-awaiting-seller-to-ship'
  | 'picked-up'
  | 'in-transit'
  | 'Backlog - In-transit'
  | 'Lost shipment'
  | 'item-delivered'
  | 'delivered-velmo-product'
  | 'disputed'
  | 'invalid-dispute'
  | 'returned'
  | 'restricted'
  | 'payout-to-seller'
  | 'Backlog - Payout'
  | 'transferred'
  | 'confirmed-unavailability'
  | 'buyer-withdraw'
  | 'valid-dispute'
  | 'return-label-sent'
  | 'return-in-transit'
  | 'Dispute closed and returned to VELMO'
  | 'refund-to-buyer'
  | 'refund-hold'
  | 'Backlog - Refund'
  | 'refunded'

type ListingStatus = 'Pending' | 'Approved' | 'Rejected' | 'Idle' | ''
export type Listing = {
  // seller's own lists
  _id: Id
  model_id: { _id: Id; model_name: string; model_name_ar: string; model_icon: Url }
  model: { model_name: string; model_name_ar: string }
  varient_id: { _id: Id; current_price: number }
  product_images: Url[]
  sell_price?: number // starting bid for a bidding listing
  isBiddingProduct: boolean
  productCurrentStatus: ListingStatus
  rejected_reasons?: 'Scam' | 'Mismatch' | 'Mis-graded' | 'Invalid' | 'Broken' | 'Fake' | 'Other' // ONE text
  priceRange: PriceLabel | '' // "Expensive" makes the card warn
  score: number
  listingGroupId: Id
  listingQuantity: number // units that share one price
  sell_status: 'Draft' | 'Available' | 'Reserved' | 'Sold'
  expiryDate: ISODate
  current_bid_price: number
  bidding: {
    // bids of the FIRST generation; [] for ordinary listings: any entry switches the card to a layout without actions
    bid_id: Id
    bid_status: 'open' | 'active' | 'accepted' | 'rejected' | ''
    buy_amount: number
    commission: number
    vat: number
    shipping_charge: number
  }[] // the LAST entry is the one decided on
}
export type TradeIn = {
  id: Id
  model: { model_name: string; model_name_ar: string }
  image: Url
  createdDate: ISODate
  varient_id: Id
  attributes: Attribute[]
}

export type Wallet = {
  totalBalance: number // available + on hold
  availableBalance: number
  onholdBalance: number
  pendingTransactions: number // AMOUNT on its way to the bank
  balance: number // = totalBalance
}
export type Transaction = {
  id: Id
  type: 'Withdrawal' | 'Credit' | 'Deposit' | ''
  status: 'Pending' | 'Processing' | 'Success' | 'Failed' | 'Canceled' | ''
  amount: number // positive; negative only for a penalty (Credit, Success)
  createdAt: ISODate
  orderId: Id // "" when there is no order
  description?: string
  metadata?: { creditType: 'Payout' | 'Refund' }
}
export type SecurityFeeStatus = 'OnHold' | 'Available' | 'Penalized' // absent = not set

export type Setting = { name: string; value?: boolean | number | string } // one entry per name, exact case

export type CardPurchase = {
  productId: Id
  buyerPromocodeId: Id | null
  bidId: Id | null
  actionType: 'buy' | 'buyWithBid' // buyWithBid = pay for the accepted bid bidId
  paymentType: 'MADA' | 'VISA_MASTER' | 'APPLEPAY'
  address_id?: Id | 'null' // without a known one: the user's current address
  guaranteeInterval?: number
  paymentId: Id // the option's id
  addOns?: AddOnsSelection
}
export type InstalmentPurchase = {
  actionType: 'buy'
  productId: Id
  paymentProvider: 'tabby' | 'tamara' | 'tamam'
  paymentType?: 'TABBY' | 'TAMARA'
  paymentProviderType?: 'TAMAM' // one of the two
  paymentId: Id // the option's id
  promoCodeId?: Id | null
  guaranteeInterval?: number // not for Tamam
  addOns?: AddOnsSelection
  nationalId?: string // Tamam only, 10 characters
  returnUrls?: { url: string; urlType: 'success' | 'failure' | 'cancel' | 'notification' }[] // Tamara only
}

export type InstalmentOrder = { orderId: Id; productId: Id; paymentId?: Id; checkoutURL?: Url } // the last two for Tamam
export type InstalmentCheckout = { paymentUrl: Url; paymentNumber: string; paymentId: Id; orderId: Id }

export type Search = {
  collection: string // setting ALGOLIA_PRODUCTS_INDEX or ALGOLIA_SUGGEST_INDEX
  q: string // "*" = everything
  query_by?: 'q' // suggestions
  preset?: 'default-search' // searched fields and order, kept in the engine
  page?: number
  per_page?: number // from 1; 10, similar products 20
  filter_by?: string // "" or absent = no filter
}

/** What a list of products is narrowed to. Every part is optional, and an empty one narrows nothing. */
export type Filters = {
  deviceTypes?: Id[] // categories
  brands?: Id[]
  models?: Id[]
  grades?: string[] // conditions by their names in the app's language
  priceRanges?: string[] // "1001-2000", or one price
  tags?: string[] // any: choice products alone
  attributes?: string // expression of the search engine over the variants' attributes
}
