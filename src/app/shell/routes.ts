import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import type { ReactNode } from 'react'

import { COLORS, FONTS, normalizeFontSize } from '#/design/tokens'
import { AddAddressScreen } from '#/features/account/address/AddAddressScreen'
import { AddBankDetailsScreen } from '#/features/account/bank/AddBankDetailsScreen'
import { BrandScreen } from '#/features/catalogue/brand/BrandScreen'
import { CategoryScreen } from '#/features/catalogue/category/CategoryScreen'
import { ExploreScreen } from '#/features/catalogue/explore/ExploreScreen'
import { MerchantsScreen } from '#/features/catalogue/lists/MerchantsScreen'
import { MultipleCollectionsScreen } from '#/features/catalogue/lists/MultipleCollectionsScreen'
import { MyFavoritesScreen } from '#/features/catalogue/lists/MyFavoritesScreen'
import { MultipleProductsScreen } from '#/features/catalogue/model/MultipleProductsScreen'
import { SearchBarScreen } from '#/features/catalogue/search/SearchBarScreen'
import { OrderSummary } from '#/features/checkout/summary/OrderSummary'
import { DeviceListingStatus } from '#/features/listing/condition/DeviceListingStatus'
import { DeviceStatus } from '#/features/listing/condition/DeviceStatus'
import { PersonalDetailsScreen } from '#/features/listing/confirmation/details/PersonalDetailsScreen'
import { ListingSecurityMessage } from '#/features/listing/confirmation/fee/ListingSecurityMessage'
import { SellerPaymentMessage } from '#/features/listing/confirmation/fee/SellerPaymentMessage'
import { SellerPaymentStatus } from '#/features/listing/confirmation/fee/SellerPaymentStatus'
import { UnfulfillmentSecurityFeePage } from '#/features/listing/confirmation/fee/UnfulfillmentSecurityFeePage'
import { PriceConfirmation } from '#/features/listing/confirmation/final/PriceConfirmation'
import { ForceEnableNotification } from '#/features/listing/confirmation/posted/ForceEnableNotification'
import { PreApprovedListingMessage } from '#/features/listing/confirmation/posted/PreApprovedListingMessage'
import { Brands } from '#/features/listing/device/Brands'
import { Categories } from '#/features/listing/device/Categories'
import { FirstConfirmationPage } from '#/features/listing/device/FirstConfirmationPage'
import { Models } from '#/features/listing/device/Models'
import { PresetConditions } from '#/features/listing/device/PresetConditions'
import { Variants } from '#/features/listing/device/Variants'
import { PriceListingEditScreen } from '#/features/listing/editor/PriceListingEditScreen'
import { EmptyState } from '#/features/listing/entry/EmptyState'
import { StartSellNow } from '#/features/listing/entry/StartSellNow'
import { Photos } from '#/features/listing/photos/PhotosScreen'
import { BiddingScreen } from '#/features/listing/pricing/BiddingScreen'
import { DirectSaleScreen } from '#/features/listing/pricing/DirectSaleScreen'
import { RecommendedPriceScreen } from '#/features/listing/pricing/RecommendedPriceScreen'
import { DeviceTradeIns } from '#/features/listing/tradein/DeviceTradeIns'
import { PostListingWalkthrough } from '#/features/listing/walkthrough/PostListingWalkthrough'
import { PreListingWalkthrough } from '#/features/listing/walkthrough/PreListingWalkthrough'
import { TabbyPayment } from '#/features/payment/instalments/TabbyPayment'
import { TamamPayment } from '#/features/payment/instalments/TamamPayment'
import { TamaraPayment } from '#/features/payment/instalments/TamaraPayment'
import { TamaraSnippet } from '#/features/payment/instalments/TamaraSnippet'
import { BidStatusScreen } from '#/features/payment/result/BidStatusScreen'
import { OrderDetails } from '#/features/payment/result/OrderDetails'
import { OrderStatusScreen } from '#/features/payment/result/OrderStatusScreen'
import { Payment } from '#/features/payment/screen/Payment'
import { FullInspectionReportScreenComponent } from '#/features/product/inspection/FullInspectionReportScreen'
import { ProductDetailsScreen } from '#/features/product/page/ProductDetailsScreen'
import { QuestionsAndAnswers } from '#/features/product/questions/QuestionsAndAnswers'
import { SellerProfile } from '#/features/product/seller/profile/SellerProfile'
import { PhoneVerificationScreen } from '#/features/signin/code/PhoneVerificationScreen'
import { PhoneNumberScreen } from '#/features/signin/number/PhoneNumberScreen'
import { AccountVerified } from '#/features/signin/profile/AccountVerified'
import { CompleteProfileScreen } from '#/features/signin/profile/CompleteProfileScreen'
import { UserNameScreen } from '#/features/signin/profile/UserNameScreen'
import { WelcomeStackContainer } from '#/features/signin/welcome/WelcomeStackContainer'
import { WalletFAQ } from '#/features/wallet/faq/WalletFAQ'
import { WalletDetail } from '#/features/wallet/page/WalletDetail'
import { WalletPaymentStatus } from '#/features/wallet/pages/WalletPaymentStatus'
import { WalletWalkthrough } from '#/features/wallet/pages/WalletWalkthrough'
import { WalletTransactionHistory } from '#/features/wallet/transactions/WalletTransactionHistory'
import type { RootParams, ScreenProps } from '#/navigation/params'

