import { areComplete } from '../helpers/validation'

export const validateSTCPAY = (phone: string) => areComplete([['phoneNumber', phone, 10]])
