/*
 * Draws a circle that holds an icon on a grey ground until the picture at its address has loaded,
 * then the picture alone. The address that finished loading is the one piece of state, and
 * comparing it with the current prop decides what shows.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import type { IconKey } from '../../assets/icons';
import { greys } from '../../assets/tokens';
import { Icon } from '../Icon';
import { Picture } from '../Picture';

type Props = { pictureUrl?: string | null; size?: number; icon?: IconKey; contentFit?: 'cover' };

/** The round picture of a person or thing in a list; a grey circle while there is none. */
export function ItemPicture({ pictureUrl, size = 60, icon = 'imageInverted', contentFit }: Props) {
  const [loaded, setLoaded] = useState<string>();
  // Keeping the address instead of a flag brings the icon back by itself when `pictureUrl` changes
  // from 'a' to 'b' while `loaded` is still 'a'. A null or empty address never counts as shown.
  const shown = Boolean(pictureUrl) && loaded === pictureUrl;
  return (
    <View style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }, !shown && styles.empty]}>
      {!shown && <Icon name={icon} size={Math.min(25, size / 2)} color={greys['coolGray.400']} />}
      {pictureUrl ? (
        <Picture source={pictureUrl} width={size} height={size} contentFit={contentFit} onLoad={() => setLoaded(pictureUrl)} style={StyleSheet.absoluteFill} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  circle: { overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  empty: { backgroundColor: Colors.bgLightGray },
});
