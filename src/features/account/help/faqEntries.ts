import { COMPANY } from '#/constants/company'
import { Images } from '#/design/images'

type Topic = 'platform' | 'buying' | 'selling'

type FaqEntry = {
  id: number
  type: Topic
  question: string
  questionAr: string
  answer: string
  answerAr: string
}

export type FaqMenuItem = {
  id: number
  type: 'all' | Topic
  title: string
  titleAr: string
  icon: number
  iconAct: number
}

export const menu = (): FaqMenuItem[] => [
  {
    id: 1,
    type: 'all',
    title: 'All',
    titleAr: 'الكل',
    icon: Images.boxGrayIcon,
    iconAct: Images.activeMyOrdersIcon,
  },
  {
    id: 2,
    type: 'selling',
    title: 'Selling',
    titleAr: 'بيع',
    icon: Images.tagGrayIcon,
    iconAct: Images.tagIcon,
  },
  {
    id: 3,
    type: 'buying',
    title: 'Buying',
    titleAr: 'شراء',
    icon: Images.cartGrayIcon,
    iconAct: Images.cartIcon,
  },
  {
    id: 4,
    type: 'platform',
    title: 'Platform',
    titleAr: 'برنامج',
    icon: Images.settingGrayIcon,
    iconAct: Images.settingIcon,
  },
]

