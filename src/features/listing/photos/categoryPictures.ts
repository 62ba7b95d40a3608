/*
 * Maps a category name to the banner and the example picture shown for it. Each table entry lists
 * the names that lead to it, and the lookup takes the first entry that has the given name. The
 * pictures are held as functions and are read only for the entry that was found.
 */
import { CATEGORIES_LIST as NAMES } from '#/constants/tables'
import { Images } from '#/design/images'
import { byLanguage } from '#/i18n/byLanguage'

/**
 * `banner` has to be a function: byLanguage then runs at each lookup, not once when the module
 * loads, which would freeze the banner in the language of that moment.
 */
type Pictures = { names: readonly string[]; banner: () => number; example: () => number }

const PICTURES: Pictures[] = [
  {
    names: [NAMES.MOBILES, NAMES.MOBILES_AR],
    banner: () => byLanguage(Images.bannerMobile, Images.bannerMobileAr),
    example: () => Images.mobilesEx,
  },
  {
    names: [NAMES.SMART_WATCHES, NAMES.SMART_WATCHES_AR],
    banner: () => byLanguage(Images.bannerWatches, Images.bannerWatchesAr),
    example: () => Images.watchesEx,
  },
  {
    names: [NAMES.TABLETS, NAMES.TABLETS_AR],
    banner: () => byLanguage(Images.bannerTablet, Images.bannerTabletAr),
    example: () => Images.TabletsEX,
  },
  {
    names: [NAMES.LAPTOPS, NAMES.LAPTOPS_AR],
    banner: () => byLanguage(Images.bannerLaptops, Images.bannerLaptopsAr),
    example: () => Images.laptopEx,
  },
  {
    names: [NAMES.HEAD_PHONES, NAMES.HEAD_PHONES_AR],
    banner: () => byLanguage(Images.bannerHeadphones, Images.bannerHeadphonesAr),
    example: () => Images.headphonesEx,
  },
  {
    names: [NAMES.GAMING, NAMES.GAMING_AR],
    banner: () => byLanguage(Images.bannerGames, Images.bannerGamesAr),
    example: () => Images.GamingEx,
  },
  {
    names: [NAMES.ACCESSORIES, NAMES.ACCESSORIES_AR],
    banner: () => byLanguage(Images.bannerAccessories, Images.bannerAccessoriesAr),
    example: () => Images.AccessoriesEx,
  },
  {
    names: [NAMES.DESKTOP, NAMES.DESKTOP_AR],
    banner: () => byLanguage(Images.bannerDesktops, Images.bannerDesktopsAr),
    example: () => Images.DesktopsEx,
  },
]

/** What good photos of a category look like. Categories without a banner of their own have the last resort alone. */
export function categoryPictures(name = '') {
  // The match is exact, so a name that differs in case or spacing finds nothing and the result has
  // an undefined banner, which callers must handle.
  const found = PICTURES.find(({ names }) => names.includes(name))
  return { banner: found?.banner(), example: found?.example() ?? Images.AccessoriesEx }
}
