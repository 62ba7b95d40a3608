import { Image, StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import { GuranteeSection } from './GuranteeSection'
import { realEstatePromises } from './terms'
import { GuaranteeCard } from '../shared/guarantee/GuaranteeCard'

type Props = {
  guranteeText: string
  title?: string
  modalTitle?: string
  isRealState?: boolean
  showMore?: boolean
}

/** A guarantee with a title of its own; that of real estate makes promises of its own as well. */
export const VelmoGuranteeBanner = ({ guranteeText, title, modalTitle, isRealState, showMore }: Props) => (
  <GuaranteeCard
    title={title ?? translate('guranteeTitle')}
    text={guranteeText}
    showMore={showMore}
    dialogTitle={modalTitle ?? translate('guranteeTitle')}
  >
    {isRealState ? <RealEstateGuarantee /> : <GuranteeSection />}
  </GuaranteeCard>
)

const RealEstateGuarantee = () => (
  <>
    <View style={styles.opening}>
      <AppText testID="txtVelmoGuaranteeText" size={13} color={PALETTE.grey_500} style={styles.text}>
        {translate('dorvaneLicensedHeader')}
      </AppText>
      <Image testID="iconCheckmark" source={Images.guarantee} style={styles.emblem} />
    </View>
    <View style={styles.notes}>
      {realEstatePromises.map((note) => (
        <View key={note} style={styles.note}>
          <Image source={Images.checkCircleGreen} style={styles.mark} />
          <AppText size={13} weight="medium" style={styles.text}>
            {translate(note)}
          </AppText>
        </View>
      ))}
    </View>
    <AppText weight="semi_bold">{translate('dreamHomeRealityWithVelmo')}</AppText>
  </>
)

const styles = StyleSheet.create({
  opening: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(16) },
  text: { flex: 1, lineHeight: normalizeFontSize(20) },
  emblem: { width: 47, height: 59 },
  notes: { gap: verticalScale(10) },
  note: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8) },
  mark: { width: 18, height: 18 },
})
