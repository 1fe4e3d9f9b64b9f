/*
 * Shows the card of the doctor whom a specialization features. Two queries run in a row: the first
 * finds the doctor's id, the second fetches the profile for it. The parent hears two things at
 * different times: whether the section has anything to show, and, as soon as the first query has
 * finished, that the section's height can be relied on. A tap on the card opens the doctor's page
 * with params taken from the profile.
 */
import { useNavigation } from '@react-navigation/native';
import { memo, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { featuredIcon, heartIcon } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { ListFailure } from '../../../components/lists/ListFailure';
import { ShimmerLoading } from '../../../components/lists/ShimmerLoading';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { failureKind } from '../../../services/failure';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { EventService } from '../../../utils/enumerations';
import { asWritten } from '../../../utils/money';
import { GET_DOCTOR, GET_FEATURED_DOCTOR } from '../../../graphql/DoctorQueries';
import { ServiceLabels } from '../../../components/doctors/ServiceLabels';
import { nameOf } from '../../../components/doctors/useDoctorList';

/** The doctor that a specialization puts forward, if any. */
function useFeaturedDoctor(specializationId: string) {
  const featured = useFreshQuery(GET_FEATURED_DOCTOR, { variables: { specializationId }, fetchPolicy: 'cache-and-network', errorPolicy: 'all' });
  const id = featured.data?.getFeaturedDoctor?.doctorId;
  // Gets no options until the first query has given an id, so where nobody is featured no profile
  // is asked for.
  const profile = useFreshQuery(GET_DOCTOR, id ? { variables: { id }, fetchPolicy: 'cache-and-network', errorPolicy: 'all' } : undefined);
  // The error and its refetch come from the same query, so a retry repeats the one that failed.
  const { error, refetch } = featured.error ? featured : profile;
  // A doctor whom the backend refuses to show has left: the section goes with him.
  const hasLeft = profile.error && failureKind(profile.error) === 'refused';
  // isOpen covers the first query only, while loading covers both. With the error dropped for a
  // doctor who has left, the section hides instead of offering a retry that would be refused
  // again.
  return { doctor: profile.data?.doctor, isOpen: featured.loading, loading: featured.loading || profile.loading, error: hasLeft ? undefined : error, refetch };
}

type Props = {
  specializationId: string;
  /**
   * Only handed on to the doctor's page; it does not narrow who is featured.
   */
  institutionId?: string;
  /** Hears whether there is anything to show. */
  setShowFeatureDoctor: (shown: boolean) => void;
  /** Hears once it is known whether anybody is featured. */
  onKnown: () => void;
};

export const FeaturedDoctorContainer = memo(function FeaturedDoctorContainer({ specializationId, institutionId, setShowFeatureDoctor, onKnown }: Props) {
  const { doctor, isOpen, loading, error, refetch } = useFeaturedDoctor(specializationId);
  // True from the first loading render on, which matches the value the parent starts with.
  const shown = Boolean(loading || error || doctor);
  useLayoutEffect(() => setShowFeatureDoctor(shown), [shown, setShowFeatureDoctor]);
  // Does not wait for the profile: once an id is known the placeholder already holds the card's
  // height, so the rows below can appear without moving later. A failed first query counts as
  // known too.
  useLayoutEffect(() => {
    if (!isOpen) onKnown();
  }, [isOpen, onKnown]);
  const navigation = useNavigation();
  if (loading) {
    return (
      <View style={[styles.block, styles.loading]}>
        <ShimmerLoading type="banner" height={HEIGHT} />
      </View>
    );
  }
  // The early returns stand below the hooks, which must run in the same order on every render.
  if (error) return <ListFailure error={error} refresh={refetch} />;
  if (!doctor) return null;

  const { id, firstName, lastName, middleName, prefix, suffix, rating, signedUrl } = doctor;
  const [services, specializations] = [doctor.services ?? [], doctor.specializations ?? []];
  // Takes the first scheduled video service; a doctor without one leaves the price undefined.
  const price = services.find(({ type }) => type === EventService.SCHEDULED_VIDEO)?.price;
  // The id travels as _id here. specializationId is the one of this page, apart from the doctor's
  // own specializations.
  const params = { _id: id, firstName, lastName, middleName, prefix, suffix, services, rating, specializations, signedUrl, specializationId, institutionId };

  // Badge and heart lie beside the pressable card, not inside it, and come later so that they are
  // drawn on top. A tap on the heart therefore does not open the doctor's page.
  return (
    <View style={styles.block}>
      <Press onPress={() => navigation.navigate('DoctorInformation', params)} style={{ gap: 2 }}>
        <View style={[styles.picture, !signedUrl && styles.noPicture]}>
          {signedUrl ? (
            // Whole, since a card this wide would cut a portrait down to eyes and nose.
            <Picture source={signedUrl} width="100%" height={HEIGHT} style={styles.portrait} />
          ) : (
            <Text font="Gilroy-Bold" size={15} color={Colors.white}>
              NO IMAGE
            </Text>
          )}
        </View>
        <View style={styles.name}>
          <Text font="Gilroy-Bold" size={17} numberOfLines={1} style={{ flexShrink: 1 }}>
            {nameOf(doctor)}
          </Text>
          <Text font="Gilroy-Bold" size={17} style={{ flexShrink: 0 }}>
            {asWritten('₱ ', price)}
          </Text>
        </View>
        <Text color={Colors.secondaryBlack}>{specializations[0]?.alias ?? ''}</Text>
        <ServiceLabels services={services} />
      </Press>
      <Picture source={featuredIcon} width={71} height={36} label="Featured" style={styles.badge} />
      {/* Takes its own taps, and does nothing with them. */}
      <View onStartShouldSetResponder={() => true} style={styles.heart}>
        <Picture source={heartIcon} width={36} height={36} />
      </View>
    </View>
  );
});

/**
 * Shared by the picture and its placeholder. Whoever changes the texts under the picture must
 * adjust the 69 added below, which makes the placeholder 239 high.
 */
const HEIGHT = 170;

const styles = StyleSheet.create({
  block: { marginTop: 20 },
  // As high as the card, so that nothing below moves when it comes.
  loading: { minHeight: HEIGHT + 69 },
  picture: {
    height: HEIGHT,
    marginBottom: space(1.5),
    borderRadius: 20,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  noPicture: { backgroundColor: Colors.gray },
  portrait: { backgroundColor: Colors.disabledPrimary },
  name: { flexDirection: 'row', justifyContent: 'space-between', gap: space(2) },
  badge: { position: 'absolute', top: 3, left: -10 },
  heart: { position: 'absolute', top: 2, left: '88%' },
});
