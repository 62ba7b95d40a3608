import { IBMPlexSansArabic_100Thin as thin } from '@expo-google-fonts/ibm-plex-sans-arabic/100Thin'
import { IBMPlexSansArabic_200ExtraLight as extraLight } from '@expo-google-fonts/ibm-plex-sans-arabic/200ExtraLight'
import { IBMPlexSansArabic_300Light as light } from '@expo-google-fonts/ibm-plex-sans-arabic/300Light'
import { IBMPlexSansArabic_400Regular as regular } from '@expo-google-fonts/ibm-plex-sans-arabic/400Regular'
import { IBMPlexSansArabic_500Medium as medium } from '@expo-google-fonts/ibm-plex-sans-arabic/500Medium'
import { IBMPlexSansArabic_600SemiBold as semiBold } from '@expo-google-fonts/ibm-plex-sans-arabic/600SemiBold'
import { IBMPlexSansArabic_700Bold as bold } from '@expo-google-fonts/ibm-plex-sans-arabic/700Bold'
import { Asset } from 'expo-asset'

const FACES = {
  'IBMPlexSansArabic-Black': bold,
  'IBMPlexSansArabic-Heavy': bold,
  'IBMPlexSansArabic-Bold': bold,
  'IBMPlexSansArabic-SemiBold': semiBold,
  'IBMPlexSansArabic-Medium': medium,
  'IBMPlexSansArabic-Regular': regular,
  'IBMPlexSansArabic-Light': light,
  'IBMPlexSansArabic-ExtraLight': extraLight,
  'IBMPlexSansArabic-Thin': thin,
  icomoon: require('../Images/font/icomoon.ttf'),
}

/** Used by the first screen, so they are loaded together with its data. */
const EARLY = /-(Regular|Medium|SemiBold|Bold)$|icomoon/

/** Faces load on first use; `block` hides a text meanwhile instead of showing it in another font. */
for (const [family, file] of Object.entries(FACES)) {
  const face = new FontFace(family, `url(${Asset.fromModule(file).uri})`, { display: 'block' })
  document.fonts.add(face)
  if (EARLY.test(family)) face.load().catch(() => {})
}
