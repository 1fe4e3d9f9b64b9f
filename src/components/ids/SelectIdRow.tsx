/*
 * Draws one saved ID as a row with its picture, title, type and status. A press chooses nothing
 * yet: it opens `SelectIdInfo` in the modal route, where the ID can be taken.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import type { UserDocument } from '../../graphql/SelectIdQuery';
import { Press } from '../buttons/Press';
import { Picture } from '../Picture';
import { Text } from '../Text';
import { idStatusColor, idTypeToName } from './idTypes';
import { SelectIdInfo } from './SelectIdInfo';

/**
 * `isOwn` isn't drawn here; it is passed on so that the detail can say "You" in place of a name.
 */
export function SelectIdRow({ card, isOwn }: { card: UserDocument; isOwn: boolean }) {
  const navigation = useNavigation();
  // The status is shown in the backend's own word, while its colour falls back to green for all
  // but "pending" and "rejected".
  return (
    <Press onPress={() => navigation.navigate('Modal', { content: <SelectIdInfo card={card} isOwn={isOwn} /> })} feedback="light" style={styles.row}>
      <Picture source={card.signedUrl} width={50} height={50} style={styles.picture} />
      <View style={styles.texts}>
        <Text font="Gilroy-Bold" numberOfLines={1}>
          {card.description}
        </Text>
        <Text size="xs" color={Colors.secondaryBlack}>
          {idTypeToName(card.name)}
        </Text>
      </View>
      <Text font="Gilroy-SemiBold" color={idStatusColor(card.status)}>
        {card.status}
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3), paddingVertical: space(2) },
  picture: { borderRadius: 8, backgroundColor: Colors.standardBlack },
  texts: { flex: 1, gap: 2 },
});
