import { StyleSheet, View } from 'react-native'

import { Cars } from '#/constants/tables'
import type { Product } from '#/data/records'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { ScrollView } from '#/platform/lists'

import { carTags, generalTags } from './tags'
import type { QuestionsListData } from '../../shared/answersQuery'

type Props = {
  item: Pick<Product, 'tags' | 'isGreatDeal'>
  categoryName: string | undefined
  questionsListData: QuestionsListData | undefined
}

/** The product's tags as a row of chips. Renders nothing without tags. */
export function VelmoTagsList({ item, categoryName, questionsListData }: Props) {
  const tags = categoryName === Cars.CategoryName ? carTags(item, questionsListData) : generalTags(item)
  if (tags.length === 0) return null
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.band}
      contentContainerStyle={styles.row}
    >
      {tags.map(({ icon, title }) => (
        <View key={title} style={styles.chip}>
          {icon && (
            <AppImage
              source={Images[icon]}
              contentFit="contain"
              tintColor={PALETTE.grey_500}
              style={styles.icon}
            />
          )}
          <AppText size={12} weight="medium">
            {title}
          </AppText>
        </View>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  band: {
    flexGrow: 0,
    marginHorizontal: horizontalScale(16),
    borderRadius: 8,
    backgroundColor: PALETTE.GREY_100,
  },
  row: { gap: horizontalScale(8), padding: horizontalScale(8) },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(6),
    paddingVertical: verticalScale(6),
    paddingHorizontal: horizontalScale(10),
    borderRadius: 6,
    backgroundColor: PALETTE.WHITE,
  },
  icon: { width: horizontalScale(13), height: horizontalScale(13) },
})
