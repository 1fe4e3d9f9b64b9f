/*
 * Draws one row of the specialists list, with picture, alias, number of doctors and a chevron. The
 * row asks for its number itself once isSeen is true; before that, and while the answer loads, a
 * shimmer takes the place of the text. A press hands the whole item back to the parent, which
 * decides what follows.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Icon } from '../../../components/Icon';
import { ItemPicture } from '../../../components/lists/ItemPicture';
import { Shimmer } from '../../../components/lists/Shimmer';
import { Text } from '../../../components/Text';
import { GET_TOTAL_ONDEMAND_DOCTORS } from '../../../graphql/DoctorQueries';
import type { SpecializationRecord } from '../../../graphql/doctorRecords';
import { useFreshQuery } from '../../../services/live/useFreshQuery';

type Props = {
  item: SpecializationRecord;
  /** Whether the row has come into sight: only then is it worth a question. */
  isSeen: boolean;
  onPress: (item: SpecializationRecord) => void;
};

/**
 * Specialists divides by this to turn a scroll distance into a number of rows. It is a minimum
 * height here, so rows that grow taller only make that number too high, and their questions come a
 * little early.
 */
export const SPECIALIST_ROW = 66;

/** A specialization, and how many of its doctors are available now. */
export function SpecialistInfo({ item, isSeen, onPress }: Props) {
  // An unseen row passes undefined in place of options, so a long list doesn't ask for all its
  // numbers at once. 'network-only' keeps an old number in the cache from passing for the present
  // one.
  const { data, loading } = useFreshQuery(
    GET_TOTAL_ONDEMAND_DOCTORS,
    isSeen ? { variables: { specializationId: item._id, onDemand: true }, fetchPolicy: 'network-only', errorPolicy: 'all' } : undefined,
  );
  // A null total becomes undefined, so one test covers every missing answer, while 0 stays a
  // number and gets its circle. A count of 3 reads "3 Available doctors" and 1 reads "1 Available
  // doctor"; without a count, trim() drops the leading space.
  const count = data?.getDoctors?.totalDocs ?? undefined;
  return (
    <Press onPress={() => onPress(item)} feedback="light" style={styles.row}>
      <ItemPicture pictureUrl={item.pictureUrl} size={50} />
      <View style={styles.texts}>
        <Text font="Gilroy-Bold">{item.alias}</Text>
        {loading || !isSeen ? (
          <Shimmer width="60%" height={14} />
        ) : (
          <Text size="xs" color={Colors.secondaryBlack}>{`${count ?? ''} Available ${(count ?? 0) > 1 ? 'doctors' : 'doctor'}`.trim()}</Text>
        )}
      </View>
      {count !== undefined && (
        <View style={styles.count}>
          <Text size="xs">{count}</Text>
        </View>
      )}
      <Icon name="chevronRight" size={20} color={Colors.secondaryBlack} />
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3), minHeight: SPECIALIST_ROW },
  texts: { flex: 1, gap: 4 },
  count: { minWidth: 24, height: 24, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 6, borderRadius: 12, backgroundColor: Colors.lightGray },
});
