import { GET_DOCTOR } from '../../graphql/DoctorQueries';
import { useFreshQuery } from '../../services/live/useFreshQuery';
import { Text } from '../Text';
import { PersonLoading, UserSelector } from './UserSelector';

type Props = { id: string; noWrapper?: boolean };

/** The doctor of a consultation. */
export function DoctorContainer({ id, noWrapper }: Props) {
  const { data, loading } = useFreshQuery(GET_DOCTOR, { variables: { id }, fetchPolicy: 'network-only', errorPolicy: 'all' });
  if (loading) return <PersonLoading />;
  const doctor = data?.doctor;
  if (!doctor) return <Text>No selected Doctor</Text>;
  return <UserSelector data={{ ...doctor, subtitle: doctor.specializations?.[0]?.alias ?? '' }} noWrapper={noWrapper} />;
}
