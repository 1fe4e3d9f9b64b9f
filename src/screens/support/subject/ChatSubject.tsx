/*
 * Takes the opening text of a new conversation and hands it to the onSubmit that came with the
 * route. Each keystroke goes both to the state, which draws the field, and to ChatDraftStore,
 * which outlives the page. A submit runs through useAction, whose busy flag drives the button; a
 * failure shows an alert and leaves the text in place.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard, Pressable, StyleSheet, TextInput } from 'react-native';

import { Colors } from '../../../assets/colors';
import { Fonts } from '../../../assets/fonts';
import { radii, space, textSizes } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { NextButton } from '../../../components/buttons/NextButton';
import { useGoBack } from '../../../components/buttons/useGoBack';
import { Icon } from '../../../components/Icon';
import { FormScroll } from '../../../components/layout/FormScroll';
import { HeaderButton } from '../../../components/layout/HeaderButton';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import { PageFoot } from '../../../components/layout/PageFoot';
import { Text } from '../../../components/Text';
import { useAction } from '../../../components/useAction';
import { useParams } from '../../../navigation/useParams';
import { showAlert } from '../../../platform/alert';
import { ChatDraftStore } from '../../../stores/ChatDraftStore';
import { LockStore } from '../../../stores/LockStore';
import { errorText } from '../../../utils/errorText';
import { ServicesTerms } from './ServicesTerms';

/**
 * Caps the field and feeds the counter: 20 characters typed leave 70.
 */
const LONGEST = 90;
/** Under this the subject is kept: its chat has no address yet. */
const DRAFT = 'subject';

/** Asks what a new conversation is about. Its opener makes it. */
export function ChatSubject() {
  const { onSubmit } = useParams('ChatSubject');
  const goBack = useGoBack();
  const input = useRef<TextInput>(null);
  // Given as a function so that the draft is read on the first render only; from then on write
  // keeps the two in step.
  const [text, setText] = useState(() => ChatDraftStore.read(DRAFT));
  const [tried, setTried] = useState(false);
  const [focused, setFocused] = useState(false);
  const { run, busy } = useAction(onSubmit, { saves: true, onFailure: (failure) => showAlert({ title: errorText(failure) }) });

  // Ties focus to the keyboard. Android can hide the keyboard and leave the field focused, and
  // focusing it again would then not bring the keyboard back; the blur makes the next press on the
  // box work.
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', () => input.current?.focus()),
      Keyboard.addListener('keyboardDidHide', () => input.current?.blur()),
    ];
    // Keyboard listeners are global and would otherwise outlive the page.
    return () => listeners.forEach((listener) => listener.remove());
  }, []);

  // Whoever leaves the page has done with the text; whom the lock takes away finds it again.
  useEffect(() => () => void (LockStore.store.unlocked && ChatDraftStore.keep(DRAFT, '')), []);

  // Both must change together: with the state alone, a text typed before the lock came would be
  // lost.
  function write(next: string) {
    setText(next);
    ChatDraftStore.keep(DRAFT, next);
  }

  function submit() {
    // Trimmed for the check only; onSubmit gets the text as typed.
    if (text.trim()) return run(text);
    setTried(true);
  }

  // An empty field isn't marked until a submit has been refused, and typing takes the mark off.
  const missing = tried && text === '';
  // The Pressable only widens the touch area of the field. It is hidden from screen readers and
  // tab order so that they meet the TextInput alone, which carries the label.
  return (
    <BaseScreen enableInactivity>
      <KeyboardAvoidingWrapper scrollable={false}>
        <FormScroll contentContainerStyle={styles.page}>
          <HeaderButton label="Close" onPress={goBack}>
            <Icon name="close" size={28} />
          </HeaderButton>
          <Text role="heading" font="Gilroy-Bold" size="2xl">
            How can we help?
          </Text>
          <Pressable
            accessible={false}
            tabIndex={-1}
            onPress={() => input.current?.focus()}
            style={[styles.box, focused && styles.focused, missing && styles.missing]}
          >
            <TextInput
              ref={input}
              value={text}
              onChangeText={write}
              onFocus={() => setFocused(true)}
              onBlur={() => setFocused(false)}
              placeholder="Please share your experience"
              placeholderTextColor={Colors.secondaryBlack}
              aria-label="How can we help?"
              aria-invalid={missing}
              allowFontScaling={false}
              maxLength={LONGEST}
              numberOfLines={3}
              multiline
              autoFocus
              style={styles.input}
            />
            <Text size="xs" color={Colors.secondaryBlack} style={styles.left} aria-label={`${LONGEST - text.length} characters left`}>
              {LONGEST - text.length}
            </Text>
          </Pressable>
          <ServicesTerms />
        </FormScroll>
        <PageFoot>
          <NextButton title="Submit" onPress={submit} busy={busy} />
        </PageFoot>
      </KeyboardAvoidingWrapper>
    </BaseScreen>
  );
}

/**
 * In the box's style array missing comes after focused, so the danger colour wins when both apply.
 */
const styles = StyleSheet.create({
  page: { gap: space(5), paddingHorizontal: space(6), paddingTop: space(5) },
  box: { height: 150, padding: space(3), borderWidth: 1.5, borderRadius: radii.card, borderColor: Colors.lighterGray },
  focused: { borderColor: Colors.primary },
  missing: { borderColor: Colors.danger },
  input: { flex: 1, padding: 0, textAlignVertical: 'top', fontFamily: Fonts['Gilroy-Medium'], fontSize: textSizes.md, color: Colors.black, outlineWidth: 0, outlineStyle: 'solid' },
  left: { alignSelf: 'flex-end' },
});
