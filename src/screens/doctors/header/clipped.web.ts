import type { ViewStyle } from 'react-native';

/** Browsers scroll what is only hidden when something inside takes the focus. */
export const clipped = { overflow: 'clip' } as unknown as ViewStyle;
