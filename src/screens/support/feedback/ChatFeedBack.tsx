/*
 * Shows the rating form over a chat: five stars, an optional comment and a submit button. Whether
 * it is open comes from SupportFeedbackStore, which useDeskChat sets when the agents' closing
 * message arrives, together with the ticket to be rated. Score and comment are local until submit
 * passes them to sendFeedback and switches the store from this form to the thanks. Closing the
 * form without an answer is left to onHide.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSnapshot } from 'valtio';

import { Colors } from '../../../assets/colors';
import { shadows, space } from '../../../assets/tokens';
import { TouchButton } from '../../../components/buttons/TouchButton';
import { TextField } from '../../../components/inputs/TextField';
import { Centered } from '../../../components/overlays/Centered';
import { CloseCross } from '../../../components/overlays/CloseCross';
import { Layer } from '../../../components/overlays/Layer';
import { Text } from '../../../components/Text';
import { SupportFeedbackStore } from '../../../stores/SupportFeedbackStore';
import { RateStar } from './RateStar';
import { sendFeedback } from './sendFeedback';

/** How soon the second tap on the chosen star takes the choice back. */
const AGAIN = 1500;

/** Asks how it was, once the agents have ended a chat. `onHide`: nothing is said. */
export function ChatFeedBack({ onHide }: { onHide: () => void }) {
  const { modalFeedback } = useSnapshot(SupportFeedbackStore.store);
  // Zero stands for no star chosen. This state outlives the closing of the form, because the
  // component stays mounted with the chat and only the layer opens and shuts.
  const [score, setScore] = useState(0);
  const [comment, setComment] = useState('');
  // The running timer, or undefined when no tap is waiting for another. It is a ref because a
  // change to it alone needs no new render.
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);

  // Chooses a star, or takes the choice back. From 0, a tap on 4 gives 4; another tap on 4 keeps
  // it and starts the 1500 ms wait; one more within that time gives 0. After the wait has run out,
  // a tap on 4 merely starts a new one.
  function rate(star: number) {
    const isAgain = star === score && waiting.current !== undefined;
    // The old timer must go before a new one is set, or it would later wipe the ref of its
    // successor and cut that wait short. A tap on a different star ends the wait as well.
    clearTimeout(waiting.current);
    waiting.current = star === score && !isAgain ? setTimeout(() => (waiting.current = undefined), AGAIN) : undefined;
    setScore(isAgain ? 0 : star);
  }

  // The sending is not awaited, so the thanks appear at once, whatever becomes of the request;
  // sendFeedback catches its own failures. Without a ticket nothing is sent, but the thanks still
  // follow. No star is required: an untouched form sends the score 0.
  function submit() {
    SupportFeedbackStore.cloaseModalFeedBack();
    // Read from the store itself and not from a snapshot, as this runs in an event and needs the
    // present value.
    const { ticket } = SupportFeedbackStore.store;
    if (ticket) void sendFeedback(ticket, score, comment);
    SupportFeedbackStore.openModalProvidingFeedback();
  }

  return (
    <Layer open={modalFeedback} onBack={onHide} motion="none" label="Rate your experience">
      <Centered style={styles.page}>
        <View style={styles.card}>
          <ScrollView contentContainerStyle={styles.content} bounces={false} keyboardShouldPersistTaps="handled">
            <View style={styles.head}>
              <Text role="heading" font="Gilroy-Bold" size="xl">
                Rate your experience
              </Text>
              <Text size="md" color={Colors.secondaryBlack}>
                Are you satisfied with our service?
              </Text>
            </View>
            <View role="radiogroup" aria-label="Stars" style={styles.stars}>
              {[1, 2, 3, 4, 5].map((star) => (
                <RateStar key={star} number={star} isColored={score >= star} onClick={() => rate(star)} />
              ))}
            </View>
            <View style={styles.comment}>
              <Text role="heading" font="Gilroy-Bold" size="md">
                Share your experience
                <Text size="md" color={Colors.secondaryBlack}>
                  {' (optional)'}
                </Text>
              </Text>
              <TextField
                label="Share your experience"
                hideLabel
                placeholder="Please share your experience"
                value={comment}
                onChangeText={setComment}
                maxLength={250}
                numberOfLines={3}
                minHeight={150}
                borderColor={Colors.secondaryBlack}
                multiline
              />
            </View>
            <TouchButton title="Submit" onPress={submit} bg={Colors.primary} fontColor={Colors.white} />
          </ScrollView>
          <CloseCross onPress={onHide} inCorner size={18} />
        </View>
      </Centered>
    </Layer>
  );
}

const styles = StyleSheet.create({
  page: { padding: space(5) },
  card: { width: '100%', maxWidth: 400, maxHeight: '100%', borderRadius: 10, backgroundColor: Colors.white, boxShadow: shadows.floating },
  content: { gap: space(5), padding: space(5) },
  head: { gap: space(1), paddingRight: space(8) },
  comment: { gap: space(2) },
  stars: { flexDirection: 'row', justifyContent: 'space-between' },
});
