import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import type { ReactNode } from 'react'

import { COLORS, FONTS, normalizeFontSize } from '#/design/tokens'
import { AddAddressScreen } from '#/features/account/address/AddAddressScreen'
import { AddBankDetailsScreen } from '#/features/account/bank/AddBankDetailsScreen'
import { FAQ } from '#/features/account/help/FAQ'
import { HelpCenter } from '#/features/account/help/HelpCenter'
import { FollowUs } from '#/features/account/info/FollowUs'
import { HowVelmoWorks } from '#/features/account/info/HowVelmoWorks'
import { NotificationsScreen } from '#/features/account/notifications/NotificationsScreen'
import { DebugData } from '#/features/account/older/DebugData'
import { Logs } from '#/features/account/older/Logs'
import { PoliciesNTerms } from '#/features/account/older/PoliciesNTerms'
import { ReferAndEarn } from '#/features/account/older/ReferAndEarn'
import { ProfileScreen } from '#/features/account/profile/ProfileScreen'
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
import { StartSellNow } from '#/features/listing/entry/StartSellNow'
import { CongratsScreen } from '#/features/listing/older/CongratsScreen'
import { EmptyState } from '#/features/listing/older/EmptyState'
import { ListingSuccess } from '#/features/listing/older/ListingSuccess'
import { PostWalkThrought } from '#/features/listing/older/PostWalkThrought'
import { Questionnaire } from '#/features/listing/older/Questionnaire'
import { SellingDetail } from '#/features/listing/older/SellingDetail'
import { SellingInstructions } from '#/features/listing/older/SellingInstructions'
import { Summary } from '#/features/listing/older/Summary'
import { Photos } from '#/features/listing/photos/PhotosScreen'
import { BiddingScreen } from '#/features/listing/pricing/BiddingScreen'
import { DirectSaleScreen } from '#/features/listing/pricing/DirectSaleScreen'
import { RecommendedPriceScreen } from '#/features/listing/pricing/RecommendedPriceScreen'
import { DeviceTradeIns } from '#/features/listing/tradein/DeviceTradeIns'
import { PostListingWalkthrough } from '#/features/listing/walkthrough/PostListingWalkthrough'
import { PreListingWalkthrough } from '#/features/listing/walkthrough/PreListingWalkthrough'
import { OrderSummaryDetails } from '#/features/orders/details/OrderSummaryDetails'
import { MyOrdersScreen } from '#/features/orders/history/MyOrdersScreen'
import { SellerPaymentInvoice } from '#/features/orders/invoices/SellerPaymentInvoice'
import { ViewInvoice } from '#/features/orders/invoices/ViewInvoice'
import { Dispute } from '#/features/orders/older/Dispute'
import { MyReservations } from '#/features/orders/reservations/MyReservations'
import { ReserveOrderDetails } from '#/features/orders/reservations/ReserveOrderDetails'
import { MyPurchases } from '#/features/orders/shared/MyPurchases'
import { TabbyPayment } from '#/features/payment/instalments/TabbyPayment'
import { TamamPayment } from '#/features/payment/instalments/TamamPayment'
import { TamaraPayment } from '#/features/payment/instalments/TamaraPayment'
import { OrderDetails } from '#/features/payment/older/OrderDetails'
import { TamaraSnippet } from '#/features/payment/older/TamaraSnippet'
import { BidStatusScreen } from '#/features/payment/result/BidStatusScreen'
import { OrderStatusScreen } from '#/features/payment/result/OrderStatusScreen'
import { Payment } from '#/features/payment/screen/Payment'
import { FullInspectionReportScreenComponent } from '#/features/product/inspection/FullInspectionReportScreen'
import { ProductDetailsScreen } from '#/features/product/page/ProductDetailsScreen'
import { QuestionsAndAnswers } from '#/features/product/questions/QuestionsAndAnswers'
import { SellerProfile } from '#/features/product/seller/profile/SellerProfile'
import { AcceptedBidScreen } from '#/features/sales/listings/AcceptedBidScreen'
import { MyAllProductsScreen } from '#/features/sales/listings/MyAllProductsScreen'
import { MySales } from '#/features/sales/MySales'
import { MyActiveBidsScreen } from '#/features/sales/older/MyActiveBidsScreen'
import { SoldOrdersDetailsScreen } from '#/features/sales/order/SoldOrdersDetailsScreen'
import { TradeInProductTracker } from '#/features/sales/order/TradeInProductTracker'
import { MyProductsScreen } from '#/features/sales/tabs/MyProductsScreen'
import { PhoneVerificationScreen } from '#/features/signin/code/PhoneVerificationScreen'
import { PhoneNumberScreen } from '#/features/signin/number/PhoneNumberScreen'
import { AccountVerified } from '#/features/signin/profile/AccountVerified'
import { CompleteProfileScreen } from '#/features/signin/profile/CompleteProfileScreen'
import { UserNameScreen } from '#/features/signin/profile/UserNameScreen'
import { WelcomeStackContainer } from '#/features/signin/welcome/WelcomeStackContainer'
import { WalletFAQ } from '#/features/wallet/faq/WalletFAQ'
import { WalletDetail } from '#/features/wallet/page/WalletDetail'
import { WalletPaymentStatus } from '#/features/wallet/page/WalletPaymentStatus'
import { WalletWalkthrough } from '#/features/wallet/page/WalletWalkthrough'
import { WalletTransactionHistory } from '#/features/wallet/transactions/WalletTransactionHistory'
import type { RootParams, ScreenProps } from '#/navigation/params'
import { isUnderWay } from '#/navigation/underWay'

