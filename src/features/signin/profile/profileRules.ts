import type { PlainKey } from '#/i18n/keys'

const EMAIL = /^[A-Za-z0-9._%+-]+@[A-Za-z0-9.-]+\.[A-Za-z]{2,4}$/

export type NameAndEmail = { name: string; email: string }
type Errors = Partial<Record<keyof NameAndEmail, PlainKey>>

/** For each field the key of the message for the first rule that it breaks. */
export function profileErrors({ name, email }: NameAndEmail): Errors {
  return {
    name: !name ? 'required' : name.length < 5 ? 'validateMsgSetProfileName' : undefined,
    email: !email ? 'required' : !EMAIL.test(email) ? 'validEmail' : undefined,
  }
}
