import { useRef, useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { AppInput } from '#/design/AppInput'
import { AppText } from '#/design/AppText'
import { CardBoundary } from '#/design/CardBoundary'
import { Images } from '#/design/images'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { APP_COLORS, COLORS, horizontalScale, verticalScale } from '#/design/tokens'
import { VelmoLoader } from '#/design/VelmoLoader'
import { translate } from '#/i18n/translate'
import { ScrollView, type ScrollViewRef } from '#/platform/lists'
import { windowSize } from '#/platform/window'

import { type Level, nameOf, optionsFor } from './levels'
import { useVariantPicker } from './useVariantPicker'
import { ListingStep, Step } from '../kit/ListingStep'

/** The fourth step of a listing: storage, colour and whatever else tells the model's variants apart. */
export function Variants() {
  const { levels, choose, confirm, isComplete, isLoading, noAnswer, retry } = useVariantPicker()
  const list = useRef<ScrollViewRef>(null)

  return (
    <>
      <ListingStep
        testID="screenSellNowDeviceType"
        title={translate('deviceType')}
        stage={1}
        isFixed
        next={{ disabled: !isComplete, onNext: confirm }}
      >
        <View style={styles.head}>
          <Step step={4} />
        </View>
        {levels.length === 0 && !isLoading ? (
          <ListEmptyComponent
            noAnswer={noAnswer}
            message={translate('noVariantFound')}
            onPress={() => void retry()}
          />
        ) : (
          <ScrollView
            ref={list}
            onContentSizeChange={() => list.current?.scrollToEnd({ animated: true })}
            contentContainerStyle={styles.levels}
          >
            {levels.map((level, index) => (
              <CardBoundary key={`${index}${level.attribute.id}`} record={level}>
                <LevelChoice level={level} isBase={index === 0} onChoose={(id) => choose(index, id)} />
              </CardBoundary>
            ))}
          </ScrollView>
        )}
      </ListingStep>
      <VelmoLoader isVisible={isLoading} isReading />
    </>
  )
}

type LevelProps = { level: Level; isBase: boolean; onChoose: (id: string) => unknown }

function LevelChoice({ level, isBase, onChoose }: LevelProps) {
  const [search, setSearch] = useState('')
  const name = nameOf(level.attribute)
  const options = optionsFor(level, isBase ? search : '')

  function press(id: string) {
    setSearch('')
    return onChoose(id)
  }

  return (
    <View style={styles.level}>
      <AppText testID="txtSelection" accessibilityRole="header" size={16} weight="semi_bold">
        {isBase ? `${translate('selecta')} ${name}` : name}
      </AppText>
      {isBase && (
        <>
          <AppInput
            testID="SearchForCapacity"
            placeholder={translate('searchForVariant', { attribute: name })}
            accessibilityLabel={translate('searchForVariant', { attribute: name })}
            value={search}
            onChangeText={setSearch}
            editable={!level.chosen}
            returnKeyType="next"
            inputStyle={styles.search}
            renderOnTheLeft={() => <Image source={Images.searchIcons} style={styles.searchIcon} />}
            renderOnTheRight={() =>
              !!search && (
                <PressNativeTouchable
                  accessibilityLabel={translate('clear')}
                  onPress={() => setSearch('')}
                  style={styles.clear}
                >
                  <Image source={Images.deleteCircle} style={styles.clearIcon} />
                </PressNativeTouchable>
              )
            }
          />
          {options.length === 0 && <AppText>{`${translate('noFoundAttribute')} ${name}`}</AppText>}
        </>
      )}
      <View style={styles.options}>
        {options.map((option) => {
          const isChosen = option.id === level.chosen
          return (
            <PressNativeTouchable
              key={option.id}
              testID={`variant${option.nameEn}`}
              accessibilityRole="radio"
              accessibilityState={{ checked: isChosen }}
              onPress={() => press(option.id)}
              style={[styles.option, isChosen && styles.chosen]}
            >
              <AppText numberOfLines={1} color={isChosen ? COLORS.white : COLORS.onyx}>
                {nameOf(option)}
              </AppText>
            </PressNativeTouchable>
          )
        })}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  head: { paddingHorizontal: horizontalScale(16), paddingBottom: verticalScale(8) },
  levels: {
    gap: verticalScale(20),
    paddingHorizontal: horizontalScale(16),
    paddingTop: verticalScale(8),
    paddingBottom: verticalScale(24),
  },
  level: { gap: verticalScale(12) },
  search: { height: 45, paddingStart: horizontalScale(40), paddingEnd: 44, borderRadius: 8 },
  searchIcon: { width: 16, height: 16, marginHorizontal: horizontalScale(12), resizeMode: 'contain' },
  clear: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  clearIcon: { width: 18, height: 18, resizeMode: 'contain' },
  options: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: verticalScale(12),
  },
  option: {
    width: windowSize.width * 0.43,
    minHeight: Math.max(44, windowSize.height * 0.055),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: horizontalScale(10),
    borderWidth: 1,
    borderRadius: 25,
    borderColor: COLORS.border,
    backgroundColor: COLORS.white,
  },
  chosen: { borderColor: APP_COLORS.primaryBlue, backgroundColor: APP_COLORS.primaryBlue },
})
