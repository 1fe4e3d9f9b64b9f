/*
 * Gathers the people, time and reason of a consultation from three queries and its props into one
 * section. The queries cover the account holder, the chosen doctor and the patient; until they
 * have loaded, the placeholder of the loader stands here. After that each part appears by itself
 * if its data is there, while the reason is shown in any case. The memo keeps the section from
 * rendering again while its parent changes but its props don't.
 */
import { memo, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { BookedTime } from '../../../components/consultations/BookedTime';
import { Icon } from '../../../components/Icon';
import { PersonPicture } from '../../../components/people/PersonPicture';
import { Picture } from '../../../components/Picture';
import { profilePhoto } from '../../../components/profile/MainAvatar';
import { Text } from '../../../components/Text';
import { FETCH_USER_DATA_V2 } from '../../../graphql/AccountQueries';
import { FETCH_USER_DEPENDENTS_DETAILS } from '../../../graphql/DependentQueries';
import { GET_DOCTOR } from '../../../graphql/DoctorQueries';
import { ON_DUTY } from '../../../services/consultations/services';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { fullName } from '../../../utils/names';
import { PersonsLoading } from './CheckoutLoader';
import { Section } from '../../../components/checkout/Section';

type Props = {
  userId: string | null | undefined;
  /**
   * Used when the patient's details give no name, and for the picture when they give no first
   * name.
   */
  patientName: string | null | undefined;
  doctorId: string | null | undefined;
  /** When it is; a consultation on demand is now. */
  start?: string | null;
  reason: string;
  /**
   * At 0 the row with the clip is left out.
   */
  attachedFiles: number;
};

/** Who is consulted, for whom, and why. */
export const ConsultUsers = memo(function ConsultUsers({ userId, patientName, doctorId, start, reason, attachedFiles }: Props) {
  // A long story would push the payment out of sight; a tap shows all of it.
  const [isWhole, setIsWhole] = useState(false);
  // The account holder is asked for just to tell "Primary" from "Dependent": the patient is
  // primary when the holder's _id equals userId.
  const profile = useFreshQuery(FETCH_USER_DATA_V2, {});
  // ON_DUTY stands in doctorId where no particular doctor was picked, so there is no profile to
  // fetch for it.
  const isChosen = Boolean(doctorId) && doctorId !== ON_DUTY;
  // The `?? ''` is there for the types alone: isChosen already means that doctorId isn't empty,
  // but TypeScript can't follow that through Boolean(). With errorPolicy 'all', whatever came back
  // of the doctor is kept beside the errors.
  const asked = useFreshQuery(GET_DOCTOR, isChosen ? { variables: { id: doctorId ?? '' }, errorPolicy: 'all' } : undefined);
  const details = useFreshQuery(
    FETCH_USER_DEPENDENTS_DETAILS,
    userId ? { variables: { userId }, fetchPolicy: 'cache-and-network', errorPolicy: 'all' } : undefined,
  );
  // This return has to stay below the hooks, which must run in the same order at each render.
  // Errors aren't looked at: a doctor who didn't come leaves out the Specialist part, and a
  // patient who didn't come is named by patientName.
  if (profile.loading || asked.loading || details.loading) return <PersonsLoading />;

  // In the specialties below, `alias ?? []` makes flatMap drop an entry without a name:
  // 'Pediatrics', null, 'Allergy' become "Pediatrics, Allergy", with no empty place between
  // commas.
  const doctor = asked.data?.doctor;
  const holder = profile.data?.fetchUserDataV2;
  // profilePhoto takes the shape of the profile query, so the patient is wrapped as
  // fetchUserDataV2 below. The name falls back with `||` and not `??`, so that an empty string
  // gives way to patientName too.
  const patient = details.data?.fetchUserDependentDetails;
  return (
    <Section>
      {doctor && (
        <Person
          title="Specialist"
          name={fullName(doctor.firstName, doctor.lastName)}
          about={doctor.specializations?.flatMap(({ alias }) => alias ?? []).join(', ') ?? ''}
          picture={doctor.signedUrl}
        />
      )}
      {userId && (
        <Person
          title="Consultation for"
          name={fullName(patient?.firstName, patient?.lastName) || (patientName ?? '')}
          about={holder?._id === userId ? 'Primary' : 'Dependent'}
          face={<PersonPicture person={{ firstName: patient?.firstName ?? patientName, pictureUrl: profilePhoto({ fetchUserDataV2: patient ?? null }) }} size={PHOTO} />}
        />
      )}
      {start && <BookedTime start={start} />}
      <View style={styles.texts}>
        <Title>Reason</Title>
        <Text numberOfLines={isWhole ? undefined : 3} onPress={() => setIsWhole(true)}>
          {reason}
        </Text>
        {attachedFiles > 0 && (
          <View style={styles.files}>
            <Icon name="attach" size={16} color={Colors.secondaryBlack} />
            <Text size="xs" color={Colors.secondaryBlack}>{`${attachedFiles} attached files`}</Text>
          </View>
        )}
      </View>
    </Section>
  );
});

const Title = ({ children }: { children: string }) => (
  <Text size="xs" color={Colors.secondaryBlack}>
    {children}
  </Text>
);

type PersonProps = { title: string; name: string; about: string; picture?: string | null; face?: ReactNode };

/**
 * A `face` replaces the whole round photo. Without one, `picture` is laid over the user icon,
 * which is what remains to be seen when there is no picture.
 */
const Person = ({ title, name, about, picture, face }: PersonProps) => (
  <View style={styles.texts}>
    <Title>{title}</Title>
    <View style={styles.person}>
      {face ?? (
        <View style={styles.photo}>
          <Icon name="user" size={16} color={Colors.white} />
          {picture ? <Picture source={picture} width={PHOTO} height={PHOTO} contentFit="cover" style={StyleSheet.absoluteFill} /> : null}
        </View>
      )}
      <View style={styles.names}>
        <Text font="Gilroy-Bold" size="md">
          {name}
        </Text>
        <Text size="xs" color={Colors.secondaryBlack} numberOfLines={1}>
          {about}
        </Text>
      </View>
    </View>
  </View>
);

/**
 * The components above read this when they render, but `styles` reads it at once, so it has to
 * stay above that. The loader's circle of 44 with radius 22 matches it.
 */
const PHOTO = 44;

const styles = StyleSheet.create({
  texts: { gap: space(1.5) },
  person: { flexDirection: 'row', alignItems: 'center', gap: space(3) },
  names: { flex: 1, gap: 2 },
  photo: { width: PHOTO, height: PHOTO, borderRadius: PHOTO / 2, overflow: 'hidden', alignItems: 'center', justifyContent: 'center', backgroundColor: '#C3CFD9' },
  files: { flexDirection: 'row', alignItems: 'center', gap: space(1) },
});
