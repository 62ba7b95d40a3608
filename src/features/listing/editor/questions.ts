type Entry = {
  question_en: string
  question_ar: string
  answer_en: string
  answer_ar: string
  /** What key sellers are told instead. `{{vat}}` is the country's rate. */
  answer_en_kSeller?: string
  answer_ar_kSeller?: string
}

/** What sellers ask about prices, fees and their money. */
export const data: readonly Entry[] = [
  {
    question_en: 'When do I receive my money after the device is sold?',
    question_ar: 'متى أستلم المبلغ بعد بيع الجهاز؟',
    answer_en: 'We transfer the amount to you within 2 to 4 days of the sale.',
    answer_ar: 'نحوّل لك المبلغ خلال يومين إلى 4 أيام من تاريخ البيع.',
  },
  {
    question_en: 'How do I set a price that suits the market?',
    question_ar: 'كيف أحدد سعراً مناسباً للسوق؟',
    answer_en:
      'While you set the price we show you a recommended one. It comes from an analysis of the market prices for your model in the same condition.',
    answer_ar: 'نعرض لك عند تحديد السعر سعراً مقترحاً مبنياً على تحليل أسعار السوق لنفس الموديل وبنفس الحالة.',
  },
  {
    question_en: 'What are the Velmo commission and the VAT?',
    question_ar: 'ما هي عمولة فيلمو وضريبة القيمة المضافة؟',
    answer_en:
      'The processing fees depend mainly on the price and condition of the device, and on other factors such as the cost of marketing it. This keeps the fees fair and balanced for all sellers. Our support team is happy to help with any question.',
    answer_ar:
      'تعتمد رسوم المعالجة بشكل أساسي على سعر الجهاز وحالته، وعلى عوامل أخرى مثل تكلفة تسويقه، لتكون الرسوم عادلة ومتوازنة لجميع البائعين. وفريق الدعم جاهز للإجابة عن أي سؤال.',
    answer_en_kSeller: 'A handling service fee of 5%, plus {{vat}}% VAT on that fee.',
    answer_ar_kSeller: 'رسوم خدمة المعالجة 5%، تضاف إليها ضريبة القيمة المضافة {{vat}}% من قيمة هذه الرسوم.',
  },
  {
    question_en: 'Why is the commission deducted?',
    question_ar: 'لماذا تُخصم العمولة؟',
    answer_en:
      'It pays for the quality of the service: a safe sale that protects the rights of both the seller and the buyer.',
    answer_ar: 'مقابل جودة الخدمة: عملية بيع آمنة تحفظ حقوق البائع والمشتري.',
  },
  {
    question_en: 'What do expensive, fair and excellent prices mean?',
    question_ar: 'ما معنى السعر الغالي والعادل والممتاز؟',
    answer_en:
      'An expensive price lowers your chance of selling, a fair price improves it, and an excellent price gives you the highest chance. We derive market prices from local market prices, trade-in values, and the prices of products sold on Velmo in the same condition and specification.',
    answer_ar:
      'السعر الغالي يقلل فرصة البيع، والسعر العادل يزيدها، والسعر الممتاز يمنحك أعلى فرصة. ونحدد أسعار السوق من أسعار السوق المحلي، وقيم الاستبدال، وأسعار المنتجات المباعة على فيلمو بنفس الحالة والمواصفات.',
  },
  {
    question_en: 'Why does the number of days change with the price?',
    question_ar: 'لماذا يتغير عدد الأيام مع تغيّر السعر؟',
    answer_en:
      'The days follow the price range that you choose. We estimate them from how fast other sellers sold the same model in the same condition at their prices.',
    answer_ar:
      'يتبع عدد الأيام فئة السعر التي تختارها، ونقدّره من سرعة بيع البائعين الآخرين لنفس الموديل وبنفس الحالة بأسعارهم.',
  },
]
