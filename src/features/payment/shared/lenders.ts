/** The screens that hold a lender's page. */
export const LENDERS = ['TabbyPayment', 'TamaraPayment', 'TamamPayment'] as const
