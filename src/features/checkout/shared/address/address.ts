import { useEffect, useEffectEvent } from 'react'

import type { AddressBody } from '#/data/actions'
import type { Address } from '#/data/records'
import { useParam } from '#/data/store'
import type { PlainKey } from '#/i18n/keys'

type AddressErrors = Partial<Record<keyof AddressBody, PlainKey>>

const LONGEST = 100
/** For the street and the postal code. */
const SHORTEST = 5

/** For each field the key of the message for the first rule that it breaks. */
export function addressErrors({ street, district, city, postal_code }: AddressBody): AddressErrors {
  return {
    street: !street
      ? 'required'
      : street.length < SHORTEST
        ? 'addressShouldMoreThan5char'
        : street.length > LONGEST
          ? 'addressShouldBeLessThan100Char'
          : undefined,
    district: !district
      ? 'required'
      : district.length > LONGEST
        ? 'disctrictShouldBeLessThan100Char'
        : undefined,
    city: !city ? 'required' : city.length > LONGEST ? 'cityShouldBeLessThan100Char' : undefined,
    postal_code: !postal_code
      ? 'required'
      : postal_code.length < SHORTEST
        ? 'postalCodeshouldMoreThan5char'
        : undefined,
  }
}

/** Whether there is enough of an address to deliver to. */
export const isAddressComplete = ({ street, district, city, postal_code }: AddressBody) =>
  street.length >= SHORTEST && Boolean(district) && Boolean(city) && postal_code.length >= SHORTEST

export const addressBody = (address?: Partial<Address>): AddressBody => ({
  street: address?.street ?? '',
  district: address?.district ?? '',
  city: address?.city ?? '',
  postal_code: address?.postal_code ?? '',
})

/** The user's saved address: the last of the list. */
export const useCurrentAddress = () => useParam('address')?.responseData.at(-1)

/** Has an address removed that lacks a field: once, so that a refusal isn't asked for again. */
export function useIncompleteAddress(address: Address | undefined, remove: (address: Address) => void) {
  const removeIncomplete = useEffectEvent(() => {
    if (address?._id && Object.values(addressBody(address)).includes('')) remove(address)
  })
  const id = address?._id
  useEffect(() => removeIncomplete(), [id])
}
