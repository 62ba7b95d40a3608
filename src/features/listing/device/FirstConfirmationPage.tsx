import type { ReactNode } from 'react'
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native'

import { updateSelling } from '#/data/actions'
import { useDispatch, useParam } from '#/data/store'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import type { ScreenProps } from '#/navigation/params'
import { trackEvent } from '#/platform/engagement'

import { nameOf } from './levels'
import { usePresetConditions } from './presets'
import { ProceedBar } from './ProceedBar'
import { ListingStep } from '../kit/ListingStep'

/** Shows the chosen device once more, with the ways back to change it. */
export function FirstConfirmationPage({ navigation }: ScreenProps<'FirstConfirmationPage'>) {
  const dispatch = useDispatch()
  const { category_id = '', category_name, brand_id = '', brand_name, model, capacity } = useParam('selling')
  const { presetConditions = [], fetchingPresetConditions } = usePresetConditions(category_id)

  const modelName = model && byLanguage(model.model_name, model.model_name_ar)
  const attributes = (capacity?.attributes ?? []).map((attribute) => ({
    id: attribute.attributeId,
    testID: attribute.nameEn,
    name: nameOf(attribute),
    value: attribute.options[0] && nameOf(attribute.options[0]),
  }))

  /** A model with a single variant came here without the picker, which would have nothing to offer. */
  function editVariant() {
    const hasPicker = navigation.getState().routes.some(({ name }) => name === 'Variants')
    if (hasPicker) navigate('Variants')
    else navigate('Models', { categoryID: category_id, brandID: brand_id })
  }

  function navigateToNextScreen() {
    dispatch(updateSelling({ condition_id: '' }))
    if (presetConditions.length > 1) navigate('PresetConditions', { presetConditions })
    else navigate('DeviceStatus')
    trackEvent('Confirmed Listing Variant', {
      'Category Name': category_name,
      'Brand Name': brand_name,
      'Model Name': modelName,
      ...Object.fromEntries(attributes.map(({ name, value }) => [name, value])),
    })
  }

  return (
    <ListingStep
      testID="screenSellNowFirstConfirmation"
      title={translate('firstPriceConfirmation.title')}
      stage={1}
      style={styles.content}
      footer={<ProceedBar loading={fetchingPresetConditions} onPress={navigateToNextScreen} />}
    >
      <View style={styles.disclaimer}>
        <Image source={Images.info} style={styles.icon} />
        <AppText testID="txtDisclaimer" size={12} style={styles.text}>
          {translate('avoid_returning')}
        </AppText>
      </View>
      <Section
        testID="DeviceType"
        title={translate('firstPriceConfirmation.deviceStatus')}
        image={Images.deviceType}
        onEdit={() => navigate('Categories')}
      >
        <Row testID="Category" label={translate('firstPriceConfirmation.category')} value={category_name} />
        <Row testID="Brand" label={translate('firstPriceConfirmation.brand')} value={brand_name} />
        <Row testID="Model" label={translate('firstPriceConfirmation.model')} value={modelName} />
      </Section>
      {attributes.length > 0 && (
        <Section
          testID="DeviceSpecs"
          partsID="DeviceSpecification"
          title={translate('firstPriceConfirmation.deviceSpecification')}
          image={Images.deviceStatus}
          onEdit={editVariant}
        >
          {attributes.map(({ id, testID, name, value }) => (
            <Row key={id} testID={testID} label={name} value={value} />
          ))}
        </Section>
      )}
    </ListingStep>
  )
}

type SectionProps = {
  testID: string
  partsID?: string
  title: string
  image: ImageSourcePropType
  onEdit: () => void
  children: ReactNode
}

const Section = ({ testID, partsID = testID, title, image, onEdit, children }: SectionProps) => (
  <View testID={`section${testID}`} style={styles.section}>
    <View style={styles.head}>
      <Image testID={`icon${partsID}`} source={image} style={styles.icon} />
      <AppText testID={`txt${partsID}`} accessibilityRole="header" weight="semi_bold" style={styles.text}>
        {title}
      </AppText>
      <PressNativeTouchable
        testID={`btnEdit${partsID}`}
        accessibilityLabel={`${translate('firstPriceConfirmation.edit')} ${title}`}
        onPress={onEdit}
        style={styles.edit}
      >
        <AppText weight="medium" color={COLORS.primaryBlue}>
          {translate('firstPriceConfirmation.edit')}
        </AppText>
      </PressNativeTouchable>
    </View>
    {children}
  </View>
)

const Row = ({ testID, label, value }: { testID: string; label: string; value: string | undefined }) => (
  <View style={styles.row}>
    <AppText testID={`label${testID}`} color={PALETTE.grey_500}>
      {label}
    </AppText>
    <AppText testID={`value${testID}`} weight="medium" align="end" style={styles.text}>
      {value}
    </AppText>
  </View>
)

const styles = StyleSheet.create({
  content: { gap: verticalScale(16), paddingHorizontal: '3%', paddingBottom: verticalScale(24) },
  disclaimer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(10),
    padding: horizontalScale(14),
    borderRadius: 8,
    backgroundColor: COLORS.aliceBlue,
  },
  text: { flex: 1 },
  icon: { width: 20, height: 20, resizeMode: 'contain' },
  section: { padding: horizontalScale(14), borderWidth: 1, borderRadius: 8, borderColor: COLORS.border },
  head: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: horizontalScale(10) },
  edit: { minWidth: 44, minHeight: 44, alignItems: 'flex-end', justifyContent: 'center' },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: horizontalScale(16),
    paddingVertical: verticalScale(8),
  },
})
