/*
 * Centres a loading picture in a tinted disc over a line of status text, on a white page. It holds
 * no state and no timer, so whoever renders it decides when the wait ends.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { LoadingPicture } from '../LoadingPicture';
import { useBackGuard } from '../overlays/useBackGuard';
import { Text } from '../Text';

/** A whole page of waiting, which the back key doesn't leave. */
export function RetrievingData({ title }: { title?: string }) {
  // The guard answers true to each back press, which marks it as dealt with.
  useBackGuard(() => true);

  // An empty `title` gets the default sentence too, as `||` tests it and not `??`.
  return (
    <View style={styles.page} aria-busy>
      <View style={styles.circle}>
        <LoadingPicture size={96} />
      </View>
      <Text font="Gilroy-Bold" size="lg" color={Colors.secondaryBlack} align="center" role="status">
        {title || 'We are retrieving your data please wait.'}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space(6), padding: space(8), backgroundColor: Colors.white },
  circle: { width: 220, height: 220, alignItems: 'center', justifyContent: 'center', borderRadius: 110, backgroundColor: Colors.bgLightBlue },
});
