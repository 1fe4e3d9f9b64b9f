/*
 * Lists a dependent's saved IDs with chips to filter them by, above a button that opens the form
 * for another. The query's state goes to `IdList`, and a return to the page asks for the cards
 * again, so that an ID added on the form shows up.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { NextButton } from '../../../components/buttons/NextButton';
import { Card } from '../../../components/ids/Card';
import { IdList, noSavedIds } from '../../../components/ids/IdList';
import { allIds, type IdChip, idTypes } from '../../../components/ids/idTypes';
import { PageFoot } from '../../../components/layout/PageFoot';
import { toastError } from '../../../components/overlays/toast';
import { useOnReturn } from '../../../components/useOnReturn';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { insist } from '../../../utils/flow';
import { GET_USER_DEPENDENT_SAVEIDS } from '../graphql/DependentIdQuery';

/**
 * Taken by position, so these names are right only as long as `idTypes` keeps its order.
 */
const [pwd, senior, health, company] = idTypes;
/**
 * `company` is copied to get another title here; the shared entry stays unchanged for other users
 * of `idTypes`.
 */
const chips: IdChip[] = [allIds, senior, pwd, health, { ...company, title: 'Company ID' }];

/** The saved IDs of one dependent, named by `_id`: a tab of the dependent's page. */
export function SaveIds({ userId }: { userId: string }) {
  const navigation = useNavigation();
  const { data, loading, error, refetch } = useFreshQuery(GET_USER_DEPENDENT_SAVEIDS, {
    variables: { userId, documentNames: ['sc_id', 'pwd_id', 'health_id', 'company_id'] },
    fetchPolicy: 'cache-and-network',
  });
  // Nobody awaits this request, so its failure is caught here and shown as a toast.
  useOnReturn(() => void insist(refetch).catch(toastError));

  // `cards` stays undefined until there is data and becomes an empty list when the answer has no
  // dependents: "not read yet" and "none saved" remain apart.
  return (
    <View style={styles.tab}>
      <View style={styles.list}>
        <IdList
          cards={data && (data.getUserDocuments?.dependents ?? [])}
          chips={chips}
          renderItem={(card) => <Card item={card} />}
          whenEmpty={noSavedIds}
          loading={loading}
          error={error}
          refresh={refetch}
        />
      </View>
      <PageFoot>
        <NextButton title="Add ID" onPress={() => navigation.navigate('SavedIdsForm', { ownerId: userId })} />
      </PageFoot>
    </View>
  );
}

const styles = StyleSheet.create({ tab: { flex: 1 }, list: { flex: 1 } });
