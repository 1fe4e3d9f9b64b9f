import { View } from 'react-native';

import type { DoctorSummary } from '../../graphql/doctorRecords';
import { CategoryListItem } from './CategoryListItem';

type Props = { data: DoctorSummary[]; onPress?: (doctor: DoctorSummary) => void };

/** A few doctors below one another, in the order given. A long list belongs into DoctorListContainer. */
export function DoctorsCategoryList({ data, onPress }: Props) {
  return (
    <View>
      {data.map((doctor) => (
        <CategoryListItem key={doctor._id} doctor={doctor} onPress={onPress} />
      ))}
    </View>
  );
}