import { Tabs } from './Tabs'

type Options = NativeStackNavigationOptions
export type Route<Name extends keyof RootParams> = {
  getComponent: () => (props: ScreenProps<Name>) => ReactNode
  options?: Options | ((props: ScreenProps<Name>) => Options)
}

const screen = <Name extends keyof RootParams>(
  getComponent: Route<Name>['getComponent'],
  options?: Route<Name>['options'],
): Route<Name> => ({ getComponent, options })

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
  // The welcome screens may lie below, or something under way, to which one can go back.
  Home: screen(
    () => Tabs,
    ({ navigation }) => ({ gestureEnabled: navigation.getState().routes.some(isUnderWay) }),
  ),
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
  ReferAndEarn: screen(() => ReferAndEarn),
  OrderSummary: screen(() => OrderSummary),
  AddAddressScreen: screen(() => AddAddressScreen),
  OrderDetails: screen(() => OrderDetails),
  CongratsScreen: screen(() => CongratsScreen, noSwipeBack),
  SellingInstructions: screen(() => SellingInstructions),
  OrderSummaryDetails: screen(() => OrderSummaryDetails, noSwipeBack),
  Dispute: screen(() => Dispute),
  MyOrdersScreen: screen(() => MyOrdersScreen),
  ViewInvoice: screen(() => ViewInvoice),
  MyProductsScreen: screen(() => MyProductsScreen, header),
  MyAllProductsScreen: screen(() => MyAllProductsScreen),
  MyActiveBidsScreen: screen(() => MyActiveBidsScreen, header),
  AcceptedBidScreen: screen(() => AcceptedBidScreen),
  PoliciesNTerms: screen(() => PoliciesNTerms),
  Logs: screen(() => Logs),
  ProfileScreen: screen(() => ProfileScreen),
  PostWalkThrought: screen(() => PostWalkThrought),
  FollowUs: screen(() => FollowUs),
  HelpCenter: screen(() => HelpCenter),
  HowVelmoWorks: screen(() => HowVelmoWorks),
  FAQ: screen(() => FAQ),
  EmptyState: screen(() => EmptyState),
  Categories: screen(() => Categories),
  Brands: screen(() => Brands),
  Models: screen(() => Models),
  Variants: screen(() => Variants),
  FirstConfirmationPage: screen(() => FirstConfirmationPage),
  Photos: screen(() => Photos),
  Questionnaire: screen(() => Questionnaire),
  SellingDetail: screen(() => SellingDetail),
  Summary: screen(() => Summary),
  SoldOrdersDetailsScreen: screen(() => SoldOrdersDetailsScreen),
  ListingSuccess: screen(() => ListingSuccess, noSwipeBack),
  PersonalDetailsScreen: screen(() => PersonalDetailsScreen),
  DebugData: screen(() => DebugData),
  MultipleCollectionsScreen: screen(() => MultipleCollectionsScreen),
  PriceConfirmation: screen(() => PriceConfirmation),
  SellerPaymentMessage: screen(() => SellerPaymentMessage),
  PreApprovedListingMessage: screen(() => PreApprovedListingMessage),
  AddBankDetailsScreen: screen(() => AddBankDetailsScreen),
  SearchBarScreen: screen(() => SearchBarScreen),
  DeviceListingStatus: screen(() => DeviceListingStatus),
  ExploreScreen: screen(() => ExploreScreen, header),
  DeviceStatus: screen(() => DeviceStatus),
  NotificationsScreen: screen(() => NotificationsScreen),
  ListingSecurityMessage: screen(() => ListingSecurityMessage),
  MyPurchases: screen(() => MyPurchases, header),
  MySales: screen(() => MySales, header),
  TabbyPayment: screen(() => TabbyPayment),
  SellerPaymentStatus: screen(() => SellerPaymentStatus),
  SellerPaymentInvoice: screen(() => SellerPaymentInvoice),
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
  BidStatusScreen: screen(() => BidStatusScreen, noSwipeBack),
  MerchantsScreen: screen(() => MerchantsScreen),
  SellerProfileScreen: screen(() => SellerProfile),
  DeviceTradeIns: screen(() => DeviceTradeIns),
  TradeInProductTracker: screen(() => TradeInProductTracker),
  TamamPayment: screen(() => TamamPayment),
  DirectSaleScreen: screen(() => DirectSaleScreen),
  BiddingScreen: screen(() => BiddingScreen),
  PresetConditions: screen(() => PresetConditions),
  ProductDetailsWrapper: screen(productPage),
  ReserveOrderDetails: screen(() => ReserveOrderDetails),
  MyReservations: screen(() => MyReservations),
}
