import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSnapshot } from 'valtio';

import { space } from '../../assets/tokens';
import { BaseScreen } from '../../components/BaseScreen';
import { BackButton } from '../../components/buttons/BackButton';
import { NextButton } from '../../components/buttons/NextButton';
import { Card } from '../../components/ids/Card';
import { type IdTab, IdTabs } from '../../components/ids/IdTabs';
import { allIds, idTypes } from '../../components/ids/idTypes';
import { useSavedIds } from '../../components/ids/useSavedIds';
import { PageFoot } from '../../components/layout/PageFoot';
import { GET_USER_DOCUMENTS } from '../../graphql/SavedIdQueries';
import { breaks, refreshPages } from '../../services/live/breaks';
import { savedIdStore } from '../../stores/savedIdStore';
import { insist } from '../../utils/flow';

const chips = [allIds, ...idTypes];

/** The ID cards that the account's holder keeps in the app, for themselves and for the dependents. */
export function IdCards() {
  const navigation = useNavigation();
  const { refetchIdCard, savedFor } = useSnapshot(savedIdStore.store);
  const [tab, setTab] = useState<IdTab>('primary');
  const [turnedFor, setTurnedFor] = useState(savedFor);
  // Whoever comes back from saving a card looks for it.
  if (savedFor !== turnedFor) {
    setTurnedFor(savedFor);
    if (savedFor) setTab(savedFor);
  }
  const { cards, since, loading, error, refresh } = useSavedIds(GET_USER_DOCUMENTS, ['company_id', 'health_id', 'pwd_id', 'sc_id']);

  // After a change the old list isn't true any more: there is none until an answer has come since.
  const [missed, setMissed] = useState<{ failure: unknown; at: number }>();
  const isMissing = missed !== undefined && since < missed.at;
  const reread = async () => {
    await refresh();
    setMissed(undefined);
  };
  const catchUp = useEffectEvent(async () => {
    await insist(reread).catch((failure: unknown) => {
      // From now on the list asks by itself, as after any lost connection.
      refreshPages();
      setMissed({ failure, at: breaks.count() });
    });
    savedIdStore.setRefetchIdCard(false);
  });
  useEffect(() => {
    if (refetchIdCard) void catchUp();
  }, [refetchIdCard]);

  return (
    <BaseScreen enableInactivity>
      <View style={styles.page}>
        <View style={styles.head}>
          <BackButton icon="back_arrow" size="lg" title="Saved IDs" />
        </View>
        <IdTabs
          selected={tab}
          onSelect={setTab}
          cards={isMissing || refetchIdCard ? undefined : cards}
          chips={chips}
          renderItem={(card, whose) => <Card item={card} named={whose === 'dependents'} />}
          loading={loading || refetchIdCard}
          error={isMissing ? missed.failure : error}
          refresh={reread}
        />
      </View>
      <PageFoot>
        <NextButton title="Add ID" onPress={() => navigation.navigate('SavedIdsForm')} />
      </PageFoot>
    </BaseScreen>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, gap: space(3) }, head: { paddingHorizontal: space(5) } });