export const faqEntries: FaqEntry[] = [
  {
    id: 1,
    type: 'platform',
    question: 'How do I open an account or sign in?',
    questionAr: 'كيف أفتح حسابًا أو أسجل الدخول؟',
    answer: `With your mobile number, in the app or on ${COMPANY.website}.`,
    answerAr: `برقم جوالك، من التطبيق أو من موقع ${COMPANY.website}.`,
  },
  {
    id: 2,
    type: 'platform',
    question: 'Can I trust Velmo?',
    questionAr: 'هل فيلمو موثوق؟',
    answer: `Yes. We are registered with Maroof under number ${COMPANY.registry}, and we hold each payment until the buyer has checked the device.`,
    answerAr: `نعم. نحن مسجلون في معروف برقم ${COMPANY.registry}، ونحتفظ بكل مبلغ حتى يفحص المشتري الجهاز.`,
  },
  {
    id: 3,
    type: 'platform',
    question: 'How do I change my address?',
    questionAr: 'كيف أغيّر عنواني؟',
    answer: 'Open your profile in the More tab and press "Update my address".',
    answerAr: 'افتح ملفك الشخصي من تبويب المزيد واضغط "تحديث العنوان".',
  },
  {
    id: 4,
    type: 'platform',
    question: 'How do I reach customer service?',
    questionAr: 'كيف أتواصل مع خدمة العملاء؟',
    answer: `Call ${COMPANY.phone}, or write to us on WhatsApp from the help center.`,
    answerAr: `اتصل على ${COMPANY.phone}، أو راسلنا على واتساب من مركز المساعدة.`,
  },
  {
    id: 5,
    type: 'platform',
    question: 'Where do I follow what I bought and sold?',
    questionAr: 'أين أتابع مشترياتي ومبيعاتي؟',
    answer: 'Under "My orders" in the More tab.',
    answerAr: 'من "طلباتي" في تبويب المزيد.',
  },
  {
    id: 6,
    type: 'buying',
    question: 'What if the device differs from its description?',
    questionAr: 'ماذا لو كان الجهاز مختلفًا عن وصفه؟',
    answer: `Raise a dispute from the order's page. If it holds, we refund the full amount. You can also call ${COMPANY.phone}.`,
    answerAr: `ارفع اعتراضًا من صفحة الطلب. إذا كان صحيحًا نعيد إليك المبلغ كاملًا. ويمكنك الاتصال على ${COMPANY.phone}.`,
  },
  {
    id: 7,
    type: 'buying',
    question: 'Can I pay on delivery? How can I pay?',
    questionAr: 'هل يمكن الدفع عند الاستلام؟ وما طرق الدفع؟',
    answer:
      'There is no payment on delivery. You can pay by Visa or Mastercard, Apple Pay, STC Pay, or buy now and pay later.',
    answerAr:
      'لا يتوفر الدفع عند الاستلام. يمكنك الدفع ببطاقات فيزا وماستركارد وأبل باي وSTC Pay، أو الشراء الآن والدفع لاحقًا.',
  },
  {
    id: 8,
    type: 'buying',
    question: 'How long does delivery take?',
    questionAr: 'كم يستغرق التوصيل؟',
    answer: "It depends on your city and the seller's, typically 2 to 7 working days.",
    answerAr: 'يعتمد ذلك على مدينتك ومدينة البائع، وعادةً من يومين إلى 7 أيام عمل.',
  },
  {
    id: 9,
    type: 'buying',
    question: 'Which cities do you deliver to?',
    questionAr: 'ما المدن التي توصلون إليها؟',
    answer: 'Every city of the country.',
    answerAr: 'جميع مدن البلاد.',
  },
  {
    id: 10,
    type: 'buying',
    question: 'Where do I find my order after paying?',
    questionAr: 'أين أجد طلبي بعد الدفع؟',
    answer: 'Under "My orders" in the More tab.',
    answerAr: 'من "طلباتي" في تبويب المزيد.',
  },
  {
    id: 11,
    type: 'buying',
    question: 'The amount was taken, but the purchase is not confirmed. What now?',
    questionAr: 'خُصم المبلغ ولم يتأكد الشراء، ماذا أفعل؟',
    answer: `Write to us on WhatsApp at ${COMPANY.phone}. We will look into it at once.`,
    answerAr: `راسلنا على واتساب على الرقم ${COMPANY.phone} وسنتابع الأمر فورًا.`,
  },
  {
    id: 12,
    type: 'buying',
    question: 'Can I cancel an order?',
    questionAr: 'هل يمكنني إلغاء الطلب؟',
    answer: 'Yes, before it is delivered. We refund the amount less a cancellation fee of 29 currency.',
    answerAr: 'نعم، قبل التوصيل. نعيد المبلغ بعد خصم رسوم إلغاء قدرها ٢٩ currency.',
  },
  {
    id: 13,
    type: 'selling',
    question: 'How do I list a product?',
    questionAr: 'كيف أعرض منتجًا؟',
    answer: 'Press "Sell Now" in the app and follow the steps.',
    answerAr: 'اضغط "أعرض منتجك" في التطبيق واتبع الخطوات.',
  },
  {
    id: 14,
    type: 'selling',
    question: 'What happens after a sale?',
    questionAr: 'ماذا يحدث بعد البيع؟',
    answer:
      'You confirm that the device is available, and it ships to the buyer. Without a dispute you are paid within 2 working days.',
    answerAr:
      'تؤكد توفر الجهاز ثم يُشحن إلى المشتري. وإذا لم يوجد اعتراض يصلك المبلغ خلال يومي عمل من استلام المشتري.',
  },
  {
    id: 15,
    type: 'selling',
    question: 'When am I paid?',
    questionAr: 'متى أستلم المبلغ؟',
    answer: 'Within 2 working days after the sale completes.',
    answerAr: 'خلال يومي عمل من اكتمال البيع.',
  },
  {
    id: 16,
    type: 'selling',
    question: 'How do I accept or reject bids?',
    questionAr: 'كيف أقبل المزايدات أو أرفضها؟',
    answer: 'From the list of your products in "My products".',
    answerAr: 'من قائمة منتجاتك في "منتجاتي".',
  },
  {
    id: 17,
    type: 'selling',
    question: 'How do I renew a listing?',
    questionAr: 'كيف أجدد عرض منتجي؟',
    answer: 'From the "My products" page.',
    answerAr: 'من صفحة "منتجاتي".',
  },
]
