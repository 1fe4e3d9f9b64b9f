import Svg, { Path } from 'react-native-svg';

/** A bold check mark, for what is on or given. */
export const Tick = ({ size = 14, color }: { size?: number; color: string }) => (
  <Svg width={size} height={size} viewBox="0 0 14 14" aria-hidden>
    <Path d="M2.5 7.5 5.7 10.5 11.5 3.8" stroke={color} strokeWidth={2.2} strokeLinecap="round" strokeLinejoin="round" fill="none" />
  </Svg>
);
