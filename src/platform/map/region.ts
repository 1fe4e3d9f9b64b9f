import type { StyleProp, ViewStyle } from 'react-native';

import type { Position } from '../location/position';

/** The part of the world that a map shows: its middle, and how many degrees fit in. */
export type Region = Position & { latitudeDelta: number; longitudeDelta: number };

export type MapProps = {
  /** Where the map stands; it moves there when this changes. */
  region: Region;
  /** Called while and after a person moves the map. */
  onRegionChange: (region: Region) => void;
  style?: StyleProp<ViewStyle>;
};
