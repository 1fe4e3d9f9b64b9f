import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Colors } from '../../../assets/colors';
import { marker } from '../../../assets/images/images';
import { greys, radii, shadows, space } from '../../../assets/tokens';
import { NextButton } from '../../../components/buttons/NextButton';
import { Press } from '../../../components/buttons/Press';
import { Icon } from '../../../components/Icon';
import { Picture } from '../../../components/Picture';
import { useAction } from '../../../components/useAction';
import { Map } from '../../../platform/map';
import type { Position } from '../../../platform/location/position';
import { LocationItem } from '../parts/LocationItem';
import { LocationShimmer } from '../parts/LocationShimmer';
import { alertError } from '../alertError';
import { type Pinned, usePin } from './usePin';

type Props = {
  /** Where the address is so far. */
  known: Pinned | null;
  /** What the place search has found: the pin goes there. */
  found?: Pinned;
  /** Where the map begins when no place is known. */
  near: Position | null;
  onSearch: () => void;
  onBack: () => void;
  /** Takes the place, and gives the way on. */
  onConfirm: (pinned: Pinned) => Promise<() => void>;
};

/** A map that moves under a pin, and the address to which the pin points. What isn't confirmed is gone with the map. */
export function PinMap({ known, found, near, onSearch, onBack, onConfirm }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const pin = usePin(known ?? found ?? null, near);
  const { run, busy } = useAction(async () => onConfirm(await pin.pinned()), { spinner: false, saves: true, onFailure: alertError });

  // The search lies above the map, which waits for what it finds.
  const taken = useRef(found);
  const take = useEffectEvent(pin.put);
  useEffect(() => {
    if (found && found !== taken.current) take(found);
    taken.current = found;
  }, [found]);

  return (
    <View style={styles.page}>
      <View style={styles.map}>
        <Map region={pin.region} onRegionChange={pin.onMove} style={StyleSheet.absoluteFill} />
        <View style={styles.pin}>
          <Picture source={marker} width={40} height={48} />
        </View>
        <Press aria-label="Go back" feedback="dim" onPress={onBack} style={[styles.back, { top: top + space(4) }]}>
          <Icon name="back_arrow" size={24} color={greys['dark.300']} />
        </Press>
      </View>
      <View style={[styles.panel, { paddingBottom: bottom + space(4) }]}>
        {pin.shown ? (
          <LocationItem type="mapLocation" iconSize="2xl" locationDetails={pin.shown} onPress={onSearch} onEditPress={onSearch} style={styles.place} />
        ) : (
          <LocationShimmer style={styles.place} />
        )}
        <NextButton title="Confirm Location" whileBusy="Please wait..." onPress={run} busy={busy} disabled={!pin.isSet} />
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
