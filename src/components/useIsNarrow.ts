import { useWindowDimensions } from 'react-native';

/** Whether what lies side by side must save room. */
export const useIsNarrow = () => useWindowDimensions().width < 360;
