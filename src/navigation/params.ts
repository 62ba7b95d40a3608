import type { NavigatorScreenParams } from '@react-navigation/native'
import type { NativeStackNavigationProp, NativeStackScreenProps } from '@react-navigation/native-stack'

import type {
  AddOnsSelection,
  Address,
  Condition,
  CountedInspections,
  Filters,
  Id,
  InstalmentCheckout,
  PlacedBid,
  Product,
  SoldOrder,
  Url,
} from '#/data/records'

type None = undefined
type Side = 'bought' | 'sold'

/** A listing on sale whose price is edited. Without one, the price steps are about the draft. */
type ListedPriceParams = {
  productId: Id
  productPrice: number
  varient_id: Id
  groupId?: Id
  isNullPriceRange: boolean
}

type PriceEditParams = {
  recommendedPrice: { condition: string; recommendedPrice: number; productPrice: number }
  listingScore: number
  productId: Id
  variantId: Id
  modelId: Id
  modelName: string
  groupId?: Id
}

/** What a buyer chose. The order summary hands it to the payment, and gets it back. */
export type Choice = {
  /** The typed promo code, or null for none. Without either the marketplace applies its own. */
  promoCodeName?: string | null
  guaranteeIntervalValue?: number
  addOns?: AddOnsSelection
}

export type PaymentParams = Choice & {
  product: Partial<Product> & { _id: Id }
  actionType: 'buy' | 'bid' | 'buyWithBid' | 'sell'
  paymentMethod?: string
  bidId?: Id | null
  tabbyPrice?: number
  userAdress?: Partial<Address>
  isReserveProduct?: boolean
  isBidding?: boolean
  isActiveBid?: boolean
  bidAmount?: number | null
  productAmout?: number
  bid_price?: number
  isListingFeeEnabled?: boolean
  routeName?: string
  buyerPromocodeId?: Id | null
}

export type OrderStatusRouteParams = {
  status: string
  orderId?: Id
  productId?: Id
  paymentType?: string
  isBidding?: boolean
  isReservation?: boolean
  /** The product can't be bought any more, which the marketplace answers as it does a declined card. */
  isGone?: boolean
  /** It was for a bid, which isn't placed then. Another one of the same buyer may stand. */
  isBidRefused?: boolean
}

export type SoldOrderRouteParams = {
  order: Partial<Omit<SoldOrder, 'statusName'>> & { trade_in?: boolean; variant_id?: Id; statusName?: string }
}

/** What the provider's page is open for. `Key` names it among the parameters. */
type CheckoutParams<Key extends string> = { productId: Id } & (
  | ({ isActiveBid?: false } & Record<Key, InstalmentCheckout>)
  | ({ isActiveBid: true; product?: PaymentParams['product']; buyerId?: Id } & Record<Key, PlacedBid>)
)

export type WelcomeParams = { OnBoardingScreen: None; WelcomeScreen: None }

/** The two working tabs of the seller's area. */
export type SellerTabParams = {
  MySalesScreen: None
  /** Which of the two lists is open. */
  MyPurchases: { open?: 'bids' | 'purchases' } | None
  MyActiveBidsScreen: None
}

type SellerAreaParams = {
  showPopup?: boolean
  routeName?: string
  fromMyVelmos?: boolean
  fromOrderStatus?: boolean
  fromOrderPage?: boolean
  orderId?: Id | null
  type?: Side
  productId?: Id
}

/** The bottom tabs. */
export type TabParams = {
  ProductsScreen: None
  ExploreScreen: { categoryId?: Id; brandId?: Id } | None
  SellNow: None
  MySalesScreen:
    | SellerAreaParams
    | (SellerAreaParams & NavigatorScreenParams<{ MyProductsScreen: RootParams['MyProductsScreen'] }>)
    | None
  MoreMenu: None
}

