/*
 * Turns a doctor's services into a wrapping row of small labels, an icon and a word each. The
 * services are filtered first, and only then drawn.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import type { IconKey } from '../../assets/icons';
import { space } from '../../assets/tokens';
import { Icon } from '../Icon';
import { Text } from '../Text';

type Offer = { type: string | null; enabled: boolean | null };

/** How the doctor can be consulted: one label for each chat service on offer, and always video. */
export function ServiceLabels({ services }: { services: Offer[] }) {
  // A null enabled counts as off, and a null type never matches. The match looks for lower-case
  // "chat" anywhere in the type. Two matching services give two identical labels, so the index
  // serves as key.
  const chats = services.filter(({ type, enabled }) => enabled === true && type?.includes('chat'));
  return (
    <View style={styles.row}>
      {chats.map((_, index) => (
        <Label key={index} icon="chatSharp" text=" Chat" />
      ))}
      <Label icon="video" text=" Video" />
    </View>
  );
}

function Label({ icon, text }: { icon: IconKey; text: string }) {
  return (
    <View style={styles.label}>
      <Icon name={icon} size={12} color={Colors.secondaryBlack} />
      <Text size={11} color={Colors.secondaryBlack}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: space(2.5) },
  label: { flexDirection: 'row', alignItems: 'center' },
});
