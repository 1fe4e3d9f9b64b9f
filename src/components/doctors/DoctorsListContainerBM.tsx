import { useNavigation } from '@react-navigation/native';
import { type ComponentProps, useCallback } from 'react';
import type { ScrollViewProps } from 'react-native';

import { SheetScrollView } from '../overlays/Sheet';
import { logEventWithUserDetails } from '../../services/AnalyticsLogger';
import type { DoctorSummary } from '../../graphql/doctorRecords';
import { LiveDoctorList } from './LiveDoctorList';
import type { DoctorFilter } from './useDoctorList';

type Props = DoctorFilter & {
  /** Comes before the profile opens: the sheet closes. */
  onPress?: () => void;
};

/** The doctors of a sheet. A tap opens the profile. */
export function DoctorsListContainerBM({ specializationId, institutionId, onDemand, top, onPress }: Props) {
  const navigation = useNavigation();

  const open = useCallback(
    (doctor: DoctorSummary) => {
      onPress?.();
      if (onDemand) logEventWithUserDetails('ondemand_specialist_doctor_select', 'clicked an on-demand doctor');
      navigation.navigate('DoctorInformation', { ...doctor, specializationId, institutionId });
    },
    [navigation, onPress, onDemand, specializationId, institutionId],
  );

  return (
    <LiveDoctorList
      specializationId={specializationId}
      institutionId={institutionId}
      onDemand={onDemand}
      top={top}
      first={10}
      onPress={open}
      renderScrollComponent={SheetBody}
      contentContainerStyle={{ paddingBottom: 60 }}
    />
  );
}

/** Pulling it down moves the sheet: it can't ask for new rows as well. */
function SheetBody({ refreshControl: _, ...props }: ScrollViewProps) {
  return <SheetScrollView {...(props as ComponentProps<typeof SheetScrollView>)} />;
}
