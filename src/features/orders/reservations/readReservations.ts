/*
 * Asks for the user's reservations as one page of 100 and passes the list in the answer through
 * completeReservation.
 */
import { list } from '#/data/complete'
import { completeReservation } from '#/data/defaults'
import { type ApiEnvelopeV2, getAPI, resultOf } from '#/data/http'
import type { Reservation } from '#/data/records'
import { V2 } from '#/data/url'

export const readReservations = () =>
  resultOf(
    getAPI<ApiEnvelopeV2<Reservation[]>>(`${V2}user/my-reservations?page=1&size=100`),
    ({ responseData }) => list(completeReservation)(responseData),
  )
