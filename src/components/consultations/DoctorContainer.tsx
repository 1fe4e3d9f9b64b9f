/*
 * Loads a doctor by id and hands the record to `UserSelector`, with the alias of the first
 * specialization as the subtitle.
 */
import { GET_DOCTOR } from '../../graphql/DoctorQueries';
import { ON_DUTY } from '../../services/consultations/services';
import { useFreshQuery } from '../../services/live/useFreshQuery';
import { Text } from '../Text';
import { PersonLoading, UserSelector } from './UserSelector';

type Props = { id: string; noWrapper?: boolean };

/** The doctor of a consultation; nobody where whoever is on duty comes. */
export function DoctorContainer({ id, noWrapper }: Props) {
  const isChosen = id !== ON_DUTY;
  // A hook has to run on each render, so `ON_DUTY` passes undefined in place of options and the
  // return comes after it.
  const { data, loading } = useFreshQuery(GET_DOCTOR, isChosen ? { variables: { id }, fetchPolicy: 'cache-and-network', errorPolicy: 'all' } : undefined);
  if (!isChosen) return null;
  const doctor = data?.doctor;
  // Loading counts only without a doctor, so one already at hand stays visible during a request.
  if (!doctor) return loading ? <PersonLoading /> : <Text>No selected Doctor</Text>;
  return <UserSelector data={{ ...doctor, subtitle: doctor.specializations?.[0]?.alias ?? '' }} noWrapper={noWrapper} />;
}
