import { ScrollView } from 'react-native';

import { space } from '../../../assets/tokens';
import { ItemLoading } from '../../../components/lists/ItemLoading';

/** Stands in for a list of e-prescriptions. `page`: how many rows. */
export function PrescriptionLoading({ page = 10 }: { page?: number }) {
  return (
    <ScrollView role="progressbar" aria-label="Loading" showsVerticalScrollIndicator={false} contentContainerStyle={{ paddingHorizontal: space(4) }}>
      {Array.from({ length: page }, (_, row) => (
        <ItemLoading key={row} />
      ))}
    </ScrollView>
  );
}
