/*
 * Builds a doctor's profile from the route's parameters and a query for the rest. The scroll
 * view's offset is shared by the cover picture, which scrolls with the page, and the header, which
 * stands outside the scroll view and so stays put. PageState shows the loader or hands the found
 * doctor to the details. The booking button also waits for the doctor, while the header has a name
 * from the first render.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedRef, useScrollOffset } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Colors } from '../../../assets/colors';
import { BaseScreen } from '../../../components/BaseScreen';
import { useDoctorStatus } from '../../../components/doctors/useDoctorStatus';
import { PageState } from '../../../components/layout/PageState';
import { Text } from '../../../components/Text';
import { useScreen } from '../../../components/useScreen';
import { GET_DOCTOR } from '../../../graphql/DoctorQueries';
import { useParams } from '../../../navigation/useParams';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { AvailablePulse } from './AvailablePulse';
import { BookButtonContainer } from './BookButtonContainer';
import { DoctorDetails } from './DoctorDetails';
import { DoctorInfoHeader } from './DoctorInfoHeader';
import { DoctorInformationLoader } from './DoctorInformationLoader';
import { composedName } from './doctorTexts';
import { ProfilePic } from './ProfilePic';

/** Who a doctor is, and the way to a consultation. */
export function DoctorInformation() {
  useScreen();
  const { _id, firstName, lastName, specializationId, institutionId } = useParams('DoctorInformation');
  const { bottom } = useSafeAreaInsets();
  const scroll = useAnimatedRef<Animated.ScrollView>();
  // A shared value that changes on the UI thread; the header and the picture get the value itself
  // and read it in their own animated styles.
  const y = useScrollOffset(scroll);
  // What the cache holds can show at once while the network is asked again, and with the error
  // policy 'all' a partial answer keeps its data beside the errors.
  const { data, ...request } = useFreshQuery(GET_DOCTOR, { variables: { id: _id }, fetchPolicy: 'cache-and-network', errorPolicy: 'all' });
  // Comes separately from the profile, so the availability row can change without a new answer to
  // the query.
  const isAvailable = useDoctorStatus(_id);
  const doctor = data?.doctor;
  // The names come from the route, so only prefix and suffix are added later: "Ana Cruz" may
  // become "Dr. Ana Cruz, MD".
  const name = composedName({ firstName, lastName }, doctor);
  // A specialization chosen on the way here wins. Without one, or with an empty id, the doctor's
  // first counts, and until the doctor is loaded this can be undefined.
  const field = specializationId || doctor?.specializations?.[0]?.id;

  return (
    <BaseScreen fullScreen>
      <Animated.ScrollView
        ref={scroll}
        // There is nothing in it that a keyboard could reach.
        tabIndex={0}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        contentContainerStyle={[styles.page, { paddingBottom: bottom + 100 }]}
      >
        <PageState {...request} of={doctor} whileLoading={<DoctorInformationLoader />}>
          {(found) => (
            <>
              <ProfilePic url={found.signedUrl} scrollYValue={y} name={name} />
              <View style={styles.availability}>
                {isAvailable && (
                  <>
                    <AvailablePulse />
                    <Text font="Gilroy-Bold" size={15} color={Colors.greenStatus}>
                      {' Available now'}
                    </Text>
                  </>
                )}
              </View>
              <DoctorDetails doctor={found} name={name} specializationId={field} />
            </>
          )}
        </PageState>
      </Animated.ScrollView>
      <DoctorInfoHeader index={y} name={name} />
      {doctor && <BookButtonContainer id={_id} specializationId={field} institutionId={institutionId} specializations={doctor.specializations} />}
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  // As high without its text: a doctor who comes online moves nothing.
  availability: { flexDirection: 'row', alignItems: 'center', height: 25, marginTop: 15, marginLeft: 10 },
});
