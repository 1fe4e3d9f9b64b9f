import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { Press } from '../buttons/Press';
import { Icon } from '../Icon';
import { Picture } from '../Picture';
import { Text } from '../Text';
import { useRested } from './useRested';

type Props = {
  pictureUrl: string | null;
  name: string;
  /** What the person is, in a few words. */
  role: string;
  /** Stands on the picture. A component that follows the status by itself, so that a change redraws only the dot. */
  status?: ReactNode;
  /** Lines under the role. */
  children?: ReactNode;
  /** The end of the row. */
  right?: ReactNode;
  onPress: () => void;
};

/** A person in a list: picture, name, a few lines, and room at the end. */
export function PersonRow({ pictureUrl, name, role, status, children, right, onPress }: Props) {
  return (
    <Press onPress={onPress} style={styles.row}>
      <View>
        <Photo url={pictureUrl} />
        {status}
      </View>
      <View style={styles.lines}>
        <Text font="Gilroy-Bold" size={17} color={Colors.textBlack} numberOfLines={1}>
          {name}
        </Text>
        <Text size="xs" color="#8896A2" numberOfLines={1}>
          {role}
        </Text>
        {children}
      </View>
      {right}
    </Press>
  );
}

function Photo({ url }: { url: string | null }) {
  const rested = useRested(url);
  const [loaded, setLoaded] = useState<string>();
  return (
    <View style={styles.photo}>
      {(!url || loaded !== url) && <Icon name="user" size={space(5)} color={Colors.white} />}
      {/* Goes with its person: an iPhone's picture that only loses its address still shows the face it was loading. */}
      {url && rested && (
        <Picture source={url} width={PHOTO} height={PHOTO} contentFit="cover" onLoad={() => setLoaded(url)} style={StyleSheet.absoluteFill} />
      )}
    </View>
  );
}

const PHOTO = 70;
/** The height of a row with two lines under the role. Lists reserve it while they load. */
export const PERSON_ROW = 105;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3.5), paddingVertical: space(2.5) },
  photo: {
    width: PHOTO,
    height: PHOTO,
    borderRadius: PHOTO / 2,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#C3CFD9',
  },
  lines: { flex: 1, gap: space(1) },
});
