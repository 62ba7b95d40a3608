/*
 * Draws two cards of the checkout form, one for the buyer's name and one for the delivery address.
 * Neither keeps the values: what is typed goes up through onChange and comes back as props.
 */
import type { AddressBody } from '#/data/actions'
import { AppInput } from '#/design/AppInput'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { RED_INK } from '#/design/inks'
import { SectionCard } from '#/features/product/shared/SectionCard'
import { translate } from '#/i18n/translate'

import { LONGEST_NAME } from './buyerName'
import { AddressFields } from '../shared/address/AddressFields'
import { CardHeading } from '../shared/CardHeading'

type ContactProps = { name: string; onChange: (name: string) => void }

/** For a buyer whose account has no name yet. */
export const ContactSection = ({ name, onChange }: ContactProps) => (
  <SectionCard testID="sectionContact">
    <CardHeading icon={Images.activeProfileIcon} title={`${translate('contactInformation')}:`} />
    <AppInput
      testID="inputName"
      label={translate('name')}
      placeholder={translate('name')}
      value={name}
      onChangeText={onChange}
      maxLength={LONGEST_NAME}
      returnKeyType="done"
    />
  </SectionCard>
)

type AddressProps = {
  address: AddressBody
  /**
   * Receives only the fields that changed; the parent has to merge them into the address.
   */
  onChange: (changes: Partial<AddressBody>) => void
  /**
   * A message that is ready to show, or false for none.
   */
  error: string | false
}

/**
 * This message stands below all the fields. AddressFields shows the errors of single fields
 * itself, once a field has been left.
 */
export const DestinationSection = ({ address, onChange, error }: AddressProps) => (
  <SectionCard testID="sectionAddress">
    <CardHeading icon={Images.MapPin} title={`${translate('deliveringTo')}:`} />
    <AddressFields address={address} onChange={onChange} />
    {error && (
      <AppText testID="txtAddressError" accessibilityRole="alert" size={13} color={RED_INK}>
        {error}
      </AppText>
    )}
  </SectionCard>
)
