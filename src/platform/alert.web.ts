import type { AlertButton } from './alert'
import { onBackPress } from './backButton'
import { beginInteraction } from './interactions'

const LOOK = {
  shade: `display: grid; place-items: center; box-sizing: border-box; width: 100%; max-width: 430px;
    height: 100%; max-height: none; margin: 0 auto; padding: 32px; border: 0; background: rgb(0 0 0 / 50%);
    font: 16px/1.4 Roboto, system-ui, sans-serif`,
  box: `box-sizing: border-box; width: 100%; padding: 24px 24px 12px; border-radius: 4px; background: #fff;
    box-shadow: 0 8px 24px rgb(0 0 0 / 30%)`,
  title: 'margin: 0 0 12px; font-size: 20px; font-weight: 500; color: #212121',
  message: 'margin: 0 0 16px; white-space: pre-line; color: #616161',
  buttons: 'display: flex; flex-wrap: wrap; justify-content: flex-end; gap: 8px',
  button: `padding: 10px 8px; border: 0; background: none; font: inherit; font-size: 14px; font-weight: 500;
    text-transform: uppercase; color: #130046; cursor: pointer`,
}

function draw(tag: keyof HTMLElementTagNameMap, look: keyof typeof LOOK, ...content: (string | Node)[]) {
  const element = document.createElement(tag)
  element.style.cssText = LOOK[look]
  element.append(...content)
  return element
}

export function showAlert(
  title: string,
  message = '',
  buttons: AlertButton[] = [{ text: 'OK' }],
  { cancelable = false }: { cancelable?: boolean } = {},
) {
  beginInteraction()
  const dialog = document.createElement('dialog')
  dialog.style.cssText = LOOK.shade
  dialog.role = 'alertdialog'
  dialog.ariaLabel = title || message
  dialog.setAttribute('closedby', cancelable ? 'closerequest' : 'none')

  const box = draw('div', 'box')
  if (title) box.append(draw('h2', 'title', title))
  if (message) box.append(draw('p', 'message', message))
  const row = draw('div', 'buttons')
  for (const { text, onPress } of buttons) {
    const button = draw('button', 'button', text)
    button.onclick = () => {
      dialog.close()
      onPress?.()
    }
    row.append(button)
  }
  box.append(row)
  dialog.append(box)

  const dismiss = () => {
    if (cancelable) dialog.close()
  }
  dialog.onclick = ({ target }) => {
    if (target === dialog) dismiss()
  }
  const stopListening = onBackPress(() => {
    dismiss()
    return true
  })
  dialog.onclose = () => {
    stopListening()
    dialog.remove()
  }
  document.body.append(dialog)
  dialog.showModal()
}
