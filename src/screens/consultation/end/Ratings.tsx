/*
 * Collects a rating with tags and notes, and saves it for one consultation. Choosing a face sets
 * the rating, which decides the tags on offer, reveals the notes and enables the button.
 * Submitting reads the event for the two ids the route does not carry, sends the mutation and then
 * opens the thanks dialog, whose button leads home. Tags belong to the chosen face and are cleared
 * with it, while the notes survive a change of face.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { ratingGreatColored } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { NextButton } from '../../../components/buttons/NextButton';
import { Press } from '../../../components/buttons/Press';
import { TextField } from '../../../components/inputs/TextField';
import { FormScroll } from '../../../components/layout/FormScroll';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import { PageFoot } from '../../../components/layout/PageFoot';
import { CloseCross } from '../../../components/overlays/CloseCross';
import { DialogCard } from '../../../components/overlays/DialogCard';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { useAction } from '../../../components/useAction';
import { goHome } from '../../../navigation/navigationRef';
import { useParams } from '../../../navigation/useParams';
import { showAlert } from '../../../platform/alert';
import { client } from '../../../services/client';
import { readEvent } from '../../../services/consultations/standing';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { errorText } from '../../../utils/errorText';
import { ADD_DOCTOR_RATING, GET_RATING_TAGS } from '../graphql/RatingQueries';
import { faces } from './faces';

/**
 * Both the limit of the notes field and the start of the counter below it: 30 characters typed
 * leave 420.
 */
const MOST = 450;

/** How the consultation was: a face, some words to choose, and some of one's own. */
export function Ratings() {
  const navigation = useNavigation();
  const { eventId } = useParams('Ratings');
  const { data } = useFreshQuery(GET_RATING_TAGS, { fetchPolicy: 'cache-and-network', errorPolicy: 'all' });
  // Zero means that no face is chosen yet. The faces count from 1 to 5, so zero can stand for
  // hidden tags and a disabled button.
  const [rating, setRating] = useState(0);
  const [tags, setTags] = useState<string[]>([]);
  const [notes, setNotes] = useState('');
  const [thanks, setThanks] = useState(false);

  // Each entry holds a list of options, and these are flattened into one list. A missing answer or
  // a null list counts as empty, so the page works without tags while the query is loading or has
  // failed.
  const groups = data?.getRatingTags?.flatMap(({ ratingOptions }) => ratingOptions ?? []) ?? [];
  // One option can serve several faces: with ratingNumber [1, 2] its tags are offered for a rating
  // of 1 or 2, and not for 5.
  const offered = groups.filter(({ ratingNumber }) => ratingNumber?.includes(rating)).flatMap((group) => group.tags ?? []);

  function chooseFace(number: number) {
    // A second tap on the same face must not clear the tags already chosen.
    if (number === rating) return;
    setRating(number);
    // The tags on offer change with the face. A tag kept from the last one could be sent although
    // it is no longer shown and cannot be unticked.
    setTags([]);
  }

  // Works on the latest list rather than the rendered one, so two quick taps both count. With
  // ["a"] chosen, "b" gives ["a", "b"], and "a" again gives ["b"].
  const toggle = (tag: string) => setTags((last) => (last.includes(tag) ? last.filter((one) => one !== tag) : [...last, tag]));

  const { run, busy } = useAction(
    async () => {
      // The route brings only the event's id; the patient and the doctor are read when the rating
      // is sent.
      const event = await readEvent(eventId);
      // The mutation declares both ids as String! and takes no null, so a missing one is sent as
      // an empty string.
      const [userId, doctorId] = [event?.requestBy?.id ?? '', event?.requestTo?.id ?? ''];
      await client.mutate({ mutation: ADD_DOCTOR_RATING, variables: { eventId, userId, doctorId, rating, tags, notes } });
      // Reached only when the mutation has succeeded. A failure skips it and goes to the alert,
      // and the face, tags and notes stay in state for another try.
      setThanks(true);
    },
    { spinner: false, saves: true, onFailure: (failure) => showAlert({ title: 'Can`t submit rating', message: errorText(failure) }) },
  );

  // Tags and notes are mounted only above a rating of zero. The dialog has two wordings: ratings 4
  // and 5 get the thanks for positive feedback, 1 to 3 the promise to do better.
  return (
    <BaseScreen enableInactivity>
      <KeyboardAvoidingWrapper scrollable={false}>
        <FormScroll contentContainerStyle={styles.content}>
          <CloseCross onPress={navigation.goBack} />
          <Text role="heading" font="Gilroy-Bold" size="2xl" align="center">
            How was your consultation?
          </Text>
          <View role="radiogroup" aria-label="Rating" style={styles.faces}>
            {faces.map(({ ratingNumber, alias, color, imageGray, imageColored }) => {
              const isChosen = ratingNumber === rating;
              return (
                <Press key={alias} role="radio" aria-checked={isChosen} aria-label={alias} onPress={() => chooseFace(ratingNumber)} style={styles.face}>
                  <Picture source={isChosen ? imageColored : imageGray} width={50} height={50} />
                  <Text font="Gilroy-Bold" color={isChosen ? color : '#C0C5D2'}>
                    {alias}
                  </Text>
                </Press>
              );
            })}
          </View>
          {rating > 0 && (
            <>
              <View style={styles.tags}>
                {offered.map((tag) => (
                  <Press key={tag} role="checkbox" aria-checked={tags.includes(tag)} onPress={() => toggle(tag)} style={[styles.tag, tags.includes(tag) && styles.chosen]}>
                    <Text>{tag}</Text>
                  </Press>
                ))}
              </View>
              <TextField label="Share your experience" optional placeholder="Please share your experience" value={notes} onChangeText={setNotes} maxLength={MOST} minHeight={120} multiline />
              <Text size="xs" color={Colors.secondaryBlack} align="right">
                {MOST - notes.length}
              </Text>
            </>
          )}
        </FormScroll>
        <PageFoot>
          <NextButton title={busy ? 'Loading' : 'Submit'} onPress={run} disabled={rating === 0} busy={busy} />
        </PageFoot>
      </KeyboardAvoidingWrapper>
      <DialogCard
        open={thanks}
        picture={ratingGreatColored}
        pictureSize={100}
        title="Thank you for your feedback"
        text={
          rating > 3
            ? 'Thank you for the postive feedback we will still improving our service even better'
            : 'We will do our best to improve our services thank you for your honest feedback'
        }
        buttons={[{ label: 'Okay', onPress: goHome }]}
      />
    </BaseScreen>
  );
}

/**
 * The chosen style is laid over the tag style and changes colours only, so ticking a tag does not
 * move the others.
 */
const styles = StyleSheet.create({
  content: { gap: space(5), paddingHorizontal: space(5), paddingBottom: space(5) },
  faces: { flexDirection: 'row', justifyContent: 'space-between' },
  face: { alignItems: 'center', gap: space(1.5), minWidth: 56 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: space(2) },
  tag: { minHeight: 40, justifyContent: 'center', paddingHorizontal: space(4), borderWidth: 1, borderRadius: 20, borderColor: Colors.lighterGray, backgroundColor: Colors.white },
  chosen: { borderColor: Colors.primary, backgroundColor: Colors.disabledPrimary },
});
