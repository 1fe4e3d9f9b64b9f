/*
 * Holds the text being written to a channel, with a button for attachments and one for sending.
 * Each change goes both to state and to ChatDraftStore, from which the next mount reads it back.
 * onTyping gets true on each change, and false on blur, on sending and on unmounting. The caller
 * renders the attachment sheet; only its open flag lives here.
 */
import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { Keyboard, Pressable, StyleSheet, TextInput, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { Fonts } from '../../assets/fonts';
import { textSizes, space } from '../../assets/tokens';
import { ChatDraftStore } from '../../stores/ChatDraftStore';
import { Press } from '../buttons/Press';
import { Icon } from '../Icon';

type Props = {
  /**
   * Also the key under which the draft is kept.
   */
  channelUrl: string;
  /**
   * Gets the text as typed, untrimmed, even if it is only spaces.
   */
  onSend: (text: string) => void;
  /** Tells the others that the person writes, and that they have stopped. */
  onTyping?: (isTyping: boolean) => void;
  /** The sheet that the plus opens. */
  attachments: (sheet: { open: boolean; onClose: () => void }) => ReactNode;
};

/** Where a message is written. The keyboard is there at once. */
export function ChatComposer({ channelUrl, onSend, onTyping, attachments }: Props) {
  const input = useRef<TextInput>(null);
  // The function form reads the draft on the first render only. Afterwards the state leads and the
  // store follows.
  const [text, setText] = useState(() => ChatDraftStore.read(channelUrl));
  const [attaching, setAttaching] = useState(false);

  // An effect event sees the latest onTyping, so the cleanup below can have an empty dependency
  // list and still call the current one. Without that cleanup, leaving in mid-sentence could leave
  // the others seeing a person who still writes.
  const stopTyping = useEffectEvent(() => onTyping?.(false));
  useEffect(() => () => stopTyping(), []);

  // Keeps state and draft in step. Sending calls it directly, not through change, so that emptying
  // the field doesn't count as typing.
  function write(next: string) {
    setText(next);
    ChatDraftStore.keep(channelUrl, next);
  }

  function change(next: string) {
    write(next);
    onTyping?.(true);
  }

  // text is the value of this render, so onSend still gets the whole message after write('') has
  // asked for an empty field. The draft is emptied at once, without waiting for the outcome.
  function send() {
    onTyping?.(false);
    write('');
    onSend(text);
  }

  // The keyboard is sent away first, so that it doesn't compete with the sheet for room.
  function attach() {
    Keyboard.dismiss();
    setAttaching(true);
  }

  return (
    <View style={styles.row}>
      <Press aria-label="Attach" onPress={attach} feedback="dim" style={styles.button}>
        <Icon name="plusCircle" size={26} />
      </Press>
      <Pressable accessible={false} tabIndex={-1} onPress={() => input.current?.focus()} style={styles.field}>
        <TextInput
          ref={input}
          value={text}
          onChangeText={change}
          onBlur={() => onTyping?.(false)}
          placeholder="Type a message"
          placeholderTextColor={Colors.secondaryBlack}
          aria-label="Type a message"
          allowFontScaling={false}
          autoCorrect={false}
          autoFocus
          multiline
          style={[styles.input, growing]}
        />
      </Pressable>
      {text.length > 0 ? (
        <Press aria-label="Send" onPress={send} hitSlop={30} feedback="dim" style={styles.button}>
          <Icon name="send" color={Colors.primary} />
        </Press>
      ) : (
        <View style={styles.end} />
      )}
      {attachments({ open: attaching, onClose: () => setAttaching(false) })}
    </View>
  );
}

/** As high as what was typed; phones do so by themselves. */
const growing = { fieldSizing: 'content' } as object;

/**
 * Height of one line. The input grows to 3 × 22 = 66 and then scrolls. A single line with the
 * field's padding takes 22 + 20 = 42, which fits its minimum of 44.
 */
const LINE = 22;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', paddingVertical: space(2), paddingLeft: space(1), borderTopWidth: 1, borderTopColor: Colors.lighterGray },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  // Its air stays while a long text scrolls.
  field: { flex: 1, justifyContent: 'center', minHeight: 44, paddingVertical: 10, borderRadius: 22, backgroundColor: '#F7F8FA' },
  input: {
    // Three whole lines.
    lineHeight: LINE,
    maxHeight: 3 * LINE,
    paddingHorizontal: space(4),
    paddingVertical: 0,
    fontFamily: Fonts['Gilroy-Medium'],
    fontSize: textSizes.md,
    color: Colors.black,
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  end: { width: space(4) },
});
