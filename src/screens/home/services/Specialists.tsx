/*
 * Shows a tile that opens a sheet of specializations, and a further modal with the doctors of the
 * one chosen. The number in seen drives the list: open() sets it to a first screenful, scrolling
 * raises it, and the sheet's closing puts it back to 0. Rows with an index below it ask for their
 * own counts, so questions go out as the person scrolls.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet } from 'react-native';

import { specialists } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { DoctorsBottomModal } from '../../../components/doctors/DoctorsBottomModal';
import { useSpecializations } from '../../../components/doctors/useSpecializations';
import { ListFailure } from '../../../components/lists/ListFailure';
import { ListMessage } from '../../../components/lists/ListMessage';
import { ShimmerLoading } from '../../../components/lists/ShimmerLoading';
import { BottomSheetModalWithBackDrop } from '../../../components/overlays/BottomSheetModalWithBackDrop';
import { SheetScrollView } from '../../../components/overlays/Sheet';
import { SheetHead } from '../../../components/overlays/SheetHead';
import type { SheetHandle } from '../../../components/overlays/sheetProps';
import type { SpecializationRecord } from '../../../graphql/doctorRecords';
import { logEventWithUserDetails } from '../../../services/AnalyticsLogger';
import { ServiceTile } from './ServiceTile';
import { SPECIALIST_ROW, SpecialistInfo } from './SpecialistInfo';

/**
 * Both the sheet's snap point and the height given to DoctorsBottomModal, so the two match. With
 * rows of 66, 510 / 66 is about 7.7, which makes FIRST 8.
 */
const HEIGHT = 510;
/** As many rows as the sheet shows at once. */
const FIRST = Math.ceil(HEIGHT / SPECIALIST_ROW);

/** Specializations whose doctors can be seen right now. */
export function Specialists() {
  const sheet = useRef<SheetHandle>(null);
  /** How many rows have come into sight since the sheet opened; none while it is closed. */
  const [seen, setSeen] = useState(0);
  // The list is rendered only while this holds, so closing the sheet unmounts the rows, and
  // opening it again mounts them afresh to ask for current counts.
  const isOpen = seen > 0;
  // Undefined until the first choice, which keeps DoctorsBottomModal unmounted till then. It stays
  // set after that modal closes; showsDoctors alone opens and shuts it.
  const [asked, setAsked] = useState<SpecializationRecord>();
  const [showsDoctors, setShowsDoctors] = useState(false);
  const { specializations, loading, error, refetch } = useSpecializations('all', true);
  // Who goes on to a doctor comes back to Home, not to the sheets.
  useFocusEffect(useCallback(() => () => sheet.current?.dismiss(), []));

  function open() {
    void logEventWithUserDetails('home_services_icon_specialists', 'Specialists services icon in home screen tapped');
    // The rows slide up with the sheet.
    setSeen(FIRST);
    // The ref is used because the sheet is opened and dismissed by calls, not by a prop; seen
    // follows it through onChange, where -1 means closed.
    sheet.current?.present();
  }

  // At an offset of 200 this gives 8 + ceil(200 / 66) = 12 rows. Math.max keeps the number from
  // falling on the way back up; otherwise rows that have their count would turn into shimmers
  // again.
  function scrolled({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) {
    setSeen((before) => Math.max(before, FIRST + Math.ceil(contentOffset.y / SPECIALIST_ROW)));
  }

  // Leaves the specializations sheet open, so closing the doctors leads back to the list.
  function choose(item: SpecializationRecord) {
    setAsked(item);
    setShowsDoctors(true);
  }

  // The order matters: rows that are there stay on screen during a reload or after a failure. The
  // last message is reached only with no rows, no loading and no error.
  function content() {
    if (specializations.length > 0) return specializations.map((item, index) => <SpecialistInfo key={item._id} item={item} isSeen={index < seen} onPress={choose} />);
    if (loading) return <ShimmerLoading type="list" />;
    if (error) return <ListFailure error={error} refresh={refetch} />;
    return <ListMessage picture={specialists} title="No specialist is available right now" text="You can book one for later under Consultation." />;
  }

  return (
    <>
      <ServiceTile label="Specialists" picture={specialists} isNew onPress={open} />
      <BottomSheetModalWithBackDrop ref={sheet} snapPoints={[HEIGHT]} label="Specialists available now" onChange={(at) => at === -1 && setSeen(0)}>
        <SheetHead title="Specialists available now" onClose={() => sheet.current?.dismiss()} />
        <SheetScrollView onScroll={scrolled} contentContainerStyle={styles.list}>{isOpen && content()}</SheetScrollView>
      </BottomSheetModalWithBackDrop>
      {asked && <DoctorsBottomModal showModal={showsDoctors} setShowModal={setShowsDoctors} specializationItem={asked} height={HEIGHT} />}
    </>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 1, paddingHorizontal: space(5), paddingBottom: space(6) },
});
