import { Image, StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, PALETTE } from '#/design/tokens'
import { translate } from '#/i18n/translate'

type Props = { title: string; onEdit: () => void }

export const EditableHeader = ({ title, onEdit }: Props) => (
  <View style={styles.header}>
    <Image testID="iconHeaderSection" source={Images.deviceStatus} style={styles.icon} />
    <AppText
      testID="txtHeaderSection"
      accessibilityRole="header"
      size={16}
      weight="semi_bold"
      style={styles.title}
    >
      {title}
    </AppText>
    <PressNativeTouchable
      testID="btnEdit"
      accessibilityLabel={`${translate('priceConfirmation.edit')}, ${title}`}
      onPress={onEdit}
      style={styles.edit}
    >
      <AppText testID="txtBtnEdit" weight="medium" color={PALETTE.BRAND_COLOR}>
        {translate('priceConfirmation.edit')}
      </AppText>
    </PressNativeTouchable>
  </View>
)

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(10),
    paddingStart: horizontalScale(14),
    borderBottomWidth: 1,
    borderColor: COLORS.border,
  },
  icon: { width: 24, height: 24, resizeMode: 'contain' },
  title: { flex: 1 },
  edit: { minHeight: 48, justifyContent: 'center', paddingHorizontal: horizontalScale(14) },
})
