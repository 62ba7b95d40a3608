/*
 * Shows suggestions while the user types and opens the product list for a chosen or submitted
 * text. The typed text is the one source: it feeds the query, the field, the alignment and the
 * empty state. The query hook keeps the last suggestions while the text is too short or a search
 * fails, so the list does not flicker between letters. What takes the list's place depends on the
 * answer: no matches lead to the catalogue, a failure with nothing to show offers another try.
 */
import { useEffect, useState } from 'react'
import { Image, Keyboard, StyleSheet } from 'react-native'

import { KEY_EXTRACTOR } from '#/constants/tables'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { CardBoundary } from '#/design/CardBoundary'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { Screen } from '#/design/Screen'
import { horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { UnreadSection } from '#/design/UnreadSection'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { isRTL, textEnd, textStart } from '#/platform/direction'
import { trackEvent } from '#/platform/engagement'
import { FlatList, ScrollView } from '#/platform/lists'

import { useSuggestQuery } from './useSuggestQuery'
import { VelmoSearchBar } from './VelmoSearchBar'

/** From this length on, a text without suggestions shows the empty state. */
const SHORTEST_ANSWERED = 5

/** The search field with suggestions below. */
export function SearchBarScreen() {
  const [valueTerm, setValueTerm] = useState('')
  const { suggestData, isSuggestLoading, hasNoMatches, onTryAgain } = useSuggestQuery({ query: valueTerm })
  const textAlign = useSideOfScript(valueTerm)

  // An empty list is not reported. Suggestions that were kept count as well, so a further letter
  // reports again, with the number now on show.
  useEffect(() => {
    if (suggestData.length) trackEvent('Searched', { Keyword: valueTerm, Count: suggestData.length })
  }, [valueTerm, suggestData])

  // Takes the term as an argument, so a suggestion can be opened without first being typed into
  // the field. A submitted text has no modelID.
  function search(term: string, modelID?: string) {
    Keyboard.dismiss()
    navigate('MultipleProductsScreen', { status: 'fromSearchScreen', valueTerm: term, modelID })
  }

  // Empties the field for the user's return; search has already been given the term.
  function choose(term: string, modelID?: string) {
    search(term, modelID)
    setValueTerm('')
  }

  // A text of four letters without matches shows an empty list, as SHORTEST_ANSWERED is one more
  // than the query needs.
  return (
    <Screen testID="screenSearch" isFixed>
      <VelmoSearchBar
        value={valueTerm}
        onChangeText={setValueTerm}
        onPressClear={() => setValueTerm('')}
        onSubmitEditing={() => search(valueTerm)}
        isLoading={isSuggestLoading}
      />
      {hasNoMatches && valueTerm.length >= SHORTEST_ANSWERED ? (
        <NoResult term={valueTerm} />
      ) : (
        <FlatList
          data={suggestData}
          keyExtractor={KEY_EXTRACTOR}
          ListEmptyComponent={onTryAgain && <UnreadSection onTryAgain={onTryAgain} style={styles.unread} />}
          renderItem={({ item }) => (
            <CardBoundary record={item}>
              <PressNativeTouchable
                testID="headerSearchResults"
                onPress={() => choose(item.q, item.objectID)}
                style={styles.suggestion}
              >
                <AppText
                  testID="txtSuggestedSearch"
                  numberOfLines={1}
                  weight="medium"
                  color={PALETTE.grey_600}
                  style={{ textAlign }}
                >
                  {item.q}
                </AppText>
              </PressNativeTouchable>
            </CardBoundary>
          )}
        />
      )}
    </Screen>
  )
}

/**
 * Repeats the typed text in quotes. The ScrollView keeps the button within reach where the content
 * is taller than the space left.
 */
const NoResult = ({ term }: { term: string }) => (
  <ScrollView testID="conatainerNoResultsFound" contentContainerStyle={styles.noResult}>
    <Image source={Images.emptySearch} style={styles.picture} />
    <AppText accessibilityRole="header" size={18} weight="semi_bold" style={styles.title}>
      {translate('noResultFoundTitle')}
    </AppText>
    <AppText color={PALETTE.grey_500} align="center" style={styles.line}>
      {`${translate('noResultFoundDesc')} "${term}"`}
    </AppText>
    <AppText color={PALETTE.grey_500} align="center" style={styles.line}>
      {translate('tryAnotherWordExploreOurProducts')}
    </AppText>
    <AppButton
      testID="btnExplore"
      title={translate('explore')}
      onPress={() => navigate('ExploreScreen')}
      style={styles.explore}
    />
  </ScrollView>
)

/**
 * In milliseconds.
 */
const PAUSE = 1000
/**
 * A Latin letter first, then letters, digits and spaces: "O9 Pro" matches, while "9 Pro" and "O-9"
 * do not and count as the other script.
 */
const LATIN = /^[a-z][a-z\d ]*$/i

/** Aligns suggestions by the script of the text, after a pause in typing. */
function useSideOfScript(text: string) {
  const [settled, setSettled] = useState(text)
  // Each change cancels the timer before it, so a text settles after a full PAUSE without typing.
  // Without this the suggestions could jump from side to side between letters. The third argument
  // of setTimeout is handed to setSettled.
  useEffect(() => {
    const pause = setTimeout(setSettled, PAUSE, text)
    return () => clearTimeout(pause)
  }, [text])

  // An empty text counts as the script of the app's own direction, which always gives textStart.
  const isLatin = settled ? LATIN.test(settled) : !isRTL
  // Text against the app's direction goes to the end: Latin in a right-to-left app (true ===
  // true), or another script in a left-to-right one (false === false).
  return isLatin === isRTL ? textEnd : textStart
}

/**
 * The pictures and texts of the empty state are centred in the free height by flexGrow, which
 * still lets the content grow and scroll.
 */
const styles = StyleSheet.create({
  suggestion: {
    height: verticalScale(60),
    justifyContent: 'center',
    marginHorizontal: horizontalScale(16),
    borderBottomWidth: 1,
    borderColor: PALETTE.GREY_200,
  },
  unread: { padding: horizontalScale(24) },
  noResult: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: horizontalScale(24) },
  picture: { width: horizontalScale(200), height: horizontalScale(200), resizeMode: 'contain' },
  title: { marginVertical: verticalScale(12) },
  line: { alignSelf: 'stretch', lineHeight: normalizeFontSize(24) },
  explore: { marginTop: verticalScale(24) },
})
