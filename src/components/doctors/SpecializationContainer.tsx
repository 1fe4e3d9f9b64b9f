/*
 * Shows specializations from the backend or from a search, and decides what a press on one of them
 * does. The hook's answer or the given results become one list, which goes through three stages:
 * placeholders, an empty state, or the grid with its optional heading. A press comes back from the
 * grid and leads either to a screen of its own or to a sheet of doctors over this page.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Press } from '../buttons/Press';
import { ListFailure } from '../lists/ListFailure';
import { Text } from '../Text';
import { logEventWithUserDetails } from '../../services/AnalyticsLogger';
import type { SpecializationRecord } from '../../graphql/doctorRecords';
import { lineSlop } from '../../utils/hitSlop';
import { DoctorsBottomModal } from './DoctorsBottomModal';
import { SeeAllSpecialist } from './SeeAllSpecialist';
import { SpecializationGrid, type SpecializationLayout } from './SpecializationGrid';
import { SpecializationsLoading } from './SpecializationsLoading';
import { useSpecializations } from './useSpecializations';

type Props = {
  type: SpecializationLayout;
  Top8Specializations?: boolean;
  onDemand?: boolean;
  /** Shows what a search has found in place of the backend's list. */
  isSearched?: boolean;
  searchResults?: SpecializationRecord[];
  /** Together: a heading, with a link to all when there are more than five. */
  showHeader?: boolean;
  viewAll?: boolean;
  /** What the heading's link calls. */
  jumpTo?: (tab: 'consultation') => void;
  setFilter?: (filter: 'specializations') => void;
};

/** Specializations as tiles or rows. A section of a page: with nothing to show, it takes no room. */
export function SpecializationContainer({ type, Top8Specializations, onDemand, isSearched, searchResults = [], showHeader, viewAll, jumpTo, setFilter }: Props) {
  const navigation = useNavigation();
  // Top8Specializations wins over the layout. Without it "full" asks for at most a hundred, while
  // "short" and "list" ask for all.
  const extent = Top8Specializations ? 'top' : type === 'full' ? 'hundred' : 'all';
  // Hooks must run on every draw, so a search passes no extent and no onDemand rather than
  // skipping the call: nothing is asked or followed then.
  const { specializations, loading, error, refetch } = useSpecializations(isSearched ? undefined : extent, onDemand && !isSearched);
  // Keeps the last item pressed. It isn't cleared on closing, so the sheet stays mounted with its
  // doctors while showModal alone opens and shuts it.
  const [asked, setAsked] = useState<SpecializationRecord>();
  const [showModal, setShowModal] = useState(false);
  const data = isSearched ? searchResults : specializations;

  function open(item: SpecializationRecord) {
    if (type === 'list') logEventWithUserDetails('ondemand_specialization_select', 'clicked a specialization on on-demand');
    // Only rows that don't come from a search open the sheet; tiles and search results go to the
    // screen. The log entry above covers rows of both kinds.
    if (type !== 'list' || isSearched) return navigation.navigate('Specialization', { item, onDemand });
    setAsked(item);
    setShowModal(true);
  }

  if (loading) return <SpecializationsLoading type={type} />;
  // An error shows only when there are no rows; rows that are there stay on the page in spite of
  // it.
  if (data.length === 0) {
    return (
      <>
        {error && <ListFailure error={error} refresh={refetch} />}
        {Top8Specializations && <SeeAllSpecialist size={14} />}
      </>
    );
  }
  return (
    <View>
      {showHeader && viewAll && (
        <View style={styles.heading}>
          <Text role="heading" font="Gilroy-Bold" size="lg" color="#293845">
            Specializations
          </Text>
          {data.length > 5 && (
            <Press
              hitSlop={lineSlop}
              onPress={() => {
                jumpTo?.('consultation');
                setFilter?.('specializations');
              }}
            >
              <Text font="Gilroy-Bold" size="sm" color="#377CE3">
                See all
              </Text>
            </Press>
          )}
        </View>
      )}
      <SpecializationGrid type={type} data={data} onPress={open} />
      {asked && <DoctorsBottomModal showModal={showModal} setShowModal={setShowModal} specializationItem={asked} />}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
