/*
 * Chooses between an empty form and one filled from a stored dependent, by the route's `state`.
 * When editing, the record is loaded first, and the header here stands in only while there is no
 * dependent to hand to the form.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { PageState } from '../../../components/layout/PageState';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { useFormRecord } from '../../../components/useFormRecord';
import { useParams } from '../../../navigation/useParams';
import { isInDoubt } from '../../../services/personChanges';
import { DependentForm } from './DependentForm';
import { useDependent } from './useDependent';

/** Adds a dependent, or changes what is known of one. */
export function DependentsForm() {
  const params = useParams('DependentsForm');
  return <BaseScreen>{params.state === 'Edit' ? <EditForm _id={params._id} /> : <DependentForm />}</BaseScreen>;
}

function EditForm({ _id }: { _id: string }) {
  // Asked once, on mount, so the fetch policy below stays the same while the form is open, even if
  // the doubt is settled meanwhile. A dependent in doubt is also read from the network, not just
  // from the cache.
  const [isOld] = useState(() => isInDoubt(_id));
  const { dependent: known, ...request } = useDependent(_id, isOld ? 'cache-and-network' : 'cache-first');
  const dependent = useFormRecord(_id, known, request.asking);
  return (
    <>
      {!dependent && <ProfileHeader title="Edit dependent profile" viewProfile={false} style={styles.header} />}
      <PageState {...request} of={dependent}>
        {(person) => <DependentForm _id={_id} dependent={person} />}
      </PageState>
    </>
  );
}

const styles = StyleSheet.create({ header: { paddingHorizontal: space(5) } });
