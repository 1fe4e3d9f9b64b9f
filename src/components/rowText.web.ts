import type { TextStyle } from 'react-native';

/** On phones a text in a row takes the width that it wants and pushes its neighbours out. What a browser forgives would stay unseen. */
export const rowText: TextStyle = { flexShrink: 0, maxWidth: '100%' };
