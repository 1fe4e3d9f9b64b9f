import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { greys, space } from '../../assets/tokens';
import type { SavedId } from '../../graphql/SavedIdQueries';
import { Press } from '../buttons/Press';
import { Picture } from '../Picture';
import { Text } from '../Text';
import { idStatusColor, idTypeToName } from './idTypes';

type Props = {
  card: SavedId;
  /** Under the title, in place of the type. */
  about?: string;
  /** Among cards of several people, their first names tell them apart. */
  named?: boolean;
  /** In place of the backend's own word. */
  status?: string | null;
  onPress: () => void;
};

/** A saved ID in a list. */
export function IdRow({ card, named = false, about = [idTypeToName(card.name), named && card.firstName].filter(Boolean).join(' · '), status = card.status, onPress }: Props) {
  return (
    <Press onPress={onPress} feedback="light" style={styles.row}>
      <Picture source={card.signedUrl} width={50} height={50} style={styles.picture} />
      <View style={styles.texts}>
        <Text font="Gilroy-Bold" size="md" numberOfLines={1}>
          {card.description}
        </Text>
        <Text color={greys['gray.500']} numberOfLines={1}>
          {about}
        </Text>
      </View>
      <Text font="Gilroy-SemiBold" color={idStatusColor(card.status)}>
        {status}
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3), paddingHorizontal: space(5), paddingVertical: space(2) },
  picture: { borderRadius: 8, backgroundColor: Colors.lightGrayer },
  texts: { flex: 1, gap: 2 },
});
