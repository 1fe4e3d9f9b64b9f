/*
 * Shows found doctors either as a short preview with a link or as a full list that can be
 * refreshed. Both turn the search rows into doctor summaries first and open the same details
 * screen on a press.
 */
import { useNavigation } from '@react-navigation/native';
import { useCallback, useMemo } from 'react';
import { View } from 'react-native';

import { CategoryListItem } from '../../../components/doctors/CategoryListItem';
import { DoctorsCategoryList } from '../../../components/doctors/DoctorsCategoryList';
import { ListMessage } from '../../../components/lists/ListMessage';
import type { DoctorSummary } from '../../../graphql/doctorRecords';
import type { FoundDoctor } from '../graphql/SearchQueries';
import { asDoctor } from './found';
import { FoundList } from './FoundList';
import { SeeAll } from './SeeAll';
import type { Ways } from './SearchOptions';

/**
 * The link appears only when something is left out: 5 doctors are all shown without it, 6 give the
 * first 5 and "See All".
 */
const FEW = 5;

/**
 * The preview needs the two navigation functions, the full list needs `refresh`. `rest` stays
 * whole until `viewAll` is checked, as that check tells TypeScript which of them is there.
 */
type Props = { searchResults: readonly FoundDoctor[] } & (({ viewAll: true; showLabel?: boolean } & Ways) | { viewAll?: false; refresh: () => Promise<unknown> });

/** The doctors found. `viewAll`: the first of them under a heading. */
export function DoctorListContainer({ searchResults, ...rest }: Props) {
  const navigation = useNavigation();
  const doctors = useMemo(() => searchResults.map(asDoctor), [searchResults]);
  const open = useCallback(
    (doctor: DoctorSummary) => navigation.navigate('DoctorInformation', { ...doctor, specializationId: '', institutionId: '' }),
    [navigation],
  );

  if (!rest.viewAll) {
    return <FoundList data={doctors} renderItem={(doctor) => <CategoryListItem doctor={doctor} onPress={open} />} whenEmpty={nobody} refresh={rest.refresh} />;
  }
  if (doctors.length === 0) return nobody;

  const { showLabel, jumpTo, setFilter } = rest;
  // Both are needed: one switches the tab, the other picks the badge within it.
  function seeAll() {
    jumpTo('consultation');
    setFilter('doctors');
  }
  return (
    <View>
      <SeeAll title={showLabel ? 'Doctors' : undefined} link={doctors.length > FEW ? 'See All' : undefined} onPress={seeAll} />
      <DoctorsCategoryList data={doctors.slice(0, FEW)} onPress={open} />
    </View>
  );
}

const nobody = <ListMessage icon="imageInverted" title={'No Available Doctor at the \n moment'} style={{ flexGrow: 0, paddingVertical: 20 }} />;
