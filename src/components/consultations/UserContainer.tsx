import { FETCH_USER_DATA_V2 } from '../../graphql/AccountQueries';
import { useFreshQuery } from '../../services/live/useFreshQuery';
import { Text } from '../Text';
import { PersonLoading, UserSelector } from './UserSelector';

type Props = {
  /** Whom the consultation is for, by its record. Without one it is the account's holder. */
  patient?: { id?: string | null; name?: string | null } | null;
};

/** The patient of a consultation. */
export function UserContainer({ patient }: Props) {
  const { data, loading } = useFreshQuery(FETCH_USER_DATA_V2, { fetchPolicy: 'cache-first', errorPolicy: 'all' });
  if (loading) return <PersonLoading />;
  const holder = data?.fetchUserDataV2;
  if (patient?.name && patient.id !== holder?._id) return <UserSelector data={{ firstName: patient.name, subtitle: 'Dependent' }} noWrapper />;
  if (!holder) return <Text>No selected User</Text>;
  return <UserSelector data={{ firstName: holder.firstName, lastName: holder.lastName, subtitle: 'Primary' }} noWrapper />;
}