import { Placeholder } from './Placeholder'
import { Tabs } from './Tabs'

type Options = NativeStackNavigationOptions
export type Route<Name extends keyof RootParams> = {
  getComponent: () => (props: ScreenProps<Name>) => ReactNode
  options?: Options
}

const screen = <Name extends keyof RootParams>(
  getComponent: Route<Name>['getComponent'],
  options?: Options,
): Route<Name> => ({ getComponent, options })

/** Takes the options of the future screen. */
const toBuild = <Name extends keyof RootParams>(options?: Options) =>
  screen<Name>(() => Placeholder, { ...options, headerShown: false })

const productPage = () => ProductDetailsScreen

const noSwipeBack = { gestureEnabled: false }
const header: Options = {
  headerShown: true,
  headerShadowVisible: false,
  headerTitleAlign: 'center',
  headerTintColor: COLORS.primaryBlue,
  headerTitleStyle: { ...FONTS.medium, fontSize: normalizeFontSize(16) },
}

/**
 * The stack's screens. The first one registered is the first shown. Each is named inside a function, so that Metro
 * loads its module when the screen is first opened.
 */
export const ROUTES: { [Name in keyof RootParams]: Route<Name> } = {
  Welcome: screen(() => WelcomeStackContainer),
  Home: screen(() => Tabs, noSwipeBack),
  PhoneNumberScreen: screen(() => PhoneNumberScreen),
  PhoneVerification: screen(() => PhoneVerificationScreen),
  CompleteProfileScreen: screen(() => CompleteProfileScreen, { presentation: 'formSheet' }),
  UserNameScreen: screen(() => UserNameScreen, noSwipeBack),
  AccountVerified: screen(() => AccountVerified),
  ProductDetailsScreen: screen(productPage),
  FullInspectionReportScreen: screen(() => FullInspectionReportScreenComponent, { presentation: 'modal' }),
  OrderStatusScreen: screen(() => OrderStatusScreen, noSwipeBack),
  Payment: screen(() => Payment),
  MultipleProductsScreen: screen(() => MultipleProductsScreen),
  ReferAndEarn: toBuild(),
  OrderSummary: screen(() => OrderSummary),
  AddAddressScreen: screen(() => AddAddressScreen),
  OrderDetails: screen(() => OrderDetails),
  CongratsScreen: toBuild(noSwipeBack),
  SellingInstructions: toBuild(),
  OrderSummaryDetails: toBuild(noSwipeBack),
  Dispute: toBuild(),
  MyOrdersScreen: toBuild(),
  ViewInvoice: toBuild(),
  MyProductsScreen: toBuild(header),
  MyAllProductsScreen: toBuild(),
  MyActiveBidsScreen: toBuild(header),
  AcceptedBidScreen: toBuild(),
  PoliciesNTerms: toBuild(),
  Logs: toBuild(),
  ProfileScreen: toBuild(),
  PostWalkThrought: toBuild(),
  FollowUs: toBuild(),
  HelpCenter: toBuild(),
  HowVelmoWorks: toBuild(),
  FAQ: toBuild(),
  EmptyState: screen(() => EmptyState),
  Categories: screen(() => Categories),
  Brands: screen(() => Brands),
  Models: screen(() => Models),
  Variants: screen(() => Variants),
  FirstConfirmationPage: screen(() => FirstConfirmationPage),
  Photos: screen(() => Photos),
  Questionnaire: toBuild(),
  SellingDetail: toBuild(),
  Summary: toBuild(),
  SoldOrdersDetailsScreen: toBuild(),
  ListingSuccess: toBuild(noSwipeBack),
  PersonalDetailsScreen: screen(() => PersonalDetailsScreen),
  DebugData: toBuild(),
  MultipleCollectionsScreen: screen(() => MultipleCollectionsScreen),
  PriceConfirmation: screen(() => PriceConfirmation),
  SellerPaymentMessage: screen(() => SellerPaymentMessage),
  PreApprovedListingMessage: screen(() => PreApprovedListingMessage),
  AddBankDetailsScreen: screen(() => AddBankDetailsScreen),
  SearchBarScreen: screen(() => SearchBarScreen),
  DeviceListingStatus: screen(() => DeviceListingStatus),
  ExploreScreen: screen(() => ExploreScreen, header),
  DeviceStatus: screen(() => DeviceStatus),
  NotificationsScreen: toBuild(),
  ListingSecurityMessage: screen(() => ListingSecurityMessage),
  MyPurchases: toBuild(header),
  MySales: toBuild(header),
  TabbyPayment: screen(() => TabbyPayment),
  SellerPaymentStatus: screen(() => SellerPaymentStatus),
  SellerPaymentInvoice: toBuild(),
  MyFavoritesScreen: screen(() => MyFavoritesScreen),
  PostListingWalkthrough: screen(() => PostListingWalkthrough),
  WalletDetail: screen(() => WalletDetail),
  WalletWalkthrough: screen(() => WalletWalkthrough),
  WalletPaymentStatus: screen(() => WalletPaymentStatus),
  WalletFAQ: screen(() => WalletFAQ),
  WalletTransactionHistory: screen(() => WalletTransactionHistory),
  PreListingWalkthrough: screen(() => PreListingWalkthrough),
  StartSellNow: screen(() => StartSellNow),
  RecommendedPriceScreen: screen(() => RecommendedPriceScreen),
  PriceListingEditScreen: screen(() => PriceListingEditScreen),
  CategoryScreen: screen(() => CategoryScreen),
  BrandScreen: screen(() => BrandScreen),
  QuestionsAndAnswers: screen(() => QuestionsAndAnswers),
  TamaraSnippet: screen(() => TamaraSnippet),
  TamaraPayment: screen(() => TamaraPayment),
  UnfulfillmentSecurityFeePage: screen(() => UnfulfillmentSecurityFeePage),
  ForceEnableNotification: screen(() => ForceEnableNotification),
  BidStatusScreen: screen(() => BidStatusScreen),
  MerchantsScreen: screen(() => MerchantsScreen),
  SellerProfileScreen: screen(() => SellerProfile),
  DeviceTradeIns: screen(() => DeviceTradeIns),
  TradeInProductTracker: toBuild(),
  TamamPayment: screen(() => TamamPayment),
  DirectSaleScreen: screen(() => DirectSaleScreen),
  BiddingScreen: screen(() => BiddingScreen),
  PresetConditions: screen(() => PresetConditions),
  ProductDetailsWrapper: screen(productPage),
  ReserveOrderDetails: toBuild(),
  MyReservations: toBuild(),
}
