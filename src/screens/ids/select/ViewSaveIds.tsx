/*
 * Lists the saved IDs that may bring a discount, in one tab for the holder and one for the
 * dependents. `useSavedIds` fetches the cards, `usable` narrows and orders them, and `IdTabs`
 * draws them through `row`. A tap opens the card's page in the same stack, and the button at the
 * foot leads to the form for a new one; on return the list is fetched again.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { NextButton } from '../../../components/buttons/NextButton';
import { Icon } from '../../../components/Icon';
import { noSavedIds } from '../../../components/ids/IdList';
import { IdRow } from '../../../components/ids/IdRow';
import { type IdTab, IdTabs } from '../../../components/ids/IdTabs';
import { allIds, idTypes, idTypeToName } from '../../../components/ids/idTypes';
import { useSavedIds } from '../../../components/ids/useSavedIds';
import { PageFoot } from '../../../components/layout/PageFoot';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { toastError } from '../../../components/overlays/toast';
import { Text } from '../../../components/Text';
import { useOnReturn } from '../../../components/useOnReturn';
import { GET_USER_DOCUMENTS, type SavedId } from '../../../graphql/SavedIdQueries';
import { capitalizeFirstLetter } from '../../../utils/CommonUtils';
import { insist } from '../../../utils/flow';
import { fullName } from '../../../utils/names';

/**
 * Taken by position: `idTypes` must keep the PWD type first and the senior one second, or the
 * chips and the order of the list swap without a type error.
 */
const [pwd, senior] = idTypes;
const chips = [allIds, senior, pwd];

/** Those that may bring a discount, senior citizens' first. */
const usable = (cards: readonly SavedId[]) =>
  [senior, pwd].flatMap(({ value }) => cards.filter(({ name, status }) => name === value && status !== 'rejected'));

/** The IDs that bring a discount on a plan. */
export function ViewSaveIds() {
  const navigation = useNavigation();
  // All four types are asked for, and `usable` then keeps two. A PWD card, a senior's and a
  // rejected PWD card, for instance, come out as the senior's followed by the first PWD card.
  const { holder, cards, loading, error, refresh } = useSavedIds(GET_USER_DOCUMENTS, ['sc_id', 'pwd_id', 'health_id', 'company_id']);
  // A card may have been added in the form meanwhile. The promise isn't handed on, so its failure
  // has to be caught here and shown.
  useOnReturn(() => void insist(refresh).catch(toastError));

  // `usable` puts the cards of one type next to each other, so a single heading above the first
  // can serve for all of them; `opensType` says where it goes.
  function row(card: SavedId, tab: IdTab, opensType: boolean) {
    // The holder's own cards take the name from the holder, a dependent's card has it among its
    // own fields.
    const person = tab === 'primary' ? holder : card;
    const owner = capitalizeFirstLetter(fullName(person?.firstName, person?.lastName));
    // The name is added to the card here, because the next page gets no holder to take it from.
    const open = () => navigation.navigate('SelectSaveId', { screen: 'ViewSaveId', params: { item: { ...card, owner } } });
    return (
      <>
        {opensType && (
          <Text role="heading" font="Gilroy-Bold" size="md" style={styles.heading}>
            {idTypeToName(card.name)}
          </Text>
        )}
        <IdRow card={card} about={owner} status={capitalizeFirstLetter(card.status)} onPress={open} />
      </>
    );
  }

  return (
    <BaseScreen enableInactivity>
      <ProfileHeader title="Saved IDs" viewProfile={false} CustomButtonIcon={<Icon name="close" size={24} />} style={styles.header} />
      <View style={styles.page}>
        <IdTabs
          cards={cards && { primary: usable(cards.primary), dependents: usable(cards.dependents) }}
          chips={chips}
          renderItem={row}
          whenEmpty={noSavedIds}
          loading={loading}
          error={error}
          refresh={refresh}
        />
      </View>
      <PageFoot>
        <NextButton title="Add ID" onPress={() => navigation.navigate('SelectSaveId', { screen: 'SaveId' })} />
      </PageFoot>
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: space(5) },
  page: { flex: 1, gap: space(3), paddingTop: space(2) },
  heading: { paddingHorizontal: space(5), paddingTop: space(2) },
});
