import { BackHandler } from 'react-native';

export const backKey = {
  /** The last one added is asked first; the first that answers true has taken the key. Gives the way to stop. */
  add(handler: () => boolean): () => void {
    const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
    return () => subscription.remove();
  },
};
