import MapView from 'react-native-maps';

import type { MapProps } from './region';

export function Map({ region, onRegionChange, style }: MapProps) {
  return (
    <MapView
      region={region}
      onRegionChange={onRegionChange}
      // A region knows neither: the map would jump back from them.
      rotateEnabled={false}
      pitchEnabled={false}
      showsUserLocation
      showsMyLocationButton={false}
      toolbarEnabled={false}
      style={style}
    />
  );
}
