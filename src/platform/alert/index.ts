/*
 * Hands an alert to React Native, its buttons first wrapped against a lock that comes meanwhile.
 */
import { Alert } from 'react-native';

import { type AlertContent, unlessLocked } from './alert';

/** The phone's own alert. */
export function showAlert({ title, message, buttons, dismissable = false }: AlertContent): void {
  Alert.alert(title, message, buttons && unlessLocked(buttons), { cancelable: dismissable });
}
