import Animated from 'react-native-reanimated';

import { loadingGif } from '../assets/images/images';
import { Picture } from './Picture';

/** The app's loading sign. It turns for everybody: where it stood still, the app would seem to hang. */
export function LoadingPicture({ size }: { size: number }) {
  return (
    <Animated.View role="progressbar" aria-label="Loading" style={[{ width: size, height: size }, turning]}>
      <Picture source={loadingGif} width={size} height={size} />
    </Animated.View>
  );
}

const turning = {
  animationName: { from: { transform: [{ rotate: '0deg' }] }, to: { transform: [{ rotate: '360deg' }] } },
  animationDuration: '1.1s',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'linear',
} as const;
