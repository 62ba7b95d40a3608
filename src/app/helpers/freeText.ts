/** Signs that people put between digits, or words, to hide a number from the checks below. */
const IN_NUMBER = `[-*+/?.>"':;^%$# @!~\`]*`
const IN_WORDS = '[-+ &*$#@!<,>.;?_/]+'

const NUMBER_OR_ADDRESS = [`([0-9]${IN_NUMBER}){6}`, `([٠-٩۰-۹]${IN_NUMBER}){4}`, '@']

const CONTACT = [
  ...NUMBER_OR_ADDRESS,
  `zero${IN_WORDS}five`,
  `صفر${IN_WORDS}خمس[هة]`,
  'insta',
  'snap',
  'snaap ',
  ' sna p',
  'telegram',
  'tele-gram',
  'add me on',
  'contact me',
  'انستا',
  'انستجرام',
  'أنستجرام',
  'إنستجرم',
  'انستغرم',
  'إنستغرم',
  'انستغرام',
  'إنستغرام',
  'سناب',
  'سنا ب',
  'بشات',
  'تليجرام',
  'تلغرام',
  'تليغرام',
  'تيليغرام',
  'تلقرام',
  'ضيفوني',
  'ضيفونى',
  'اتواصل',
  'للتواصل',
  'رقم التواصل',
]

const PROMOTION = [
  'promo',
  'code',
  'discount',
  'referral',
  '75 riyal',
  'خصم',
  'كود',
  'برومو',
  '75 ريال',
  '٧٥ ريال',
]

function anyOf(patterns: string[]) {
  const pattern = new RegExp(patterns.join('|'), 'i')
  return (text: string) => pattern.test(text)
}

const holdsContact = anyOf(CONTACT)
const holdsPromotion = anyOf(PROMOTION)

/** Whether a text for other users leads them away from the marketplace, or hands out codes. */
export const validateDescriptionAndComment = (text: string) => ({
  haveContactInfo: holdsContact(text),
  havePromoInfo: holdsPromotion(text),
})

/** True for a name that can't be taken, as it holds a number or an address. */
export const validateUsername = anyOf(NUMBER_OR_ADDRESS)
