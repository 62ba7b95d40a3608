/**
 * Holds the questions and answers about the wallet as fixed data, with English and Arabic side by
 * side in one shape. The three lists split the subject into the wallet as a whole, the security
 * fee, and the kinds of balance. The ids run on from list to list, 1 to 8, 9 to 11 and 12 to 14,
 * so an id stays unique even when the lists are joined. The texts state rules such as deadlines as
 * plain words, and nothing here ties them to the code that applies those rules.
 */
export type FaqEntry = { id: number; question: string; questionAr: string; answer: string; answerAr: string }

/**
 * Some facts are told more than once and have to be changed together. The reasons for a cancelled
 * sale in 4 come back as the reasons for a penalty in 11, and the move from on hold to available
 * in 5 rests on the balances explained in 12 and 13. Answer 3 quotes the label of a button as
 * plain text, so a new wording of that button does not reach it.
 */
export const wallet: FaqEntry[] = [
  {
    id: 1,
    question: 'What is the Velmo wallet for?',
    questionAr: 'ما فائدة محفظة فيلمو؟',
    answer:
      'It collects what you earn from your sales. You see every amount, and transfer it to your bank account whenever you like.',
    answerAr: 'تجمع المحفظة أرباح مبيعاتك. تشاهد فيها كل مبلغ، وتحوله إلى حسابك البنكي متى شئت.',
  },
  {
    id: 2,
    question: 'Is the wallet safe?',
    questionAr: 'هل المحفظة آمنة؟',
    answer: 'Yes. Only you can transfer the balance, and only to the bank account that you have saved.',
    answerAr: 'نعم. أنت وحدك من يستطيع تحويل الرصيد، وإلى الحساب البنكي الذي حفظته فقط.',
  },
  {
    id: 3,
    question: 'How do I enter my bank details?',
    questionAr: 'كيف أضيف بياناتي البنكية؟',
    answer:
      'Press the transfer button of the wallet and then "Update my bank details", or open your profile from the More tab.',
    answerAr: 'اضغط زر التحويل في المحفظة ثم "تحديث بياناتي البنكية"، أو افتح ملفك الشخصي من تبويب المزيد.',
  },
  {
    id: 4,
    question: 'What causes a sale to be cancelled?',
    questionAr: 'ما أسباب إلغاء البيع؟',
    answer:
      'A sale is cancelled when you say that the device is not available, when you do not ship it in time, or when it differs from its description. In these cases a penalty may be taken from your security fee.',
    answerAr:
      'يُلغى البيع إذا أفدت بأن الجهاز غير متوفر، أو لم تشحنه في الوقت المحدد، أو كان مختلفًا عن وصفه. وقد تُخصم في هذه الحالات غرامة من رسوم الضمان.',
  },
  {
    id: 5,
    question: 'When do I receive the payout for my device?',
    questionAr: 'متى أستلم مبلغ جهازي؟',
    answer:
      'The amount appears in your on hold balance as soon as the device is sold. It moves to your available balance once the buyer has received and accepted the device.',
    answerAr:
      'يظهر المبلغ في الرصيد المعلق فور بيع الجهاز، وينتقل إلى الرصيد المتاح بعد أن يستلم المشتري الجهاز ويقبله.',
  },
  {
    id: 6,
    question: 'When can I receive a refund?',
    questionAr: 'متى أحصل على استرداد؟',
    answer:
      'When a purchase of yours is cancelled or returned, the amount is refunded once the device is back with the seller or was never shipped.',
    answerAr: 'عند إلغاء شرائك أو إرجاعه، يُعاد المبلغ بعد وصول الجهاز إلى البائع، أو إذا لم يُشحن أصلًا.',
  },
  {
    id: 7,
    question: 'What happens after somebody buys my device?',
    questionAr: 'ماذا يحدث بعد أن يشتري أحد جهازي؟',
    answer:
      'We ask you to confirm that the device is available. Then you choose how to hand it over to the courier, and follow the order in My products.',
    answerAr: 'نطلب منك تأكيد توفر الجهاز، ثم تختار طريقة تسليمه لشركة الشحن، وتتابع الطلب في منتجاتي.',
  },
  {
    id: 8,
    question: 'How soon do I have to ship a sold device?',
    questionAr: 'متى يجب أن أشحن الجهاز المباع؟',
    answer: 'Within 24 hours after the sale.',
    answerAr: 'خلال 24 ساعة من البيع.',
  },
]

/**
 * The ids go on from the 8 that ends the list above. A question added to that list therefore needs
 * a free id such as 15, not 9. Answer 11 is a single string with \n between its three numbered
 * reasons, in both languages, so it reads as a list only where line breaks are kept.
 */
export const securityFees: FaqEntry[] = [
  {
    id: 9,
    question: 'What is the refundable security fee?',
    questionAr: 'ما هي رسوم الضمان المستردة؟',
    answer:
      'An amount that you leave with us while you sell. It shows buyers that the offer is serious, and it stays yours.',
    answerAr: 'مبلغ تتركه لدينا أثناء البيع. يؤكد للمشترين جدية العرض، ويبقى ملكًا لك.',
  },
  {
    id: 10,
    question: 'When can I reimburse my security fee?',
    questionAr: 'متى أسترد رسوم الضمان؟',
    answer: 'When you have no active listings and no pending transactions.',
    answerAr: 'عندما لا تكون لديك منتجات معروضة ولا عمليات معلقة.',
  },
  {
    id: 11,
    question: 'What causes a penalty fee?',
    questionAr: 'ما أسباب رسوم الغرامة؟',
    answer:
      '1. You did not confirm that the sold device is available.\n2. You did not ship it in time.\n3. The device differs from its description.',
    answerAr: '1. عدم تأكيد توفر الجهاز المباع.\n2. عدم شحنه في الوقت المحدد.\n3. اختلاف الجهاز عن وصفه.',
  },
]

/**
 * The order is that of the tiles in BalanceTiles: on hold, available, pending transfer. The third
 * tile is hidden while its amount is zero, but its question stays in this list regardless.
 */
export const creditBalanceStatus: FaqEntry[] = [
  {
    id: 12,
    question: 'What is the on hold balance?',
    questionAr: 'ما هو الرصيد المعلق؟',
    answer: 'What you will receive for sales that are still in progress.',
    answerAr: 'ما ستحصل عليه من عمليات بيع لم تكتمل بعد.',
  },
  {
    id: 13,
    question: 'What is the available balance?',
    questionAr: 'ما هو الرصيد المتاح؟',
    answer: 'What you can transfer to your bank account right now.',
    answerAr: 'ما يمكنك تحويله إلى حسابك البنكي الآن.',
  },
  {
    id: 14,
    question: 'What is the pending transfer balance?',
    questionAr: 'ما هو رصيد التحويل المعلق؟',
    answer: 'What is on its way to your bank account. It takes up to 3 business days.',
    answerAr: 'ما هو في طريقه إلى حسابك البنكي، ويستغرق حتى 3 أيام عمل.',
  },
]
