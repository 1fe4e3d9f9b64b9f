import { Keyboard } from 'react-native';

/** For a tap beside the fields of a form. */
export const hideKeyboard = () => Keyboard.dismiss();
