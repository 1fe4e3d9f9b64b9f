import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSnapshot } from 'valtio';

import { idCard } from '../../assets/images/images';
import { space } from '../../assets/tokens';
import { FETCH_USER_DATA_V2 } from '../../graphql/AccountQueries';
import { GET_SELECTABLE_IDS } from '../../graphql/SelectIdQuery';
import { useFreshQuery } from '../../services/live/useFreshQuery';
import { IdCardStore } from '../../stores/IdCardStore';
import { BaseScreen } from '../BaseScreen';
import { BackButton } from '../buttons/BackButton';
import { NextButton } from '../buttons/NextButton';
import { PageFoot } from '../layout/PageFoot';
import { FlatlistLoader } from '../lists/FlatlistLoader';
import { ListMessage } from '../lists/ListMessage';
import { ListState } from '../lists/ListState';
import { MyTab } from '../lists/MyTab';
import { type IdType, idTypes } from './idTypes';
import { SelectIdRow } from './SelectIdRow';
import { TabButton } from '../lists/TabButton';

const [pwd, senior, ...others] = idTypes;
const inOrder = [senior, pwd, ...others];
const chips = { pharma: [senior, pwd], consult: [{ value: 'all', title: 'All' } as const, ...inOrder] };

const documentNames: IdType[] = ['company_id', 'health_id', 'pwd_id', 'sc_id'];

/** The saved IDs that a checkout can take: the holder's own, and those of the dependents. */
export function SelectIds() {
  const navigation = useNavigation();

  function addId() {
    navigation.goBack();
    navigation.navigate('SavedIdsForm');
  }

  return (
    <BaseScreen enableInactivity>
      <View style={styles.page}>
        <BackButton icon="back_arrow" size="lg" title="Saved IDs" />
        <MyTab
          content={[
            { tabName: 'Primary', tabBody: <SelectIdTab owner="primary" /> },
            { tabName: 'Dependents', tabBody: <SelectIdTab owner="dependents" /> },
          ]}
        />
      </View>
      <PageFoot>
        <NextButton title="Add ID" onPress={addId} />
      </PageFoot>
    </BaseScreen>
  );
}

function SelectIdTab({ owner }: { owner: 'primary' | 'dependents' }) {
  const { activeCheckout } = useSnapshot(IdCardStore.store);
  const types = chips[activeCheckout || 'consult'];
  const [selected, setSelected] = useState<string>(types[0].value);
  const profile = useFreshQuery(FETCH_USER_DATA_V2, {});
  const userId = profile.data?.fetchUserDataV2?._id;
  const ids = useFreshQuery(GET_SELECTABLE_IDS, userId ? { variables: { userId, documentNames }, fetchPolicy: 'cache-and-network' } : undefined);
  const cards = ids.data?.getUserDocuments?.[owner];

  return (
    <View style={styles.tab}>
      <TabButton tabs={types} selected={selected} onPress={setSelected} />
      <ListState
        data={cards?.filter(({ name }) => selected === 'all' || name === selected)}
        keyOf={({ _id }) => _id}
        renderItem={(card) => <SelectIdRow card={card} isOwn={owner === 'primary'} />}
        loading={profile.loading || ids.loading}
        error={profile.error ?? ids.error}
        refresh={userId ? ids.refetch : profile.refetch}
        whileLoading={<FlatlistLoader />}
        whenEmpty={
          <ListMessage
            picture={idCard}
            title={cards?.length ? 'Nothing of this kind yet' : 'No Saved Ids yet'}
            text="Upload your ID and get verified to enjoy discounts and faster transactions"
          />
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: space(3), paddingHorizontal: space(5) },
  tab: { flex: 1, gap: space(3) },
});
