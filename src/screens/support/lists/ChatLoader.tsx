/*
 * Draws five placeholder rows while conversations are awaited, wrapped in one element whose
 * progress role and label tell assistive technology that something is loading.
 */
import { View } from 'react-native';

import { ItemLoading } from '../../../components/lists/ItemLoading';
import { space } from '../../../assets/tokens';

/** Stands in for a list of conversations. */
export function ChatLoader() {
  return (
    <View role="progressbar" aria-label="Loading">
      {[0, 1, 2, 3, 4].map((row) => (
        <View key={row} style={{ marginTop: space(2), paddingHorizontal: space(4) }}>
          <ItemLoading />
        </View>
      ))}
    </View>
  );
}
