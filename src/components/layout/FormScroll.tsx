import { createContext, use, useRef } from 'react';
import { ScrollView, StyleSheet, View, type ScrollViewProps } from 'react-native';

import { space } from '../../assets/tokens';

/** Around the field, with room for two lines of what is wrong with it. */
const AIR = space(11);

const Reveal = createContext<(field: View) => void>(() => undefined);

/** Brings a field into sight that can't take the keyboard, such as one that opens a sheet. */
export const useReveal = () => use(Reveal);

/**
 * The part of a form that scrolls, inside a `KeyboardAvoidingWrapper`. The field with the focus stays in sight when the
 * keyboard takes its room, and when the keyboard's own key leads to the next field.
 */
export function FormScroll({ children, style, contentContainerStyle, ...rest }: ScrollViewProps) {
  const scroll = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const focused = useRef<Partial<Pick<View, 'measureLayout'>> | null>(null);
  const shown = useRef({ top: 0, height: 0 });

  function reveal() {
    if (!content.current || !shown.current.height) return;
    // A browser's own controls, such as a switch, can't tell.
    focused.current?.measureLayout?.(content.current, (_left, y, _width, fieldHeight) => {
      const { top, height } = shown.current;
      const [start, end] = [Math.max(0, y - AIR), y + fieldHeight + AIR];
      if (end > top + height) scroll.current?.scrollTo({ y: end - height });
      else if (start < top) scroll.current?.scrollTo({ y: start });
    });
  }

  return (
    <ScrollView
      ref={scroll}
      bounces={false}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={32}
      onScroll={({ nativeEvent }) => void (shown.current.top = nativeEvent.contentOffset.y)}
      onLayout={({ nativeEvent }) => {
        shown.current.height = nativeEvent.layout.height;
        reveal();
      }}
      {...rest}
      style={[styles.fill, style]}
      contentContainerStyle={styles.grow}
    >
      <View
        ref={content}
        style={[styles.grow, contentContainerStyle]}
        onFocus={({ target }) => {
          focused.current = target as unknown as View;
          reveal();
        }}
        onBlur={() => void (focused.current = null)}
      >
        <Reveal
          value={(field) => {
            focused.current = field;
            reveal();
          }}
        >
          {children}
        </Reveal>
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, grow: { flexGrow: 1 } });
