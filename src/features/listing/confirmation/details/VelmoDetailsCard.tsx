import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { APP_COLORS, COLORS, commonStyles, horizontalScale, verticalScale } from '#/design/tokens'

type Props = {
  title: string
  iconSource: ImageSourcePropType
  data?: { key: string; value: string }[]
  buttonTitle: string
  onPress: () => void
  /** Stands in place of the rows while there are none. */
  emptyMessage: string
}

/** A card of names and values, with a button that changes them. */
export const VelmoDetailsCard = ({ title, iconSource, data = [], ...props }: Props) => (
  <View style={styles.card}>
    <View style={styles.header}>
      <Image testID="iconVelmoDetailsCard" source={iconSource} style={styles.icon} />
      <AppText testID="txtVelmoDetailsCardTitle" accessibilityRole="header" size={14} weight="semi_bold">
        {title}
      </AppText>
    </View>
    <View style={[styles.body, data.length === 0 && styles.empty]}>
      {data.length === 0 ? (
        <AppText testID="txtEmptyMsg" align="center" color={COLORS.grayText2}>
          {props.emptyMessage}
        </AppText>
      ) : (
        data.map(({ key, value }) => (
          <View key={key} style={styles.row}>
            <AppText testID="txtAttributeLabel" size={14} color={COLORS.grayText2}>
              {`${key} :`}
            </AppText>
            <AppText testID="txtAttributeValue" size={14} weight="medium" style={styles.value}>
              {value}
            </AppText>
          </View>
        ))
      )}
    </View>
    <PressNativeTouchable testID="btnVelmoDetailsCard" onPress={props.onPress} style={styles.button}>
      <AppText testID="txtBtnVelmoDetailsCard" size={16} weight="medium" color={APP_COLORS.primaryBlue}>
        {props.buttonTitle}
      </AppText>
    </PressNativeTouchable>
  </View>
)

const styles = StyleSheet.create({
  card: {
    ...commonStyles.shadow,
    marginBottom: verticalScale(24),
    borderRadius: 8,
    backgroundColor: COLORS.white,
  },
  header: {
    height: verticalScale(48),
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(10),
    paddingHorizontal: horizontalScale(16),
  },
  icon: { width: 24, height: 24, resizeMode: 'contain' },
  body: {
    gap: verticalScale(8),
    padding: horizontalScale(16),
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: COLORS.border,
  },
  empty: { minHeight: verticalScale(100), justifyContent: 'center' },
  row: { flexDirection: 'row', gap: horizontalScale(6) },
  value: { flex: 1 },
  button: { height: verticalScale(56), alignItems: 'center', justifyContent: 'center' },
})
