/*
 * Centres an icon, a heading and a line of text in the room that the keyboard leaves. `NoResult`
 * is the same notice with fixed words.
 */
import { Keyboard, KeyboardAvoidingView, Pressable, StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import type { IconKey } from '../../assets/icons';
import { greys, space } from '../../assets/tokens';
import { Icon } from '../Icon';
import { Heading } from '../layout/Heading';
import { Text } from '../Text';

type Props = { icon: IconKey; title: string; text: string };

/** What a search page says while it has nothing to show. It makes way for the keyboard, and a tap puts that away. */
export function SearchNotice({ icon, title, text }: Props) {
  // The Pressable spans the whole area so that a tap beside the words counts too.
  // `accessible={false}` keeps it from merging its children into one element for screen readers,
  // and `tabIndex={-1}` takes it out of the tab order.
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.fill}>
      <Pressable accessible={false} tabIndex={-1} onPress={Keyboard.dismiss} style={styles.notice}>
        <View style={styles.circle}>
          <Icon name={icon} size={40} color={Colors.primary} />
        </View>
        <Heading title={title} size="xl" align="center" />
        <Text color={greys['gray.500']} align="center">
          {text}
        </Text>
      </Pressable>
    </KeyboardAvoidingView>
  );
}

export const NoResult = () => (
  <SearchNotice
    icon="cross"
    title={"Sorry we can't find what \nyou're looking for right now"}
    text="Try again using different spelling or keywords"
  />
);

/**
 * `fill` and `notice` both need `flex: 1`: the outer one takes the page and gives up room to the
 * keyboard's padding, and the inner one centres its content in what remains.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  notice: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space(3), padding: space(6) },
  circle: { width: 88, height: 88, alignItems: 'center', justifyContent: 'center', borderRadius: 44, backgroundColor: Colors.disabledPrimary },
});
