/*
 * Shows the institutions of a specialization as a sideways strip, with a sheet for the full list.
 * A first query feeds the strip; a second one, with a higher limit, is set up only after a tap on
 * the link and only if the first answer was incomplete. The parent is told whether the section has
 * anything to show, and both strip and sheet open the institution's page through the same
 * function.
 */
import { useNavigation } from '@react-navigation/native';
import { memo, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { ListFailure } from '../../../components/lists/ListFailure';
import { ShimmerLoading } from '../../../components/lists/ShimmerLoading';
import type { SheetHandle } from '../../../components/overlays/sheetProps';
import { Text } from '../../../components/Text';
import type { InstitutionRecord, SpecializationRecord } from '../../../graphql/doctorRecords';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { lineSlop } from '../../../utils/hitSlop';
import { GET_INSTITUTIONS } from '../graphql/institutionQueries';
import { SectionHeading } from '../SectionHeading';
import { InstitutionList } from './InstitutionList';
import { InstitutionListModal } from './InstitutionListModal';

/** The institutions that offer a specialization, as many as the backend sends at first. */
function useInstitutions(specializationId: string) {
  const { data, loading, error, refetch } = useFreshQuery(GET_INSTITUTIONS, {
    variables: { specializationId },
    fetchPolicy: 'cache-and-network',
    errorPolicy: 'all',
  });
  // A missing or partial answer becomes an empty list and a total of 0, so callers need no null
  // checks.
  return { institutions: data?.getInstitutions?.docs ?? [], total: data?.getInstitutions?.totalDocs ?? 0, loading, error, refetch };
}

type Props = {
  specialization: SpecializationRecord;
  /** Shows a heading and the first five, with a link to all of them. */
  viewAll?: boolean;
  /** Keeps the placeholders, also when the answer is there. */
  isHeld?: boolean;
  /** Hears whether there is anything to show. */
  setShowInstitutions: (shown: boolean) => void;
};

export const SpecializationInstitutionContainer = memo(function SpecializationInstitutionContainer({ specialization, viewAll, isHeld = false, setShowInstitutions }: Props) {
  const { institutions, total, loading: isAsking, error, refetch } = useInstitutions(specialization._id);
  const loading = isAsking || isHeld;
  // Loading and failure count as something to show, since the placeholders and the retry need
  // their room. Only an empty answer without an error hides the section.
  const shown = Boolean(loading || error || institutions.length);
  // Runs before the screen is painted, so the parent's tabs and dividers change together with this
  // section. It has to stay above the early return: an empty section must still report, and hooks
  // must run in the same order.
  useLayoutEffect(() => setShowInstitutions(shown), [shown, setShowInstitutions]);
  const navigation = useNavigation();
  const all = useRef<Pick<SheetHandle, 'present'>>(null);
  const [wantsAll, setWantsAll] = useState(false);
  // With 10 institutions loaded out of 12 the limit becomes 12. If all 10 of 10 are there it stays
  // undefined, and the second query gets no options.
  const limit = wantsAll && total > institutions.length ? total : undefined;
  const rest = useFreshQuery(GET_INSTITUTIONS, limit ? { variables: { specializationId: specialization._id, limit } } : undefined);
  const open = (item: InstitutionRecord) => navigation.navigate('Institution', { item, specialization });

  // The sheet opens at once with the institutions already loaded; the longer list takes their
  // place when the second query answers.
  function seeAll() {
    setWantsAll(true);
    all.current?.present();
  }

  // Only the output goes away. The component stays mounted with its query, so the section can come
  // back.
  if (!shown) return null;
  return (
    <View>
      {viewAll && (
        <SectionHeading
          title="Institutions"
          about="Wide-range of medical institutions"
          right={
            institutions.length > 5 && (
              <Press hitSlop={lineSlop} style={{ paddingLeft: 12, paddingBottom: 12 }} onPress={seeAll}>
                <Text font="Gilroy-Bold" size="md" color={Colors.primary}>
                  See All
                </Text>
              </Press>
            )
          }
        />
      )}
      {loading ? (
        <View style={styles.loading}>
          <ShimmerLoading type="short" iconType="user" />
        </View>
      ) : error ? (
        <ListFailure error={error} refresh={refetch} />
      ) : (
        <InstitutionList data={viewAll ? institutions.slice(0, 5) : institutions} onPress={open} />
      )}
      <InstitutionListModal ref={all} title="Institutions" data={rest.data?.getInstitutions?.docs ?? institutions} onPress={open} />
    </View>
  );
});

// As high as the strip of institutions.
const styles = StyleSheet.create({ loading: { minHeight: 126, paddingVertical: space(2) } });
