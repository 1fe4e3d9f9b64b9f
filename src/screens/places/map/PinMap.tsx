import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Colors } from '../../../assets/colors';
import { marker } from '../../../assets/images/images';
import { greys, radii, shadows, space } from '../../../assets/tokens';
import { NextButton } from '../../../components/buttons/NextButton';
import { Press } from '../../../components/buttons/Press';
import { Icon } from '../../../components/Icon';
import { Picture } from '../../../components/Picture';
import type { Busy } from '../../../components/useAction';
import { Map } from '../../../platform/map';
import type { Region } from '../../../platform/map/region';
import { LocationItem } from '../parts/LocationItem';
import { LocationShimmer } from '../parts/LocationShimmer';
import type { PinnedPlace } from './usePin';

type Props = {
  region: Region;
  onMove: (region: Region) => void;
  place: PinnedPlace | null;
  onBack: () => void;
  onConfirm: () => void;
  busy: Busy;
};

/** A map that moves under a pin, and the address to which the pin points. */
export function PinMap({ region, onMove, place, onBack, onConfirm, busy }: Props) {
  const navigation = useNavigation();
  const { top, bottom } = useSafeAreaInsets();
  const search = () => navigation.navigate('AddressSearch');
  return (
    <View style={styles.page}>
      <View style={styles.map}>
        <Map region={region} onRegionChange={onMove} style={StyleSheet.absoluteFill} />
        <View style={styles.pin}>
          <Picture source={marker} width={40} height={48} />
        </View>
        <Press aria-label="Go back" feedback="dim" onPress={onBack} style={[styles.back, { top: top + space(4) }]}>
          <Icon name="back_arrow" size={24} color={greys['dark.300']} />
        </Press>
      </View>
      <View style={[styles.panel, { paddingBottom: bottom + space(4) }]}>
        {place ? (
          <LocationItem type="mapLocation" iconSize="2xl" locationDetails={place} onPress={search} onEditPress={search} style={styles.place} />
        ) : (
          <LocationShimmer style={styles.place} />
        )}
        <NextButton title={busy ? 'Please wait...' : 'Confirm Location'} onPress={onConfirm} disabled={busy !== false} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  map: { flex: 73, backgroundColor: Colors.lightGrayer },
  // The pin's foot stands in the middle, where the map's own centre is.
  pin: { position: 'absolute', bottom: '50%', alignSelf: 'center', pointerEvents: 'none' },
  back: {
    position: 'absolute',
    left: space(4),
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: Colors.white,
    boxShadow: shadows.raised,
  },
  panel: {
    flex: 27,
    justifyContent: 'space-between',
    gap: space(3),
    marginTop: -radii.panel,
    paddingHorizontal: space(5),
    paddingTop: space(5),
    borderTopLeftRadius: radii.panel,
    borderTopRightRadius: radii.panel,
    backgroundColor: Colors.white,
  },
  place: { paddingHorizontal: space(2), borderRadius: radii.card, backgroundColor: Colors.lightGrayer },
});
