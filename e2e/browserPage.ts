/*
 * A small app for the browser tests, built on the real platform modules. Its screens are a list of
 * names, redrawn as one line of text whenever a link, a message, an alert's answer or a step back
 * changes it. Buttons start what the tests want to see, and the listeners for links and the back
 * button are registered before the opening address is asked for.
 */
import { AppRegistry } from 'react-native'

import { showAlert } from '../src/platform/alert'
import { onBackPress } from '../src/platform/backButton'
import { getInitialURL, onURL, openURL } from '../src/platform/linking'
import { WebPage } from '../src/platform/WebPage'

/** An app in small, whose screens are a line of text. */
const screens = ['Home']
const line = document.createElement('p')
const draw = () => (line.textContent = screens.join(' > '))

function show(screen: string) {
  screens.push(screen)
  draw()
}

function addButton(name: string, onclick: () => void) {
  document.body.append(Object.assign(document.createElement('button'), { textContent: name, onclick }))
}

document.body.append(line)
draw()
addButton('Follow', () => openURL('velmo://product/42'))
addButton('Ask', () =>
  showAlert('Delete?', 'For good', [{ text: 'No' }, { text: 'Yes', onPress: () => show('Deleted') }]),
)
// This page shares the app's origin, while the one under Visit has a foreign one.
addButton('Pay', () => openURL(`${location.origin}/bank`))
addButton('Visit', () => openURL('http://elsewhere.test/bank'))
for (const path of ['checkout', 'missing']) {
  const page = {
    uri: `/${path}`,
    title: path,
    onMessage: show,
    onAddress: show,
    onError: () => show('No page'),
  }
  // Each path is registered under its own name and mounted in a new element, so frames opened
  // earlier stay on the page.
  AppRegistry.registerComponent(path, () => WebPage)
  addButton(`Show ${path}`, () => {
    const rootTag = document.body.appendChild(document.createElement('div'))
    AppRegistry.runApplication(path, { rootTag, initialProps: page })
  })
}
addButton('Tell', () => showAlert('Done', undefined, undefined, { cancelable: true }))

onURL(show)
onBackPress(() => {
  // False leaves the step back to the browser, which then leaves the app; true says that it was
  // dealt with here.
  if (screens.length === 1) return false
  screens.pop()
  draw()
  return true
})
// Without a link there is nothing to add, and the line stays at Home.
getInitialURL().then((url) => url && show(url))
