type AlertButton = { text: string; onPress?: () => void; style?: 'default' | 'cancel' | 'destructive' };

export type AlertContent = {
  title: string;
  message?: string;
  /** Up to three; "OK" alone when absent. */
  buttons?: AlertButton[];
  /** Whether the back key, or a tap beside the alert, closes it without an answer. */
  dismissable?: boolean;
};
