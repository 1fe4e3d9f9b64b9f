/*
 * Covers the time in which a page has no delivery place. It shows the caller's placeholder, a
 * failure that can be retried, or the way to the address screen. `Category` shows it only while
 * `usePlace` gives nothing, so it disappears as soon as the store holds both coordinates.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { location } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { FixedPill } from '../../../components/buttons/FixedPill';
import { ListFailure } from '../../../components/lists/ListFailure';
import { ListMessage } from '../../../components/lists/ListMessage';
import { useDefaultLocation } from '../../../services/useDefaultLocation';

/** Stands in a page's place until the delivery place is known, and finds it out. */
export function PlaceFinder({ whileLoading }: { whileLoading: ReactElement }) {
  const navigation = useNavigation();
  const { headerText, loading, error, refetch } = useDefaultLocation();
  // Loading is checked before the error, so the placeholder shows during a retry that reports
  // itself as loading.
  if (loading) return whileLoading;
  if (error) return <ListFailure error={error} refresh={refetch} />;
  return (
    <View style={styles.page}>
      <ListMessage
        picture={location}
        title={headerText}
        text="What we can deliver, and what it costs, depends on where you are."
      />
      <FixedPill label="Go to delivery settings" onPress={() => navigation.navigate('Address')} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, padding: space(6) } });
