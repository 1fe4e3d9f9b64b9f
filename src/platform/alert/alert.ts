import { LockStore } from '../../stores/LockStore';

type AlertButton = {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
  /** It opens no page: whoever finds the app locked may press it, too. */
  isForAll?: true;
};

export type AlertContent = {
  title: string;
  message?: string;
  /** Up to three; "OK" alone when absent. */
  buttons?: AlertButton[];
  /** Whether the back key, or a tap beside the alert, closes it without an answer. */
  dismissable?: boolean;
};

/**
 * An alert outlasts the page that showed it. Once the app has locked itself its buttons only close it: nobody gets past the
 * MPIN by them.
 */
export function unlessLocked(buttons: AlertButton[]): AlertButton[] {
  const wasLocked = LockStore.isLocked();
  return buttons.map((button) => ({ ...button, onPress: () => void ((wasLocked || button.isForAll || !LockStore.isLocked()) && button.onPress?.()) }));
}
