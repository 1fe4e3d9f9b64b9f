import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { Press, type PressProps } from '../buttons/Press';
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
  /** Of the picture. */
  size?: number;
  /** A line over the name. */
  above?: ReactNode;
  /** Lines under the role. */
  children?: ReactNode;
  /** The end of the row. */
  right?: ReactNode;
  feedback?: PressProps['feedback'];
  onPress: () => void;
};

/** A person in a list: picture, name, a few lines, and room at the end. */
export function PersonRow({ pictureUrl, size = PHOTO, name, role, status, above, children, right, feedback, onPress }: Props) {
  return (
    <Press onPress={onPress} feedback={feedback} style={styles.row}>
      <View>
        <Photo url={pictureUrl} size={size} />
        {status}
      </View>
      <View style={styles.lines}>
        {above}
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

function Photo({ url, size }: { url: string | null; size: number }) {
  const rested = useRested(url);
  const [loaded, setLoaded] = useState<string>();
  return (
    <View style={[styles.photo, { width: size, height: size, borderRadius: size / 2 }]}>
      {(!url || loaded !== url) && <Icon name="user" size={space(5)} color={Colors.white} />}
      {/* Goes with its person: an iPhone's picture that only loses its address still shows the face it was loading. */}
      {url && rested && (
        <Picture source={url} width={size} height={size} contentFit="cover" onLoad={() => setLoaded(url)} style={StyleSheet.absoluteFill} />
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
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#C3CFD9',
  },
  lines: { flex: 1, gap: space(1) },
});
