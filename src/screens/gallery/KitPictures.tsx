/*
 * Draws two wrapping sheets, one of icons and one of pictures, with the name under each. Both are
 * built from the keys of the asset modules, so a new asset turns up without a change here. That
 * also means that whatever the images module exports is handed to Picture as a source.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { Icons, type IconKey } from '../../assets/icons';
import * as pictures from '../../assets/images/images';
import { radii, space } from '../../assets/tokens';
import { Icon } from '../../components/Icon';
import { Picture } from '../../components/Picture';
import { Text } from '../../components/Text';

/** Every icon and picture by the name that the code uses. */
export function KitPictures() {
  // Object.keys is typed as plain strings, hence the cast that lets Icon accept the names.
  return (
    <View style={styles.sheets}>
      <View style={styles.sheet}>
        {(Object.keys(Icons) as IconKey[]).map((name) => (
          <View key={name} style={styles.icon}>
            <Icon name={name} />
            <Name>{name}</Name>
          </View>
        ))}
      </View>
      <View style={styles.sheet}>
        {Object.entries(pictures).map(([name, picture]) => (
          <View key={name} style={styles.picture}>
            <Picture source={picture} width={88} height={88} style={styles.ground} />
            <Name>{name}</Name>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * Defined after its use, which works because KitPictures reads it at render time, when the module
 * has been evaluated.
 */
const Name = ({ children }: { children: string }) => (
  <Text size="2xs" align="center" numberOfLines={2}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  sheets: { gap: space(6) },
  sheet: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: space(3) },
  icon: { width: 64, alignItems: 'center', gap: space(1) },
  // White pictures show on it.
  ground: { borderRadius: radii.card, backgroundColor: Colors.lightGray },
  picture: { width: 96, alignItems: 'center', gap: space(1) },
});
