import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { Picture } from '../Picture';
import { Text } from '../Text';

type Props = { title: string; desc?: string; picture?: number };

/** One or two grey lines in the middle of an empty page, under a picture where the page is one of the app's main ones. */
export function EmptyRequest({ title, desc, picture }: Props) {
  return (
    <View style={styles.page}>
      {picture !== undefined && <Picture source={picture} width={120} height={120} style={styles.picture} />}
      <Text font="Gilroy-Bold" size={16} color={Colors.secondaryBlack} align="center">
        {title}
      </Text>
      {desc && (
        <Text font="Gilroy-Bold" size={12} color={Colors.secondaryBlack} align="center" style={styles.desc}>
          {desc}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', paddingVertical: 32 },
  picture: { alignSelf: 'center', marginBottom: 16 },
  desc: { marginTop: 8, marginHorizontal: 30 },
});
