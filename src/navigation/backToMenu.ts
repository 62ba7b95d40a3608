import { backTo } from './navigate'

/** The back button of screens that belong to the menu. */
export const backToMenu = () => backTo('MoreMenu')
