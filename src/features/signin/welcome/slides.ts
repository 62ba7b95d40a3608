import { Images } from '#/design/images'
import { isRTL } from '#/platform/direction'

const ARABIC = [
  {
    title: 'شراء وبيع الأجهزة في مكان واحد!',
    description:
      'تصفح واشتر اجهزة مستخدمة، أو قم ببيع أجهزتك القديمة أو الغير مرغوب فيها للمستخدمين الآخرين مع ضمان حقك وحقهم.',
  },
  {
    title: 'بائعين قد الثقة و أسعار مقبولة!',
    description: 'يمكنك دائما سؤال البائعين مباشرة إذا كان لديك أي استفسار',
  },
] as const

const ENGLISH = [
  {
    title: 'Buy and sell your items easily in one place!',
    description:
      'Browse and buy used items or list and sell your  unwanted items to other users easily and securely!',
  },
  {
    title: 'Trusted sellers with reasonable prices!',
    description:
      'You can always contact sellers directly if you have any question about the items your purchasing!',
  },
] as const

const [one, two] = isRTL ? ARABIC : ENGLISH

/** What a first run opens with. */
export const SLIDES = [
  { key: 'one', image: Images.onBoardingOne, ...one },
  { key: 'two', image: Images.onBoardingTow, ...two },
]

export type Slide = (typeof SLIDES)[number]
