/*
 * Shows one saved card from the params it was opened with and lets the person make it the primary
 * one or delete it. Both changes go through `actOnce` with a record of doubt and a check that
 * reads the card back from the server, so that a try whose answer got lost can be settled by
 * looking. The switch follows local state, which moves only after a change has succeeded. Deleting
 * also clears the card from the Apollo cache and from PaymentStore before the page closes.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { deleteIcon } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { TouchButton } from '../../../components/buttons/TouchButton';
import { Toggle } from '../../../components/inputs/Toggle';
import { PageFoot } from '../../../components/layout/PageFoot';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { Separator } from '../../../components/layout/Separator';
import { DialogCard } from '../../../components/overlays/DialogCard';
import { Text } from '../../../components/Text';
import { useAction } from '../../../components/useAction';
import { DELETE_PAYMENT_CARD, TOKENIZED_PAYMENT_CARD_UPDATE } from '../../../graphql/PaymentMutations';
import { GET_TOKENIZED_PAYMENT_CARDS } from '../../../graphql/PaymentQueries';
import { useParams } from '../../../navigation/useParams';
import { showAlert } from '../../../platform/alert';
import { client } from '../../../services/client';
import { actOnce, failureKind, Unanswered } from '../../../services/failure';
import { PaymentStore } from '../../../stores/PaymentStore';
import { errorText } from '../../../utils/errorText';
import { CardFace } from './CardFace';

/**
 * Shared by both actions. A refusal by the server gets its own title, and anything else the
 * general one.
 */
const onFailure = (failure: unknown) =>
  showAlert({ title: failureKind(failure) === 'refused' ? 'SERVER ERROR' : 'Error', message: errorText(failure) });

/**
 * Gives undefined for a card that isn't in the list.
 */
async function readCard(cardId: string) {
  // The cache would still tell how things were before the change, so the question has to go to the
  // server.
  const { data } = await client.query({ query: GET_TOKENIZED_PAYMENT_CARDS, fetchPolicy: 'network-only' });
  // A missing list must not pass for a missing card: the removal below would take that as proof
  // that the card is gone.
  if (!data?.tokenizedPaymentCards) throw new Unanswered();
  return data.tokenizedPaymentCards.find(({ id }) => id === cardId);
}

/** One saved card: whether it is the first choice, and the way to take it out. */
export function LinkSettings() {
  const navigation = useNavigation();
  const params = useParams('LinkSettings');
  const { cardId, tokenId, typeValue, typeDisplay, buttonDisplay, maskedCardNumber, onDelete } = params;
  // The params are only the starting value. They don't change with an update, so the switch reads
  // this state.
  const [isPrimary, setIsPrimary] = useState(params.isDefault);
  const [deleting, setDeleting] = useState(false);
  // One record for each action, so that an open removal doesn't bear on the switch, or the other
  // way round. The ref keeps the same objects through all renders.
  const doubts = useRef({ primary: { open: false }, removal: { open: false } }).current;

  const update = useAction(
    async (isDefault: boolean) => {
      const ask = () => client.mutate({ mutation: TOKENIZED_PAYMENT_CARD_UPDATE, variables: { cardId, isDefault } });
      await actOnce(doubts.primary, ask, async () => {
        const card = await readCard(cardId);
        // An unset flag counts as not primary, so null matches a request for false. An empty
        // object means that the change is already in place. Undefined means that it isn't, also
        // when the card can't be found.
        return card && (card.isDefault ?? false) === isDefault ? {} : undefined;
      });
      // Reached only when nothing was thrown, so a failed update leaves the switch where it was.
      setIsPrimary(isDefault);
    },
    { saves: true, onFailure },
  );

  // Switching off acts at once, while switching on asks first. Until the person agrees and the
  // update succeeds, `isPrimary` stays false, and cancelling has nothing to undo.
  function onSwitch(on: boolean) {
    if (!on) return void update.run(false);
    showAlert({
      title: 'Would you like to use this as your primary payment method?',
      buttons: [
        { text: 'Cancel', style: 'cancel' },
        { text: 'Set as primary', onPress: () => void update.run(true) },
      ],
    });
  }

  const remove = useAction(
    async () => {
      // The cache entry is found through the deleted card in the answer. Spreading it gives
      // `identify` an object even when the answer holds no card.
      const ask = () =>
        client.mutate({
          mutation: DELETE_PAYMENT_CARD,
          variables: { cardId },
          // The list below shows it no more, also before it has asked again.
          update: (cache, { data }) => void cache.evict({ id: cache.identify({ ...data?.tokenizedPaymentCardToDelete }) }),
        });
      // The opposite reading of the update's check: here a card that is still found means not
      // done, and one that is missing means done.
      await actOnce(doubts.removal, ask, async () => ((await readCard(cardId)) ? undefined : {}));
      // Nothing is charged to a card that is gone.
      PaymentStore.forgetCard(tokenId);
      // Runs the opener's `onDelete` before going back. From PaymentLink that is the toast, which
      // is then shown over the list.
      return () => {
        setDeleting(false);
        onDelete?.();
        navigation.goBack();
      };
    },
    { spinner: false, saves: true, onFailure },
  );

  return (
    <BaseScreen enableInactivity>
      <ProfileHeader title={typeValue} viewProfile={false} style={styles.header} />
      <ScrollView contentContainerStyle={styles.content}>
        <CardFace {...params} />
        <View style={styles.row}>
          <View style={styles.texts}>
            <Text font="Gilroy-Bold" size="md">
              Set as Primary
            </Text>
            <Text size="xs" color={Colors.secondaryBlack}>
              Set this as the default payment method when checking out.
            </Text>
          </View>
          <Toggle label="Set as Primary" value={isPrimary} onChange={onSwitch} disabled={update.busy !== false} />
        </View>
        <Separator />
        <Detail label="Card number" value={maskedCardNumber} />
        <Detail label={typeDisplay} value={typeValue} />
      </ScrollView>
      <PageFoot>
        <TouchButton title={buttonDisplay} onPress={() => setDeleting(true)} bg={Colors.lighterRed} fontColor={Colors.red} />
      </PageFoot>
      <DialogCard
        open={deleting}
        onClose={() => setDeleting(false)}
        picture={deleteIcon}
        pictureSize={80}
        title="Delete payment option"
        text="Are you sure you want to remove this payment option?"
        sideBySide
        buttons={[
          { label: 'Cancel', plain: true, color: Colors.red, onPress: () => setDeleting(false) },
          { label: buttonDisplay, color: Colors.red, onPress: remove.run, loading: remove.busy },
        ]}
      />
    </BaseScreen>
  );
}

/**
 * A caption with its value below, for the facts under the card.
 */
const Detail = ({ label, value }: { label: string; value: string }) => (
  <View>
    <Text size="xs" color={Colors.secondaryBlack}>
      {label}
    </Text>
    <Text font="Gilroy-Bold" size="md">
      {value}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  header: { paddingHorizontal: space(5) },
  content: { gap: space(5), paddingHorizontal: space(5), paddingVertical: space(3) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space(4) },
  texts: { flexShrink: 1, gap: 2 },
});
