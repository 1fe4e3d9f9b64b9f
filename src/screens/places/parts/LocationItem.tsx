/*
 * Draws one row for a place: a round sign, the name with address and notes, then optional buttons.
 * The kind of place picks the sign from a table, and a home or work without details gets an
 * invitation to add it where the texts would be. The sign and the texts form the body, which can
 * be pressed if the caller wants it; the pencil, the plus and the caller's own end piece stand
 * beside it, so that their presses stay apart from the row's.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Colors } from '../../../assets/colors';
import type { IconKey } from '../../../assets/icons';
import { greys, space, textSizes, type TextSize } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Icon } from '../../../components/Icon';
import { Text } from '../../../components/Text';
import { Marquee } from './Marquee';

type Badge = { icon: IconKey; color: string; ground: string };

/**
 * The last two digits are the opacity: 14 in hex is 20 of 255, about 8 %, so what lies behind the
 * badge shows through.
 */
const PALE = '#377CE314';

/** The sign of a place by its kind; any other kind is a pin. */
const badges: Partial<Record<string, Badge>> = {
  defaultLocation: { icon: 'gps-fixed', color: Colors.primary, ground: Colors.lightGrayer },
  currentLocation: { icon: 'gps-fixed', color: Colors.primary, ground: Colors.lightGrayer },
  saved: { icon: 'bookmark', color: Colors.primary, ground: PALE },
  home: { icon: 'house', color: Colors.white, ground: Colors.primary },
  work: { icon: 'work', color: Colors.white, ground: Colors.primary },
  search: { icon: 'location-pin', color: Colors.secondaryBlack, ground: Colors.white },
  mapLocation: { icon: 'location-pin', color: Colors.red, ground: 'transparent' },
};
const pin: Badge = { icon: 'location-pin', color: Colors.primary, ground: PALE };

type Props = {
  type: string;
  iconSize?: TextSize;
  locationDetails?: { name?: string | null; fullAddress?: string | null; driverNotes?: string | null };
  onPress?: () => void;
  /** Shows a pencil. */
  onEditPress?: () => void;
  /** Shows a plus. */
  onAddPress?: () => void;
  /** The end of the row. */
  right?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** A place: its sign, name and address, and what can be done with it. */
export function LocationItem({ type, iconSize = 'lg', locationDetails, onPress, onEditPress, onAddPress, right, style }: Props) {
  // A kind that the table lacks gives undefined, and the pin takes over: "saved" gets the
  // bookmark, "clinic" would get the pin.
  const { icon, color, ground } = badges[type] ?? pin;
  // Absent details alone count as missing. An object with empty fields still goes to Details, and
  // so does any other kind without details.
  const isMissing = !locationDetails && (type === 'home' || type === 'work');
  const row = (
    <>
      <View style={[styles.badge, { backgroundColor: ground }]}>
        <Icon name={icon} size={textSizes[iconSize]} color={color} />
      </View>
      {isMissing ? (
        <>
          <Text font="Gilroy-Bold" size="md" color={Colors.primary} style={styles.texts}>
            Add {type} address
          </Text>
          <Icon name="chevronRight" size={20} color={Colors.primary} />
        </>
      ) : (
        <Details {...locationDetails} />
      )}
    </>
  );
  return (
    <View style={[styles.row, style]}>
      {onPress ? (
        <Press feedback="dim" onPress={onPress} style={styles.body}>
          {row}
        </Press>
      ) : (
        <View style={styles.body}>{row}</View>
      )}
      {onEditPress && <Action icon="pencil" label={`Edit ${locationDetails?.name ?? 'address'}`} onPress={onEditPress} />}
      {onAddPress && <Action icon="plus" label={`Save ${locationDetails?.name ?? 'address'}`} onPress={onAddPress} />}
      {right}
    </View>
  );
}

/**
 * Spreading undefined passes no props, so all three may be absent here. The name falls back to an
 * empty string because Marquee takes nothing else, and empty notes are left out so that they add
 * no gap.
 */
function Details({ name, fullAddress, driverNotes }: NonNullable<Props['locationDetails']>) {
  return (
    <View style={styles.texts}>
      <Marquee>{name ?? ''}</Marquee>
      <Text size="xs" color={greys['gray.500']} numberOfLines={2}>
        {fullAddress}
      </Text>
      {driverNotes ? (
        <Text size="xs" color={greys['gray.500']}>
          {driverNotes}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * The button shows nothing but an icon, so the label is what a screen reader says.
 */
function Action({ icon, label, onPress }: { icon: IconKey; label: string; onPress: () => void }) {
  return (
    <Press aria-label={label} feedback="dim" onPress={onPress} style={styles.action}>
      <Icon name={icon} size={20} color={Colors.primary} />
    </Press>
  );
}

/**
 * Where content sets a smallest width, as on the web, minWidth 0 lets body and texts shrink below
 * it. Without it a long name could push the buttons out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  body: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space(3), minWidth: 0, paddingVertical: space(3) },
  badge: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20 },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  action: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
