/*
 * Joins the live list to navigation: filter and scroll props pass through, and a tap is logged
 * before the profile opens.
 */
import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';

import { logEventWithUserDetails } from '../../services/AnalyticsLogger';
import type { DoctorSummary } from '../../graphql/doctorRecords';
import { LiveDoctorList, type ScrollProps } from './LiveDoctorList';
import type { DoctorFilter } from './useDoctorList';

type Props = DoctorFilter & ScrollProps & { viewAll?: boolean; isHeld?: boolean };

/** The doctors of a page. A tap opens the profile. */
export function DoctorListContainer({ specializationId, institutionId, ...rest }: Props) {
  const navigation = useNavigation();

  // Keeps its identity between renders, so memoized rows that receive it need not redraw.
  const onPress = useCallback(
    (doctor: DoctorSummary) => {
      logEventWithUserDetails('consultation_doctor_select', 'clicked a doctor on consultation');
      // The two ids come after the spread and win over fields of the same name in the record.
      navigation.navigate('DoctorInformation', { ...doctor, specializationId, institutionId });
    },
    [navigation, specializationId, institutionId],
  );

  return <LiveDoctorList specializationId={specializationId} institutionId={institutionId} onPress={onPress} {...rest} />;
}
