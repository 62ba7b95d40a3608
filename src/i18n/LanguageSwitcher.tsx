import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'

import { AppIcon, ICONS } from '#/design/AppIcon'
import { AppText } from '#/design/AppText'
import { Modalize, type ModalizeRef } from '#/design/Modalize'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { RadioButton } from '#/design/RadioButton'
import { COLORS, horizontalScale, normalizeFontSize, verticalScale } from '#/design/tokens'
import { forceDirection } from '#/platform/direction'
import { FlatList } from '#/platform/lists'
import { restartApp } from '#/platform/restart'

import { writeSelectedLocale } from './locale'
import { type Language, language, translate } from './translate'

/** Each language by its own name, whatever the active language. */
const LANGUAGES: { code: Language; name: string }[] = [
  { code: 'en', name: 'English' },
  { code: 'ar', name: 'العربية' },
]

type Props = {
  /** Calls `restart`, unless its user would lose something and wants to stay. */
  askToRestart: (restart: () => unknown) => void
}

/** Shows the active language and opens the list to change it. */
export function LanguageSwitcher({ askToRestart }: Props) {
  const sheet = useRef<ModalizeRef>(null)
  const current = LANGUAGES.find(({ code }) => code === language())

  return (
    <View style={styles.strip}>
      <PressNativeTouchable
        testID="containerLanguageSwitcher"
        accessibilityLabel={translate('selectLanguage')}
        onPress={() => sheet.current?.open()}
        style={styles.row}
      >
        <AppIcon name={ICONS.language} size={normalizeFontSize(15)} />
        <AppText testID="txtSelectedLanguage" size={16} weight="bold" color={COLORS.icon}>
          {current?.name}
        </AppText>
      </PressNativeTouchable>
      <Modalize ref={sheet} modalHeight="50%">
        <AppText
          testID="headerLanguageSwitch"
          size={16}
          weight="medium"
          align="center"
          style={styles.heading}
        >
          {translate('selectLanguage')}
        </AppText>
        <FlatList
          data={LANGUAGES}
          keyExtractor={({ code }) => code}
          ItemSeparatorComponent={Line}
          renderItem={({ item: { code, name } }) => (
            <RadioButton
              type={code}
              value={name}
              selected={code === language()}
              onSelected={() => code !== language() && askToRestart(() => pickLanguage(code))}
            />
          )}
        />
      </Modalize>
    </View>
  )
}

const Line = () => <View style={styles.line} />

/** Texts and direction change with the restart. If the choice can't be stored, nothing changes. */
async function pickLanguage(code: Language) {
  if (!(await writeSelectedLocale(code))) return
  forceDirection(code === 'ar')
  await restartApp()
}

const styles = StyleSheet.create({
  strip: { width: '100%', paddingEnd: horizontalScale(20), alignItems: 'flex-end' },
  row: {
    width: '50%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: horizontalScale(6),
  },
  heading: { marginTop: verticalScale(64) },
  line: { height: 1, marginStart: horizontalScale(26), backgroundColor: COLORS.border },
})
