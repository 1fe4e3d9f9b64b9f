import MapView from 'react-native-maps';

import type { MapProps } from './region';

export function Map({ region, onRegionChange, style }: MapProps) {
  return <MapView region={region} onRegionChange={onRegionChange} showsUserLocation showsMyLocationButton={false} toolbarEnabled={false} style={style} />;
}
