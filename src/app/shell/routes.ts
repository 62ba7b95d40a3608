import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import type { ComponentType } from 'react'

import { COLORS, FONTS, normalizeFontSize } from '#/design/tokens'
import type { RootParams } from '#/navigation/params'

type Route = { getComponent: () => ComponentType; options?: NativeStackNavigationOptions }

const screen = (getComponent: Route['getComponent'], options?: Route['options']): Route => ({
  getComponent,
  options,
})

/** The options are those of the screen to come. */
const toBuild = (options?: Route['options']) =>
  screen(() => require('./Placeholder').Placeholder, { ...options, headerShown: false })

const productPage = () => require('#/features/product/page/ProductDetailsScreen').ProductDetailsScreen

const noSwipeBack = { gestureEnabled: false }
const header: Route['options'] = {
  headerShown: true,
  headerShadowVisible: false,
  headerTitleAlign: 'center',
  headerTintColor: COLORS.primaryBlue,
  headerTitleStyle: { ...FONTS.medium, fontSize: normalizeFontSize(16) },
}

/** The stack's screens, each loaded when it is first opened. The first one registered is the first shown. */
export const ROUTES: Record<keyof RootParams, Route> = {
  Welcome: screen(() => require('#/features/signin/welcome/WelcomeStackContainer').WelcomeStackContainer),
  Home: screen(() => require('./Tabs').Tabs, noSwipeBack),
  PhoneNumberScreen: screen(() => require('#/features/signin/number/PhoneNumberScreen').PhoneNumberScreen),
  PhoneVerification: screen(
    () => require('#/features/signin/code/PhoneVerificationScreen').PhoneVerificationScreen,
  ),
  CompleteProfileScreen: screen(
    () => require('#/features/signin/profile/CompleteProfileScreen').CompleteProfileScreen,
    { presentation: 'formSheet' },
  ),
  UserNameScreen: screen(
    () => require('#/features/signin/profile/UserNameScreen').UserNameScreen,
    noSwipeBack,
  ),
  AccountVerified: screen(() => require('#/features/signin/profile/AccountVerified').AccountVerified),
  ProductDetailsScreen: screen(productPage),
  FullInspectionReportScreen: screen(
    () =>
      require('#/features/product/inspection/FullInspectionReportScreen').FullInspectionReportScreenComponent,
    { presentation: 'modal' },
  ),
  OrderStatusScreen: toBuild(noSwipeBack),
  Payment: toBuild(),
  MultipleProductsScreen: screen(
    () => require('#/features/catalogue/model/MultipleProductsScreen').MultipleProductsScreen,
  ),
  ReferAndEarn: toBuild(),
  OrderSummary: toBuild(),
  AddAddressScreen: toBuild(),
  OrderDetails: toBuild(),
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
  EmptyState: toBuild(),
  Categories: toBuild(),
  Brands: toBuild(),
  Models: toBuild(),
  Variants: toBuild(),
  FirstConfirmationPage: toBuild(),
  Photos: toBuild(),
  Questionnaire: toBuild(),
  SellingDetail: toBuild(),
  Summary: toBuild(),
  SoldOrdersDetailsScreen: toBuild(),
  ListingSuccess: toBuild(noSwipeBack),
  PersonalDetailsScreen: toBuild(),
  DebugData: toBuild(),
  MultipleCollectionsScreen: screen(
    () => require('#/features/catalogue/lists/MultipleCollectionsScreen').MultipleCollectionsScreen,
  ),
  PriceConfirmation: toBuild(),
  SellerPaymentMessage: toBuild(),
  PreApprovedListingMessage: toBuild(),
  AddBankDetailsScreen: toBuild(),
  SearchBarScreen: screen(() => require('#/features/catalogue/search/SearchBarScreen').SearchBarScreen),
  DeviceListingStatus: toBuild(),
  ExploreScreen: screen(() => require('#/features/catalogue/explore/ExploreScreen').ExploreScreen, header),
  DeviceStatus: toBuild(),
  NotificationsScreen: toBuild(),
  ListingSecurityMessage: toBuild(),
  MyPurchases: toBuild(header),
  MySales: toBuild(header),
  TabbyPayment: toBuild(),
  SellerPaymentStatus: toBuild(),
  SellerPaymentInvoice: toBuild(),
  MyFavoritesScreen: screen(() => require('#/features/catalogue/lists/MyFavoritesScreen').MyFavoritesScreen),
  PostListingWalkthrough: toBuild(),
  WalletDetail: toBuild(),
  WalletWalkthrough: toBuild(),
  WalletPaymentStatus: toBuild(),
  WalletFAQ: toBuild(),
  WalletTransactionHistory: toBuild(),
  PreListingWalkthrough: toBuild(),
  StartSellNow: toBuild(),
  RecommendedPriceScreen: toBuild(),
  PriceListingEditScreen: toBuild(),
  CategoryScreen: screen(() => require('#/features/catalogue/category/CategoryScreen').CategoryScreen),
  BrandScreen: screen(() => require('#/features/catalogue/brand/BrandScreen').BrandScreen),
  QuestionsAndAnswers: screen(
    () => require('#/features/product/questions/QuestionsAndAnswers').QuestionsAndAnswers,
  ),
  TamaraSnippet: toBuild(),
  TamaraPayment: toBuild(),
  UnfulfillmentSecurityFeePage: toBuild(),
  ForceEnableNotification: toBuild(),
  BidStatusScreen: toBuild(),
  MerchantsScreen: screen(() => require('#/features/catalogue/lists/MerchantsScreen').MerchantsScreen),
  SellerProfileScreen: screen(() => require('#/features/product/seller/profile/SellerProfile').SellerProfile),
  DeviceTradeIns: toBuild(),
  TradeInProductTracker: toBuild(),
  TamamPayment: toBuild(),
  DirectSaleScreen: toBuild(),
  BiddingScreen: toBuild(),
  PresetConditions: toBuild(),
  ProductDetailsWrapper: screen(productPage),
  ReserveOrderDetails: toBuild(),
  MyReservations: toBuild(),
}
