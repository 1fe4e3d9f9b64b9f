import type { FlashListProps, FlashListRef } from '@shopify/flash-list';
import { type Ref, useCallback } from 'react';
import { View } from 'react-native';

import { ListFailure } from '../lists/ListFailure';
import { ListMessage } from '../lists/ListMessage';
import { ListState } from '../lists/ListState';
import { ShimmerLoading } from '../lists/ShimmerLoading';
import type { DoctorSummary } from '../../graphql/doctorRecords';
import { CategoryListItem } from './CategoryListItem';
import { DoctorsCategoryList } from './DoctorsCategoryList';
import { PERSON_ROW } from '../lists/PersonRow';
import { type DoctorFilter, useDoctorList } from './useDoctorList';

/** How the list scrolls within its page or sheet. */
export type ScrollProps = Pick<
  FlashListProps<DoctorSummary>,
  'ListHeaderComponent' | 'renderScrollComponent' | 'contentContainerStyle' | 'onMomentumScrollBegin' | 'onMomentumScrollEnd'
> & { ref?: Ref<FlashListRef<DoctorSummary>> };

type Props = DoctorFilter &
  ScrollProps & {
    /** How many the first request asks for. */
    first?: number;
    /** Shows only the first rows, for a section of a page that does the scrolling. */
    viewAll?: boolean;
    /** Keeps the placeholders, also when the answer is there. */
    isHeld?: boolean;
    onPress: (doctor: DoctorSummary) => void;
  };

const FEW = 5;

// They stay the same, so that the list draws nothing anew while its second request is under way.
const whileLoading = <ShimmerLoading type="list" iconType="user" />;
const nobody = <ListMessage icon="imageInverted" title="No Available Doctor at the moment" style={{ justifyContent: 'flex-start', paddingVertical: 20 }} />;
const keyOf = ({ _id }: DoctorSummary) => _id;

/** The doctors that match a filter, updated live. Only rows on the screen exist, and each subscribes to its doctor's status. */
export function LiveDoctorList({ specializationId, institutionId, top, onDemand, first, viewAll, isHeld = false, onPress, ...scroll }: Props) {
  const { doctors, loading: isAsking, isShort, error, refetch } = useDoctorList({ specializationId, institutionId, top, onDemand }, first);
  const loading = isAsking || isHeld;

  const renderItem = useCallback((doctor: DoctorSummary) => <CategoryListItem doctor={doctor} onPress={onPress} />, [onPress]);

  if (viewAll) {
    // As high as the rows to come, so that the sections below don't jump.
    if (loading) return <View style={{ minHeight: FEW * PERSON_ROW }}>{whileLoading}</View>;
    if (doctors.length > 0) return <DoctorsCategoryList data={doctors.slice(0, FEW)} onPress={onPress} />;
    return error ? <ListFailure error={error} refresh={refetch} /> : nobody;
  }
  return (
    <ListState
      data={loading ? undefined : doctors}
      keyOf={keyOf}
      renderItem={renderItem}
      loading={loading}
      isShort={isShort && !isHeld}
      error={error}
      whileLoading={whileLoading}
      whenEmpty={nobody}
      refresh={refetch}
      {...scroll}
    />
  );
}
