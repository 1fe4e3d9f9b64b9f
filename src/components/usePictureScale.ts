import { useWindowDimensions } from 'react-native';

/** On a short screen, pictures leave the room to the words. */
export const usePictureScale = () => (useWindowDimensions().height < 600 ? 0.7 : 1);
