export const PAYMENT_TYPE = {
  VISA_MASTER_PAY: 'VISA_MASTER_PAY',
  MADA_PAY: 'MADA',
  STC_PAY: 'STC_PAY',
  APPLE_PAY: 'APPLEPAY',
  TABBY_PAY: 'TABBY',
  VISA_MASTER: 'VISA_MASTER',
  VISA: 'VISA',
  MASTER: 'MASTER',
  TAMARA_PAY: 'TAMARA',
  TAMAM_PAY: 'TAMAM',
} as const

export const PAYMENT_STATUS = {
  SUCCESS: 'Success',
  FAILED: 'Failed',
  PENDING: 'Pending',
  BIDDING: 'BID',
  COMPLETE_BIDDING: 'COMPLETE_BIDDING',
} as const

/** The brands beside the payment row for Visa and Mastercard; `icon_name` is a key of the pictures. */
export const card = [
  { id: 1, name: 'VISA', icon_name: 'visa' },
  { id: 2, name: 'MASTER', icon_name: 'master_card' },
] as const

export const CHECKOUT_PROCESS_STAGES = { SUMMARY: 1, PAYMENT: 2 } as const

export const TYPE_ITEM_HISTORY = { BOUGHT_ITEM: 'bought', SOLD_ITEM: 'sold' } as const

export const SELLING_METHOD = { DIRECT: 'DirectSale', BIDDING: 'ReceiveBids' } as const

export const QUESTION_TYPE = {
  YES_NO_WITHOUT_OPTIONS: 'yes-no-without-options',
  YES_NO_WITH_OPTIONS: 'yes-no-with-options',
  DROPDOWN: 'dropdown',
  TEXTBOX: 'text-box',
} as const

export const SCREEN_STATES = {
  DEFAULT: 'DEFAULT',
  LOADING: 'LOADING',
  SUCCESS: 'SUCCESS',
  ERROR: 'ERROR',
  MORE_LOADING: 'MORE_LOADING',
} as const

export const PROGRESS_POSITION = { DEFAULT: 'DEFAULT', START: 'START', END: 'END' } as const
export type ProgressPosition = keyof typeof PROGRESS_POSITION

export const CATEGORIES_LIST = {
  MOBILES: 'Mobiles',
  MOBILES_AR: 'جوالات',
  SMART_WATCHES: 'Smartwatches',
  SMART_WATCHES_AR: 'ساعات ذكية',
  TABLETS: 'Tablets',
  TABLETS_AR: 'أجهزة لوحية',
  LAPTOPS: 'Laptops',
  LAPTOPS_AR: 'لابتوبات',
  HEAD_PHONES: 'Headphones',
  HEAD_PHONES_AR: 'سماعات',
  GAMING: 'Gaming',
  GAMING_AR: 'ألعاب فيديو',
  ACCESSORIES: 'Accessories',
  ACCESSORIES_AR: 'اكسسوارات',
  DESKTOP: 'Desktops',
  DESKTOP_AR: 'كمبيوترات مكتبية',
} as const

export const RealEstate = { CategoryName: 'Real Estate' } as const
export const Cars = { CategoryName: 'Cars', CategoryNameAr: 'سيارات' } as const
export const CarPlates = { CategoryName: 'Car Plates' } as const

/** The question about a car's mileage has no key of its own, only its text. */
export const MILEAGE_QUESTION: readonly string[] = ['Car milage', 'كم ممشى السيارة']

/** The review state of a seller's listing. */
export const ProductStatus = {
  Approved: 'Approved',
  Pending: 'Pending',
  Idle: 'Idle',
  Reject: 'Rejected',
} as const

export const Tags = { Days30Guarantee: '30DayGuarantee', VelmoChoice: 'velmoChoice' } as const

/** How events name the way a product is sold. */
export const Bidding = { Bid: 'Bid', Direct: 'Direct Sale' } as const

/** The lists of a seller's products. */
export const ScreenType = { Active: 'Active', Expire: 'Expire', Sold: 'Sold' } as const

/** Settings that the price helpers read. */
export const PRODUCT_TOGGLE = {
  SHOW_PRODUCT_LISTING_PRICE: 'show_product_listing_price',
  ROUND_UP_PRICES: 'product_round_up_prices',
} as const

/** The condition key of a grade as the server words it; the same grade has had several wordings. */
export const productGradesMapper: Readonly<Partial<Record<string, string>>> = {
  'Extensive use': 'extensive',
  'Usable condition': 'usable',
  'Good condition': 'lightlyUsed',
  'Great condition': 'great',
  Excellent: 'excellent',
  'Extensive Use': 'extensiveUse',
  Fair: 'fair',
  'Lightly Used': 'lightlyUsed',
  'Lightly used': 'lightlyUsed',
  'Like New': 'likeNew',
  'Excellent condition': 'likeNew',
  'Noticeably used': 'fair',
}

/** Where a picture is shown, and the sizes in which the picture server keeps it. */
export const IMAGE_OPTIMIZATION = {
  CALLER: { SPP: 'spp', MPP: 'mpp', ADMIN: 'admin_resources', EXPLORE: 'mpp_model_explore' },
  PROFILES: {
    SMALL: '_mobile_small',
    MEDIUM: '_mobile_medium',
    LARGE: '_mobile_large',
    SPP_CATEGORY: 'spp_mobile_',
    MPP_CATEGORY: 'mpp_mobile_',
  },
} as const

export const KEY_EXTRACTOR = (_item: unknown, index: number) => `item${index}`
