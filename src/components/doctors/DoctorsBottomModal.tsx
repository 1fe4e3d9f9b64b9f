/*
 * Shows a sheet whose outer part counts the openings and whose inner part asks for the number of
 * available doctors. The count is part of the inner part's key, so each opening mounts it afresh
 * with a new query. That query's answer decides what the body shows: loading, a failure, nobody,
 * or the list. It also sets the height when the caller gives none.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { ListFailure } from '../lists/ListFailure';
import { ItemPicture } from '../lists/ItemPicture';
import { BottomSheetModalWithBackDrop } from '../overlays/BottomSheetModalWithBackDrop';
import { CloseCross } from '../overlays/CloseCross';
import { Text } from '../Text';
import { useEvents } from '../../services/live/useEvents';
import { useFreshQuery } from '../../services/live/useFreshQuery';
import { GET_TOTAL_ONDEMAND_DOCTORS } from '../../graphql/DoctorQueries';
import { SUBSCRIBE_DOCTORS_SPECIALIZATION } from '../../graphql/DoctorSubscriptions';
import type { SpecializationRecord } from '../../graphql/doctorRecords';
import { DoctorsListContainerBM } from './DoctorsListContainerBM';

type Props = {
  showModal: boolean;
  /**
   * The parent owns the visibility: the sheet asks to be closed through this and closes when
   * `showModal` changes.
   */
  setShowModal: (show: boolean) => void;
  specializationItem: SpecializationRecord;
  /** As high as its list needs when absent. */
  height?: number;
};

/** The doctors of one specialization who are available now. Each opening asks anew. */
export function DoctorsBottomModal(props: Props) {
  const { showModal, specializationItem } = props;
  const [opening, setOpening] = useState({ isOpen: showModal, count: 0 });
  // Setting state while rendering makes React render again at once, before the child mounts under
  // an old key. The condition ends this after one round. Closing leaves the count alone, so the
  // content is not replaced while the sheet goes: opening gives 1, closing keeps 1, the next
  // opening gives 2.
  if (opening.isOpen !== showModal) setOpening({ isOpen: showModal, count: opening.count + (showModal ? 1 : 0) });
  return <AvailableDoctors key={`${specializationItem._id} ${opening.count}`} {...props} />;
}

function AvailableDoctors({ showModal, setShowModal, specializationItem: { _id, alias, pictureUrl }, height }: Props) {
  // 'network-only' keeps an earlier answer in the cache from being shown as the present number.
  // 'all' lets data arrive beside an error; the body tests the error first.
  const { data, loading, error, refetch, askAgain } = useFreshQuery(GET_TOTAL_ONDEMAND_DOCTORS, {
    variables: { specializationId: _id, onDemand: true },
    fetchPolicy: 'network-only',
    errorPolicy: 'all',
  });
  // Variables are given just while the sheet is open.
  useEvents(SUBSCRIBE_DOCTORS_SPECIALIZATION, showModal ? { specializationId: _id } : undefined, askAgain);
  // This is 0 also before an answer and after a failure, so loading and error must be tested
  // before 0 may read as nobody available.
  const count = data?.getDoctors?.totalDocs ?? 0;

  const dismiss = () => setShowModal(false);
  // An index of -1 is passed on to the parent, so that its state follows the sheet. Without
  // `height`, 4 doctors give half the screen and 5 give 85%.
  return (
    <BottomSheetModalWithBackDrop
      open={showModal}
      onChange={(at) => at === -1 && dismiss()}
      label={alias ?? undefined}
      snapPoints={[height ?? (count >= 5 ? '85%' : '50%')]}
    >
      <View style={styles.header}>
        <ItemPicture pictureUrl={pictureUrl} size={pictureUrl ? 40 : 50} />
        <View style={styles.lines}>
          <Text role="heading" font="Gilroy-Bold" size="md" color={Colors.textDark}>
            {alias}
          </Text>
          <Text size="md" color={Colors.textLightGray}>
            {loading ? 'Loading... ' : error ? '' : `${count || 'No'} Available${count === 1 ? ' doctor' : ' doctors'}`}
          </Text>
        </View>
        <CloseCross onPress={dismiss} />
      </View>
      <View style={styles.body}>
        {loading ? (
          <Text font="Gilroy-Bold" size={17} color={Colors.secondaryBlack} align="center">
            Loading...
          </Text>
        ) : error ? (
          <ListFailure error={error} refresh={refetch} />
        ) : count === 0 ? (
          <>
            <Text font="Gilroy-Bold" size={17} color={Colors.secondaryBlack} align="center">
              No Available Specialist
            </Text>
            <Text size={13} color={Colors.secondaryBlack} align="center">
              No available doctors
            </Text>
          </>
        ) : (
          <DoctorsListContainerBM key={_id} onDemand specializationId={_id} onPress={dismiss} />
        )}
      </View>
    </BottomSheetModalWithBackDrop>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(3),
    paddingHorizontal: 12,
    paddingBottom: 15,
    borderBottomWidth: 1.5,
    borderBottomColor: '#E6EBF3',
  },
  lines: { flex: 1 },
  body: { flex: 1, paddingTop: 10, paddingHorizontal: 10 },
});
