import { ScrollView, StyleSheet } from 'react-native';

import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { ListFailure } from '../../../components/lists/ListFailure';
import { ShimmerLoading } from '../../../components/lists/ShimmerLoading';
import { useParams } from '../../../navigation/useParams';
import { DependentForm } from './DependentForm';
import { useDependent } from './useDependent';

/** Adds a dependent, or changes what is known of one. */
export function DependentsForm() {
  const params = useParams('DependentsForm');
  return <BaseScreen>{params.state === 'Edit' ? <EditForm _id={params._id} /> : <DependentForm />}</BaseScreen>;
}

/** The form waits until the person has been read. */
function EditForm({ _id }: { _id: string }) {
  const { dependent, error, refetch } = useDependent(_id);
  if (dependent) return <DependentForm _id={_id} dependent={dependent} />;
  return (
    <>
      <ProfileHeader title="Edit dependent profile" viewProfile={false} style={styles.inset} />
      <ScrollView contentContainerStyle={styles.content}>{error ? <ListFailure error={error} refresh={refetch} /> : <ShimmerLoading type="list" />}</ScrollView>
    </>
  );
}

const styles = StyleSheet.create({ inset: { paddingHorizontal: space(5) }, content: { flexGrow: 1, padding: space(5) } });
