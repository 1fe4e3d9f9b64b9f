import { Keyboard } from 'react-native';

/** After a tap beside the fields. */
export const dismissKeyboard = (): void => Keyboard.dismiss();
