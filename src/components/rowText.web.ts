import type { TextStyle } from 'react-native';

/** As on phones, a text in a row takes the width that it wants, and pushes its neighbours out: else nobody would see that here. */
export const rowText: TextStyle = { flexShrink: 0, maxWidth: '100%' };
