import { useFocusEffect } from '@react-navigation/native'
import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { FreshChatButton } from '#/app/components/FreshChatButton'
import { MixpanelParams } from '#/constants/events'
import { requestDeleteAddress, requestDeleteBankDetails, requestUserProfile } from '#/data/actions'
import { readProfile } from '#/data/profile'
import type { Address, Profile } from '#/data/records'
import { useDispatch, useParam } from '#/data/store'
import { AppIcon, ICONS } from '#/design/AppIcon'
import { AppText } from '#/design/AppText'
import { HeaderWithBack } from '#/design/HeaderWithBack'
import { Images } from '#/design/images'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { Screen } from '#/design/Screen'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { VelmoLoader } from '#/design/VelmoLoader'
import { useCurrentAddress, useIncompleteAddress } from '#/features/checkout/shared/address/address'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { backToMenu } from '#/navigation/backToMenu'
import { navigate } from '#/navigation/navigate'
import { mixpanel } from '#/platform/analytics'
import { crash } from '#/platform/crash'
import { windowSize } from '#/platform/window'

import { NameSheet } from './NameSheet'
import { useMoreMenuPopUp } from './popUps'
import { VelmoUserRate } from './VelmoUserRate'

/** The user's own page: name, statistics, address and bank account. */
export function ProfileScreen() {
  const dispatch = useDispatch()
  const user = useParam('user')
  const address = useCurrentAddress()
  const isAddressKnown = useParam('address') !== undefined
  const isChanging = useParam('changeUserDataLoading') ?? false
  const isReading = useParam('userProfileLoading')
  const isDeletingAddress = useParam('deleteAddressLoading') ?? false
  const isDeletingBank = useParam('deleteBankDetailsLoading') ?? false
  const [isNameOpen, setNameOpen] = useState(false)
  const { isPopUpOpen, renderPopUp, onShowPopUp } = useMoreMenuPopUp()
  useMissingEmail(isNameOpen || isPopUpOpen)

  useEffect(() => {
    dispatch(requestUserProfile())
  }, [dispatch])

  function removeAddress({ _id, user_id }: Address) {
    dispatch(requestDeleteAddress(_id, user_id))
    crash.log(MixpanelParams.Remove_Address_Profile)
  }
  useIncompleteAddress(address, removeAddress)

  function removeBank() {
    dispatch(requestDeleteBankDetails())
    mixpanel.track(MixpanelParams.Remove_Bank_Profile)
    crash.log(MixpanelParams.Remove_Bank_Profile)
  }

  if (!user || !isAddressKnown) {
    return <NotRead isReading={isReading !== false} onRetry={() => dispatch(requestUserProfile())} />
  }

  const bank = user.bankDetail
  return (
    <>
      <Screen
        testID="screenMyProfile"
        background={PALETTE.GREY_100}
        header={
          <HeaderWithBack
            title={translate('myProfile')}
            onBackPressHandler={backToMenu}
            CommandButtonComponent={Kebab}
            commandLabel={translate('moreMenu')}
            onCommandPressHandler={onShowPopUp}
          />
        }
        style={styles.content}
      >
        <UserRow user={user} onEdit={() => setNameOpen(true)} />
        <VelmoUserRate user={user} />
        <Card
          testID="containerAddressDetails"
          icon={Images.addressIcon}
          title={translate('addressDetails')}
          deleteID="btnDelete"
          onDelete={address && (() => removeAddress(address))}
          linkID="btnAddUpdateAddress"
          link={translate(address ? 'updateAddress' : 'addAddress')}
          onPressLink={() => {
            crash.log(MixpanelParams.Add_Address_Profile)
            navigate('AddAddressScreen')
          }}
        >
          {address ? (
            <>
              <Line testID="txtStreet" label={translate('street')} value={address.street} />
              <Line testID="txtDistrict" label={translate('district')} value={address.district} />
              <Line testID="txtCity" label={translate('city')} value={address.city} />
              <Line testID="txtPostalCode" label={translate('PostalCode')} value={address.postal_code} />
            </>
          ) : (
            <Nothing testID="txtNoAddressFound" text={translate('noAddressAdded')} />
          )}
        </Card>
        <Card
          testID="containerPaymentDetails"
          icon={Images.paymentIcon}
          title={translate('summaryPaymentDetails')}
          deleteID="btnDeletePaymentDetails"
          onDelete={bank && removeBank}
          linkID="btnAddUpdateBankDetails"
          link={translate(bank ? 'updateMyPayment' : 'addIBAN')}
          onPressLink={() => {
            crash.log(MixpanelParams.Add_Bank_Profile)
            navigate('AddBankDetailsScreen', { status: bank ? 'update' : 'add' })
          }}
        >
          {bank ? (
            <>
              <Line
                testID="txtAccountHolderName"
                label={translate('accountHolderName')}
                value={bank.accountHolderName}
              />
              <Line testID="txtIBAN" label={translate('IBAN')} value={bank.accountId.toUpperCase()} />
              <Line testID="txtBankName" label={translate('bankName')} value={bank.bankName} />
            </>
          ) : (
            <Nothing testID="txtNoPaymentFound" text={translate('noPayment')} />
          )}
        </Card>
      </Screen>
      <FreshChatButton noBottomBar />
      {renderPopUp()}
      <NameSheet isVisible={isNameOpen} name={user.name} onClose={() => setNameOpen(false)} />
      <VelmoLoader isVisible={isChanging || isDeletingAddress || isDeletingBank} />
    </>
  )
}

