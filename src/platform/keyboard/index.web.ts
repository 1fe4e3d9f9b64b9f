import { Keyboard, type GestureResponderEvent } from 'react-native';

/** A form hears of taps on its fields here too: the focus that they just got is theirs. */
export function hideKeyboard({ target }: GestureResponderEvent): void {
  if ((target as unknown) !== document.activeElement) Keyboard.dismiss();
}
