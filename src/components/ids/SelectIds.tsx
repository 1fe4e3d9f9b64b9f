/*
 * Lists the saved IDs of the holder and the dependents, with the pills that fit the checkout in
 * progress. `IdCardStore` tells which checkout that is, `useSavedIds` loads the cards, and a press
 * on a row opens `SelectIdInfo`, which writes the choice back to the same store.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useSnapshot } from 'valtio';

import { space } from '../../assets/tokens';
import { GET_SELECTABLE_IDS } from '../../graphql/SelectIdQuery';
import { IdCardStore } from '../../stores/IdCardStore';
import { BaseScreen } from '../BaseScreen';
import { BackButton } from '../buttons/BackButton';
import { NextButton } from '../buttons/NextButton';
import { PageFoot } from '../layout/PageFoot';
import { IdRow } from './IdRow';
import { IdTabs } from './IdTabs';
import { allIds, idTypes } from './idTypes';
import { SelectIdInfo } from './SelectIdInfo';
import { useSavedIds } from './useSavedIds';

/**
 * Taken by position: `idTypes` must keep PWD first and Senior Citizen second, or the pills below
 * would offer the wrong types.
 */
const [pwd, senior, ...others] = idTypes;
/**
 * The first entry is the pill selected at the start: Senior Citizen for pharma, which has no
 * "All", and "All" for a consult.
 */
const chips = { pharma: [senior, pwd], consult: [allIds, senior, pwd, ...others] };

/** The saved IDs that a checkout can take: the holder's own, and those of the dependents. */
export function SelectIds() {
  const navigation = useNavigation();
  const { activeCheckout } = useSnapshot(IdCardStore.store);
  // All four types are loaded for either checkout; for pharma, a health ID arrives too but no pill
  // shows it.
  const { cards, loading, error, refresh } = useSavedIds(GET_SELECTABLE_IDS, ['company_id', 'health_id', 'pwd_id', 'sc_id']);

  // With no checkout set in the store, the wider choice of a consult applies.
  const taken = chips[activeCheckout || 'consult'];

  // Leaves this list before the form opens and tells the form what the pills offer, for pharma
  // `['sc_id', 'pwd_id']`.
  function addId() {
    navigation.goBack();
    navigation.navigate('SavedIdsForm', { checkoutTakes: taken.map(({ value }) => value) });
  }

  return (
    <BaseScreen enableInactivity>
      <View style={styles.page}>
        <View style={styles.head}>
          <BackButton icon="back_arrow" size="lg" title="Saved IDs" />
        </View>
        <IdTabs
          cards={cards}
          chips={taken}
          renderItem={(card, tab) => (
            <IdRow card={card} named={tab === 'dependents'} onPress={() => navigation.navigate('Modal', { content: <SelectIdInfo card={card} isOwn={tab === 'primary'} /> })} />
          )}
          loading={loading}
          error={error}
          refresh={refresh}
        />
      </View>
      <PageFoot>
        <NextButton title="Add ID" onPress={addId} />
      </PageFoot>
    </BaseScreen>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, gap: space(3) }, head: { paddingHorizontal: space(5) } });