/** Until both are read, nobody knows whether there is an address or a bank account. */
const NotRead = ({ isReading, onRetry }: { isReading: boolean; onRetry: () => void }) => (
  <>
    <Screen
      testID="screenMyProfile"
      header={<HeaderWithBack title={translate('myProfile')} onBackPressHandler={backToMenu} />}
    >
      {!isReading && <ListEmptyComponent noAnswer onPress={onRetry} />}
    </Screen>
    <VelmoLoader isVisible={isReading} isReading />
  </>
)

const Kebab = () => <AppIcon testID="profileBackIcon" name={ICONS.kebabMenu} size={20} color={COLORS.onyx} />

/** Who has no e-mail address yet is asked for one, once nothing has lain above the page for a while. */
function useMissingEmail(isBusy: boolean) {
  const isAsked = useRef(false)
  useFocusEffect(
    useCallback(() => {
      if (isAsked.current || isBusy) return
      let isHere = true
      const timer = setTimeout(async () => {
        const user = await readProfile().catch(() => undefined)
        if (!isHere || !user || user.email) return
        isAsked.current = true
        navigate('CompleteProfileScreen', { name: user.name, fromOtp: true })
      }, 3000)
      return () => {
        isHere = false
        clearTimeout(timer)
      }
    }, [isBusy]),
  )
}

const UserRow = ({ user, onEdit }: { user: Profile; onEdit: () => void }) => (
  <View style={styles.user}>
    <Image testID="imgUser" source={Images.anonymous} style={styles.avatar} />
    <View style={styles.words}>
      <PressNativeTouchable
        accessibilityLabel={`${translate('editInfo')} ${user.name}`}
        onPress={onEdit}
        style={styles.name}
      >
        <Image testID="iconEditName" source={Images.editIcon} style={styles.pencil} />
        <AppText testID="txtUserName" size={16} weight="semi_bold" numberOfLines={2} style={styles.shrink}>
          {user.name}
        </AppText>
      </PressNativeTouchable>
      <AppText testID="txtUserPhoneNumber" color={PALETTE.grey_600}>
        {user.mobileNumber}
      </AppText>
    </View>
    {user.rates?.reliability_badge && (
      <Image testID="imgReliable" source={byLanguage(Images.badgeEn, Images.badgeAr)} style={styles.badge} />
    )}
  </View>
)

type CardProps = {
  testID: string
  icon: number
  title: string
  deleteID: string
  onDelete?: () => void
  linkID: string
  link: string
  onPressLink: () => void
  children: ReactNode
}

const Card = ({
  testID,
  icon,
  title,
  deleteID,
  onDelete,
  linkID,
  link,
  onPressLink,
  children,
}: CardProps) => (
  <View testID={testID} style={styles.card}>
    <View style={styles.head}>
      <Image source={icon} style={styles.icon} />
      <AppText accessibilityRole="header" weight="semi_bold" style={styles.words}>
        {title}
      </AppText>
      {onDelete && (
        <PressNativeTouchable
          testID={deleteID}
          accessibilityLabel={`${translate('delete')} ${title}`}
          onPress={onDelete}
          style={styles.button}
        >
          <AppText color={COLORS.red}>{translate('delete')}</AppText>
        </PressNativeTouchable>
      )}
    </View>
    <View style={styles.lines}>{children}</View>
    <PressNativeTouchable testID={linkID} onPress={onPressLink} style={styles.link}>
      <AppText weight="medium" color={COLORS.primaryBlue}>
        {link}
      </AppText>
    </PressNativeTouchable>
  </View>
)

const Line = ({ testID, label, value }: { testID: string; label: string; value: string }) => (
  <View style={styles.line}>
    <AppText testID={testID} color={PALETTE.grey_600}>
      {label}
    </AppText>
    <AppText testID={`${testID}Value`} align="end" style={styles.words}>
      {value}
    </AppText>
  </View>
)

const Nothing = ({ testID, text }: { testID: string; text: string }) => (
  <AppText testID={testID} align="center" color={PALETTE.grey_600}>
    {text}
  </AppText>
)

const styles = StyleSheet.create({
  content: { gap: verticalScale(16), padding: horizontalScale(16), paddingBottom: verticalScale(60) },
  user: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(14) },
  avatar: { width: 71, height: 71, borderRadius: 36 },
  words: { flex: 1 },
  shrink: { flexShrink: 1 },
  name: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  pencil: { width: 16, height: 16, resizeMode: 'contain' },
  badge: { width: windowSize.width * 0.2, height: windowSize.height * 0.08, resizeMode: 'contain' },
  card: { borderRadius: 10, backgroundColor: COLORS.white },
  head: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(10),
    paddingHorizontal: horizontalScale(14),
    borderBottomWidth: 1,
    borderColor: COLORS.border,
  },
  icon: { width: 22, height: 22, resizeMode: 'contain' },
  button: { minWidth: 44, minHeight: 44, alignItems: 'flex-end', justifyContent: 'center' },
  lines: { gap: verticalScale(10), padding: horizontalScale(14) },
  line: { flexDirection: 'row', gap: horizontalScale(16) },
  link: {
    minHeight: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 1,
    borderColor: COLORS.border,
  },
})
