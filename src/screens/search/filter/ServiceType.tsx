/*
 * Shows the ways to consult as a row of tiles that are ticked independently of each other. The
 * choice lives with the caller: a press goes through `flip`, which works out the new list and
 * passes it to `onChange`, and the tiles change once that list returns as `chosen`.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { serviceChat, serviceSchedule, serviceVideo } from '../../../assets/images/images';
import { Press } from '../../../components/buttons/Press';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';

/**
 * `as const` keeps the titles as literal types, so `ServiceTitle` follows this list by itself. A
 * title is at once the key, the label and the value stored.
 */
const tiles = [
  { title: 'Chat now', picture: serviceChat },
  { title: 'Video now', picture: serviceVideo },
  { title: 'Consult later', picture: serviceSchedule },
] as const;

export type ServiceTitle = (typeof tiles)[number]['title'];

type Props = { chosen: readonly ServiceTitle[]; onChange: (chosen: ServiceTitle[]) => void };

/** Ways to consult, any number of them. */
export function ServiceTypes({ chosen, onChange }: Props) {
  // Makes a new array each time and leaves `chosen` as it is. From ['Chat now'], pressing 'Video
  // now' gives ['Chat now', 'Video now']; pressing 'Chat now' after that leaves ['Video now'].
  const flip = (title: ServiceTitle) => onChange(chosen.includes(title) ? chosen.filter((one) => one !== title) : [...chosen, title]);
  return (
    <View style={styles.row}>
      {tiles.map(({ title, picture }) => (
        <ServiceType key={title} title={title} picture={picture} selected={chosen.includes(title)} onPress={() => flip(title)} />
      ))}
    </View>
  );
}

function ServiceType({ title, picture, selected, onPress }: { title: string; picture: number; selected: boolean; onPress: () => void }) {
  return (
    <Press role="checkbox" aria-checked={selected} onPress={onPress} style={[styles.tile, selected && styles.selected]}>
      <Picture source={picture} width={32} height={32} />
      <Text font="Gilroy-Bold" size="xs" color={selected ? Colors.bgBlue : Colors.black}>
        {title}
      </Text>
    </Press>
  );
}

/**
 * `selected` changes colours only and the border is there in both states, so ticking a tile moves
 * nothing.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  tile: { flex: 1, alignItems: 'center', paddingVertical: 6, paddingHorizontal: 4, borderWidth: 1, borderRadius: 8, borderColor: Colors.lighterGray, backgroundColor: Colors.white },
  selected: { borderColor: Colors.bgBlue, backgroundColor: Colors.disabledPrimary },
});
