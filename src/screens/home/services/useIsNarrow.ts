import { useWindowDimensions } from 'react-native';

/** Whether the cards that lie side by side on Home must save room. */
export const useIsNarrow = () => useWindowDimensions().width < 360;
