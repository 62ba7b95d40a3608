/** The screens that hold a lender's page. */
export const LENDERS = ['TabbyPayment', 'TamaraPayment', 'TamamPayment'] as const

export const isLender = (name: string) => LENDERS.some((lender) => lender === name)
