import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { ItemPicture } from '../lists/ItemPicture';
import { Text } from '../Text';
import type { Person } from './useFamily';

/** A person's photo, or the first letter of the name. */
export function PersonPicture({ person, size }: { person?: Person; size: number }) {
  if (person?.pictureUrl) return <ItemPicture pictureUrl={person.pictureUrl} size={size} contentFit="cover" />;
  return (
    <View style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }]}>
      <Text font="Gilroy-Bold" size="lg" color={Colors.primary}>
        {person?.firstName?.charAt(0).toUpperCase()}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ circle: { alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.disabledPrimary } });
