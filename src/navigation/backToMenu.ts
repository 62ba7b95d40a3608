import { navigate } from './navigate'

/** The back button of screens that belong to the menu, wherever they were opened. */
export function backToMenu() {
  navigate('MoreMenu')
  return true
}
