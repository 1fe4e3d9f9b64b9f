/*
 * Draws a doctor as a row with name, first specialization, services and the price of a scheduled
 * video call. The hooks for availability sit in a child of their own, so a change of status
 * redraws the dot and not the row.
 */
import { memo } from 'react';

import { Colors } from '../../assets/colors';
import { Text } from '../Text';
import { EventService } from '../../utils/enumerations';
import type { DoctorSummary } from '../../graphql/doctorRecords';
import { PersonRow } from '../lists/PersonRow';
import { ServiceLabels } from './ServiceLabels';
import { StatusDot } from '../lists/StatusDot';
import { nameOf } from './useDoctorList';
import { useDoctorStatus } from './useDoctorStatus';
import { useRested } from '../lists/useRested';

type Props = { doctor: DoctorSummary; onPress?: (doctor: DoctorSummary) => void };

/** One doctor of a list, with a dot that tells whether he is available now. */
export const CategoryListItem = memo(function CategoryListItem({ doctor, onPress }: Props) {
  const pricing = doctor.pricing ?? [];
  // Prices come from the first entry that is not archived; without one the list is empty and the
  // price text stays blank.
  const prices = pricing.find(({ isArchived }) => !isArchived)?.prices ?? [];
  const video = prices.find(({ type }) => type === EventService.SCHEDULED_VIDEO);

  return (
    <PersonRow
      pictureUrl={doctor.signedUrl}
      name={nameOf(doctor)}
      role={doctor.specializations?.[0]?.alias ?? ''}
      status={<DoctorDot id={doctor._id} />}
      feedback="dim"
      onPress={() => onPress?.(doctor)}
    >
      <ServiceLabels services={pricing.flatMap((entry) => entry.prices ?? [])} />
      <Text font="Gilroy-Bold" size="sm" color={Colors.textBlack}>
        {[video?.unit, video?.amount].filter((part) => part != null).join(' ')}
      </Text>
    </PersonRow>
  );
});

/**
 * Hands the id on once `rested` is truthy; until then the status hook gets undefined.
 */
function DoctorDot({ id }: { id: string }) {
  const rested = useRested(id);
  return <StatusDot available={useDoctorStatus(rested ? id : undefined)} />;
}
