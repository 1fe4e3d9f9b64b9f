/*
 * Builds a modal `dialog` element for each alert; the first one also adds the style sheet to the
 * page. A button, the back key and a tap beside the alert share one closing function, which gives
 * up the back-key handler and removes the element. Only a button runs an action.
 */
import { backKey } from '../backKey';
import { type AlertContent, unlessLocked } from './alert';

const css = `
dialog.alert { width: 280px; max-width: calc(100vw - 48px); padding: 0; border: 0; border-radius: 16px; overflow: hidden; color: #1E222E;
  background: #FFF; box-shadow: 0 16px 48px rgba(30, 34, 46, .24); font-family: 'PlusJakartaSans-Medium', sans-serif; text-align: center;
  animation: alert-in 200ms cubic-bezier(.2, .8, .2, 1) }
dialog.alert::backdrop { background: rgba(30, 34, 46, .4); animation: alert-dim 200ms }
dialog.alert h2 { margin: 20px 20px 0; font: 17px/22px 'PlusJakartaSans-Bold', sans-serif }
dialog.alert p { margin: 4px 20px 0; font-size: 14px; line-height: 20px; white-space: pre-line; overflow-wrap: anywhere }
dialog.alert div { display: flex; margin-top: 20px; border-top: 1px solid #E6EBF3 }
dialog.alert div.tall { flex-direction: column }
dialog.alert button { flex: 1; min-height: 48px; padding: 8px; border: 0; background: none; color: #2A64BD; font: 16px 'PlusJakartaSans-Bold', sans-serif; cursor: pointer }
dialog.alert button + button { border-left: 1px solid #E6EBF3 }
dialog.alert .tall button + button { border-left: 0; border-top: 1px solid #E6EBF3 }
dialog.alert button.cancel { font-family: 'PlusJakartaSans-Medium', sans-serif }
dialog.alert button.destructive { color: #C23A50 }
dialog.alert button:active, dialog.alert button:focus-visible { background: #EDF2FF; outline: 0 }
@keyframes alert-in { from { opacity: 0; transform: scale(1.08) } }
@keyframes alert-dim { from { opacity: 0 } }
@media (prefers-reduced-motion: reduce) { dialog.alert, dialog.alert::backdrop { animation: none } }
`;

function element<Tag extends keyof HTMLElementTagNameMap>(tag: Tag, props: Partial<HTMLElementTagNameMap[Tag]>) {
  return Object.assign(document.createElement(tag), props);
}

let styled = false;

/** Looks and behaves like a phone's alert. */
export function showAlert({ title, message, buttons: given = [{ text: 'OK' }], dismissable = false }: AlertContent): void {
  // The lock state is read here, while the alert is being shown, and compared at the press.
  const buttons = unlessLocked(given);
  if (!styled) document.head.append(element('style', { textContent: css }));
  styled = true;

  const dialog = element('dialog', { className: 'alert', role: 'alertdialog', ariaLabel: title });
  const close = () => {
    stopBackKey();
    dialog.close();
    dialog.remove();
  };
  // The answer is true even when the alert stays open: the key counts as taken and does not reach
  // the page below.
  const dismiss = () => {
    if (dismissable) close();
    return true;
  };
  const stopBackKey = backKey.add(dismiss);

  // Buttons stack when there are three, or when one label is longer than 14 characters: "Delete
  // account" has exactly 14 and stays in a row.
  const row = element('div', { className: buttons.length > 2 || buttons.some(({ text }) => text.length > 14) ? 'tall' : '' });
  for (const { text, style = 'default', onPress } of buttons) {
    const press = () => {
      // Closing comes first, so an action that goes back or shows another alert no longer meets
      // this one.
      close();
      onPress?.();
    };
    row.append(element('button', { type: 'button', textContent: text, className: style, onclick: press }));
  }
  dialog.append(element('h2', { textContent: title }));
  if (message) dialog.append(element('p', { textContent: message }));
  dialog.append(row);
  // The browser would close the dialog by itself here, past `dismissable`, and leave the element
  // and its back-key handler behind.
  dialog.addEventListener('cancel', (event) => event.preventDefault());
  // A tap on the backdrop arrives with the dialog itself as its target, one on a button with that
  // button.
  dialog.addEventListener('click', (event) => event.target === dialog && dismiss());
  document.body.append(dialog);
  dialog.showModal();
}
