/*
 * Shows two consent boxes and saves the choices made in them. What a box shows is the person's own
 * touch if there is one, otherwise the consent last loaded. Saving reads the backend's state
 * afresh, fills the untouched boxes from it, sends both values and puts the answer in the cache.
 * `actChecked` gets both the sending and a way to look up whether the choices have arrived.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { successWhite } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { NextButton } from '../../../components/buttons/NextButton';
import { Checkbox } from '../../../components/inputs/Checkbox';
import { PageFoot } from '../../../components/layout/PageFoot';
import { PageState } from '../../../components/layout/PageState';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { Shimmer } from '../../../components/lists/Shimmer';
import { BoxToast, showToast } from '../../../components/overlays/toast';
import { Text } from '../../../components/Text';
import { useAction } from '../../../components/useAction';
import { GET_USER_CONSENTS, UPDATE_USER_CONSENTS } from '../../../graphql/ConsentQueries';
import { client } from '../../../services/client';
import { hasConsent } from '../../../services/consents';
import { actChecked, NotSent, Refused } from '../../../services/failure';
import { changeKnown } from '../../../services/live/changeKnown';
import { useFreshQuery } from '../../../services/live/useFreshQuery';

/**
 * The order matters: `save` takes `promotions` from the first entry and `personalInfo` from the
 * second. `as const` keeps the keys and types as literals, from which `Box` and `Choices` are
 * derived.
 */
const boxes = [
  { key: 'promotions', type: 'PROMOTIONS', label: 'Send me special offers and deals from VeloraMD.' },
  {
    key: 'personalInfo',
    type: 'PERSONAL_INFO',
    label: 'Allow VeloraMD to share my anonymized data with partners for service improvements.',
  },
] as const;

type Box = (typeof boxes)[number];

/**
 * A missing key means that the box wasn't touched, which is different from false, a box that was
 * unticked.
 */
type Choices = Partial<Record<(typeof boxes)[number]['key'], boolean>>;

/** What the person allows. A box that was touched keeps their choice, whatever answer comes later. */
export function Consent() {
  const navigation = useNavigation();
  // The rest, `refetch` included, stays together in `request`, which `save` uses and `PageState`
  // gets whole.
  const { data, ...request } = useFreshQuery(GET_USER_CONSENTS, { fetchPolicy: 'cache-and-network' });
  const [chosen, setChosen] = useState<Choices>({});
  // Who was never asked has no list yet, and may give both.
  const consents = data?.getUserConsents && (data.getUserConsents.consents ?? []);
  // `??` and not `||`: a box that was just unticked holds false, and that has to win over a
  // consent given earlier.
  const isGiven = (box: Box) => chosen[box.key] ?? hasConsent(consents, box.type);

  async function save() {
    // Goes through `refetch` each time, so that both the state before sending and the later check
    // come from a new request rather than from what the page shows.
    const read = async () => (await request.refetch()).data?.getUserConsents;
    const held = await read();
    // Without the current state an untouched box has no value to send. This is thrown before the
    // mutation, so nothing has changed on the backend.
    if (!held) throw new NotSent();
    // Both are sent: one that wasn't touched here stays as another phone may have left it meanwhile.
    const given = (box: Box) => chosen[box.key] ?? hasConsent(held.consents, box.type);
    // For example, with promotions held as given, personal info not given and only the second box
    // ticked here, `chosen` is { personalInfo: true } and both values go out as true.
    const input = { promotions: given(boxes[0]), personalInfo: given(boxes[1]) };
    const send = async () => {
      const { data: answer } = await client.mutate({ mutation: UPDATE_USER_CONSENTS, variables: { input } });
      // An answer without the consents counts as a refusal, even though the request itself didn't
      // throw.
      if (!answer?.updateUserConsents) throw new Refused('Your choice could not be saved. Please try again.');
      // Whoever comes back finds it so.
      changeKnown(GET_USER_CONSENTS, () => ({ getUserConsents: answer.updateUserConsents }));
      return true;
    };
    // The second function reads the consents again and compares both boxes with `input`. It gives
    // true only if both match, otherwise undefined rather than false: a mismatch is left open, not
    // reported as a definite no.
    await actChecked(send, async () => {
      const now = await read();
      return boxes.every((box) => hasConsent(now?.consents, box.type) === input[box.key]) || undefined;
    });
  }

  const { run, busy } = useAction(
    async () => {
      await save();
      // The toast and the way back are returned as a function, so neither comes about when `save`
      // throws.
      return () => {
        showToast(<BoxToast message="Consent updated!" icon={successWhite} />);
        navigation.goBack();
      };
    },
    { spinner: false, saves: true },
  );

  // "Save" waits for the loaded consents and for at least one touched box. An empty list is
  // enough, as an array is truthy even without entries. A box ticked and unticked again still
  // counts as touched, because its key stays in `chosen`.
  return (
    <BaseScreen>
      <ScrollView contentContainerStyle={styles.page}>
        <ProfileHeader viewProfile={false} />
        <Text role="heading" font="Gilroy-Bold" size="2xl" color={Colors.black}>
          Consent
        </Text>
        <Text color={Colors.secondaryBlack}>Stay updated with the latest VeloraMD health tips, offers and deals.</Text>
        <View style={styles.boxes}>
          <PageState
            {...request}
            of={consents}
            failed="Your choices could not be loaded"
            whileLoading={boxes.map(({ key }) => (
              <Shimmer key={key} height={44} />
            ))}
          >
            {boxes.map((box) => (
              <Checkbox key={box.key} checked={isGiven(box)} onChange={(given) => setChosen({ ...chosen, [box.key]: given })} label={box.label}>
                <Text color={isGiven(box) ? Colors.black : Colors.secondaryBlack} style={styles.label}>
                  {box.label}
                </Text>
              </Checkbox>
            ))}
          </PageState>
        </View>
      </ScrollView>
      <PageFoot>
        <NextButton title="Save" onPress={run} busy={busy} disabled={!consents || Object.keys(chosen).length === 0} />
      </PageFoot>
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: space(3), paddingHorizontal: 20 },
  boxes: { flexGrow: 1, gap: space(3) },
  label: { flex: 1 },
});
