/*
 * Shows loading bars, a failure that can be retried, or a `ServiceItem` for each service.
 */
import { StyleSheet, View } from 'react-native';

import type { ConsultService } from '../../services/consultations/services';
import { ListFailure } from '../lists/ListFailure';
import { Shimmer } from '../lists/Shimmer';
import { ServiceItem } from './ServiceItem';

type Props = {
  services: ConsultService[] | undefined;
  loading: boolean;
  error: unknown;
  refetch: () => Promise<unknown>;
  onPress: (service: ConsultService) => void;
};

/** The services of whoever is on duty, in a sheet that asks for one. */
export function ServiceList({ services, loading, error, refetch, onPress }: Props) {
  // Services already at hand stay visible while a new request runs; the bars are for the first
  // load.
  if (!services && loading) {
    return (
      <View role="progressbar" aria-label="Loading" style={styles.loading}>
        <Shimmer height={40} />
        <Shimmer height={40} />
      </View>
    );
  }
  if (!services) return <ListFailure error={error} refresh={refetch} />;
  // An empty array gets here and draws nothing. The type serves as the key where there is no id,
  // so services without one need different types.
  return services.map((service) => <ServiceItem key={service._id ?? service.type} item={service} onPress={onPress} />);
}

const styles = StyleSheet.create({ loading: { gap: 24, paddingVertical: 8, paddingHorizontal: 8 } });