export type RootParams = {
  Welcome: NavigatorScreenParams<WelcomeParams> | None
  Home: NavigatorScreenParams<TabParams> | None
  PhoneNumberScreen: { routeName?: ReturnRoute; isSessionOver?: boolean } | None
  PhoneVerification: { mobileNumber: string; routeName: ReturnRoute; shouldRemember: boolean }
  CompleteProfileScreen:
    { name?: string; fromOtp?: boolean; routeName?: ReturnRoute; fromSpp?: boolean } | None
  UserNameScreen: { name?: string } | None
  AccountVerified: { routeName?: ReturnRoute } | None
  ProductDetailsScreen: { id: Id; collection?: string; productImages?: Url; name?: string }
  FullInspectionReportScreen: { inspectionReport: CountedInspections; focusedSection?: number }
  OrderStatusScreen: OrderStatusRouteParams
  Payment: PaymentParams | None
  MultipleProductsScreen: {
    modelID?: Id
    status?: 'fromSearch' | 'fromSearchScreen'
    filters?: Filters
    valueTerm?: string
    brandId?: Id
    categoryId?: Id
    categoryName?: string
    categorySelected?: string
  }
  ReferAndEarn: None
  OrderSummary: Choice & {
    product: Product
    isSellerProduct?: boolean
    highestBid?: number
    isBiddingProduct?: boolean
    showWarranty?: boolean
    status?: string
    link?: string
  }
  AddAddressScreen: None
  OrderDetails: None
  CongratsScreen: { product_id?: Id } | None
  SellingInstructions: { product?: Pick<Product, '_id'> } | None
  OrderSummaryDetails: {
    orderId: Id
    productId: Id
    type: Side
    fromOrderPage?: boolean
  }
  Dispute: { orderId: Id }
  MyOrdersScreen: { id?: Id } | None
  ViewInvoice: { data: { url: Url; order_number: Id }; type: string }
  MyProductsScreen: (NavigatorScreenParams<SellerTabParams> & { id?: Id }) | { id?: Id } | None
  MyAllProductsScreen: { from: 'Active' | 'Expire' | 'Sold' }
  MyActiveBidsScreen: None
  AcceptedBidScreen: None
  PoliciesNTerms: None
  Logs: None
  ProfileScreen: None
  PostWalkThrought: None
  FollowUs: None
  HelpCenter: None
  HowVelmoWorks: None
  FAQ: None
  EmptyState: None
  Categories: None
  Brands: { categoryID: Id } | None
  Models: { categoryID: Id; brandID: Id } | None
  Variants: None
  FirstConfirmationPage: None
  Photos: None
  Questionnaire: None
  SellingDetail: None
  Summary: None
  SoldOrdersDetailsScreen: SoldOrderRouteParams
  ListingSuccess: None
  PersonalDetailsScreen: None
  DebugData: None
  MultipleCollectionsScreen: {
    modelID: Id
    from?: string
    headerTitle?: string
    displayCollection?: unknown
    collection?: string
  }
  PriceConfirmation: None
  SellerPaymentMessage: None
  PreApprovedListingMessage: None
  AddBankDetailsScreen: { status: 'add' | 'update' }
  SearchBarScreen: None
  DeviceListingStatus: None
  ExploreScreen: TabParams['ExploreScreen']
  DeviceStatus: None
  NotificationsScreen: None
  ListingSecurityMessage: None
  MyPurchases: SellerTabParams['MyPurchases']
  MySales: None
  TabbyPayment: CheckoutParams<'TabbyRes'>
  SellerPaymentStatus:
    | {
        status?: string
        productId?: Id
        isListingFeeEnabled?: boolean
        productAmount?: number
        sellerId?: Id
        commission?: string
        vat?: string
        fee?: number
      }
    | None
  SellerPaymentInvoice: { transactionId: Id; orderId: Id }
  MyFavoritesScreen: None
  PostListingWalkthrough: None
  WalletDetail: None
  WalletWalkthrough: None
  WalletPaymentStatus: None
  WalletFAQ: None
  WalletTransactionHistory: None
  PreListingWalkthrough: None
  StartSellNow: None
  RecommendedPriceScreen: ListedPriceParams | None
  PriceListingEditScreen: PriceEditParams | None
  CategoryScreen: { categoryId: Id; categoryName?: string; categorySelected?: string; index?: number }
  BrandScreen: { brandId: Id; categoryId: Id; categoryName?: string; brandName?: string }
  QuestionsAndAnswers: { productId: Id; isSellerProduct: boolean; product: Product }
  TamaraSnippet: { url: Url } | None
  TamaraPayment: CheckoutParams<'TamaraRes'>
  UnfulfillmentSecurityFeePage: None
  ForceEnableNotification: None
  BidStatusScreen: { bidId: Id; orderId?: Id | null; productId: Id; status?: string; isBidding?: boolean }
  MerchantsScreen: { modelId: Id }
  SellerProfileScreen: { sellerId: Id }
  DeviceTradeIns: None
  TradeInProductTracker: SoldOrderRouteParams
  TamamPayment: { paymentUrl: Url; paymentId: Id; orderId: Id; productId: Id }
  DirectSaleScreen: None
  BiddingScreen: None
  PresetConditions: { presetConditions: Condition[] }
  ProductDetailsWrapper: { id: Id; link: string }
  ReserveOrderDetails: { orderId: Id; type: Side }
  MyReservations: None
}

/** Every name that one can navigate to: the routes of the stack and the tabs inside them. */
export type AppParams = RootParams & Omit<TabParams, keyof RootParams> & WelcomeParams
export type RouteName = keyof AppParams

/** Where a sign-in leads back to: a route that needs no parameters, or one of three places without a name. */
export type ReturnRoute =
  | { [Name in RouteName]: undefined extends AppParams[Name] ? Name : never }[RouteName]
  | 'noRoute' // home
  | 'productStack' // the screen that asked
  | 'guestRoute' // nowhere: the sign-in took place on the screen itself

/** The navigation object that a screen of the stack receives. */
export type Navigation = NativeStackNavigationProp<RootParams>
export type ScreenProps<Name extends keyof RootParams> = NativeStackScreenProps<RootParams, Name>
