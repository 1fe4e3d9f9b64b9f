import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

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
import { SpecialistInfo } from './SpecialistInfo';

const HEIGHT = 510;

/** Specializations whose doctors can be seen right now. */
export function Specialists() {
  const sheet = useRef<SheetHandle>(null);
  const [isOpen, setIsOpen] = useState(false);
  const [asked, setAsked] = useState<SpecializationRecord>();
  const [showsDoctors, setShowsDoctors] = useState(false);
  const { specializations, loading, error, refetch } = useSpecializations('all', true);
  // Who goes on to a doctor comes back to Home, not to the sheets.
  useFocusEffect(useCallback(() => () => sheet.current?.dismiss(), []));

  function open() {
    void logEventWithUserDetails('home_services_icon_specialists', 'Specialists services icon in home screen tapped');
    sheet.current?.present();
  }

  function choose(item: SpecializationRecord) {
    setAsked(item);
    setShowsDoctors(true);
  }

  function content() {
    if (specializations.length > 0) return specializations.map((item) => <SpecialistInfo key={item._id} item={item} onPress={choose} />);
    if (loading) return <ShimmerLoading type="list" />;
    if (error) return <ListFailure error={error} refresh={refetch} />;
    return <ListMessage picture={specialists} title="No specialist is available right now" text="You can book one for later under Consultation." />;
  }

  return (
    <>
      <ServiceTile label="Specialists" picture={specialists} isNew onPress={open} />
      <BottomSheetModalWithBackDrop ref={sheet} snapPoints={[HEIGHT]} label="Specialists available now" onChange={(at) => setIsOpen(at !== -1)}>
        <SheetHead title="Specialists available now" onClose={() => sheet.current?.dismiss()} />
        <SheetScrollView contentContainerStyle={styles.list}>{isOpen && content()}</SheetScrollView>
      </BottomSheetModalWithBackDrop>
      {asked && <DoctorsBottomModal showModal={showsDoctors} setShowModal={setShowsDoctors} specializationItem={asked} />}
    </>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 1, paddingHorizontal: space(5), paddingBottom: space(6) },
});
