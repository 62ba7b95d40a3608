import { isRTL } from '#/platform/direction'

type WithAttributes = { attributes?: { value: { enName: string; arName: string } }[] }

/** The product's variants by name, such as its colour and its storage. */
export const getVariants = (product: WithAttributes | null | undefined) =>
  product?.attributes?.map(({ value }) => (isRTL ? value.arName : value.enName)) ?? []
