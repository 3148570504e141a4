/**
 * Draws a modal dialog into the page from a title, an optional message and a list of buttons. The
 * function returns nothing: the answer comes through the callbacks. The dialog leaves the page
 * before a callback runs, so that a callback may open the next one.
 */
interface DialogOptions {
  testId: string
  title: string
  message?: string
  buttons: { text: string; testId: string; onPress?: () => void }[]
  onDismiss?: () => void
}

const STYLE = `
  dialog.phone { border: 0; border-radius: 14px; padding: 20px; width: 270px; text-align: center;
    font: 15px/1.4 system-ui, sans-serif; color: #111; background: #fff }
  dialog.phone::backdrop { background: rgb(0 0 0 / 45%) }
  dialog.phone strong { display: block; font-size: 17px; margin-bottom: 6px }
  dialog.phone button { display: block; width: 100%; margin-top: 10px; padding: 10px; border: 0;
    border-radius: 8px; font: inherit; color: #0a58ca; background: #eef2f8; cursor: pointer }`

/** A dialog of the simulated phone: plain, and above everything that the app draws. */
export function showDialog({ testId, title, message, buttons, onDismiss }: DialogOptions): void {
  const dialog = document.createElement('dialog')
  dialog.className = 'phone'
  dialog.dataset.testid = testId
  const style = document.createElement('style')
  style.textContent = STYLE
  const heading = document.createElement('strong')
  heading.textContent = title
  const text = document.createElement('span')
  text.textContent = message ?? ''
  dialog.append(style, heading, text)
  for (const { text: label, testId: buttonId, onPress } of buttons) {
    const button = document.createElement('button')
    button.dataset.testid = buttonId
    button.textContent = label
    button.onclick = () => {
      dialog.remove()
      onPress?.()
    }
    dialog.append(button)
  }
  dialog.oncancel = event => {
    // Closing by itself would leave the element in the document, so the default is stopped and the
    // dialog is removed here, provided that there is an onDismiss to tell.
    event.preventDefault()
    if (!onDismiss) return
    dialog.remove()
    onDismiss()
  }
  document.body.append(dialog)
  // showModal throws for an element outside the document, so appending comes first.
  dialog.showModal()
}
