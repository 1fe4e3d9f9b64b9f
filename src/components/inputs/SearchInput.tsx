/*
 * Draws a search field in several guises: a real input with a clearing cross, or a press target
 * that looks like one and only calls onPress. The input works with or without a value from its
 * owner, so hasText tracks on its own whether the cross is due. Typing runs through change, which
 * sets that flag and then tells the owner; the cross runs through clear, which empties the text by
 * the route the owner's callbacks ask for.
 */
import { memo, type ReactNode, useRef, useState } from 'react';
import { StyleSheet, TextInput, View, type TextInputProps } from 'react-native';

import { Colors } from '../../assets/colors';
import { Fonts } from '../../assets/fonts';
import type { IconKey } from '../../assets/icons';
import { searchIcon } from '../../assets/images/images';
import { greys, shadows, space, textSizes } from '../../assets/tokens';
import { Press } from '../buttons/Press';
import { Icon } from '../Icon';
import { Picture } from '../Picture';
import { Text } from '../Text';

type Props = Omit<TextInputProps, 'onPress'> & {
  /** All but "input" look like a field and open the search as a button. */
  actAs?: 'input' | 'button' | 'rounded' | 'grayedOut';
  showIcon?: boolean;
  icon?: IconKey;
  iconColor?: string;
  mt?: number;
  /** Draws no ground or ring: what holds it has its own. */
  plain?: boolean;
  /** The field's end, in place of the cross that clears it. */
  right?: ReactNode;
  onPress?: () => void;
  onSubmitSearch?: () => void;
  /** Empties the owner's text when the cross is pressed. */
  clearInputValue?: () => void;
  /** Told that the cross emptied the field. */
  inputRefClear?: () => void;
};

export const SearchInput = memo(function SearchInput({ actAs = 'input', ...rest }: Props) {
  if (actAs === 'button') return <SearchButton {...rest} />;
  // Of the other props only onPress goes on: this look has fixed words and its own picture, so
  // placeholder, mt and showIcon have no effect here.
  if (actAs === 'rounded' || actAs === 'grayedOut') return <SearchEverything raised={actAs === 'rounded'} onPress={rest.onPress} />;
  return <SearchField {...rest} />;
});

const PLACEHOLDER = 'Search for doctor, medicine, etc.';

/**
 * showIcon has no default, so icon and iconColor count only for a caller that sets it.
 */
function SearchButton({ placeholder = PLACEHOLDER, showIcon, icon = 'search', iconColor = greys['gray.400'], mt = 0, onPress }: Props) {
  return (
    <Press aria-label={placeholder} onPress={onPress} style={[styles.field, styles.grey, { marginTop: mt }]}>
      {showIcon && <Icon name={icon} size={24} color={iconColor} />}
      <Text size="lg" color={greys['gray.500']} numberOfLines={1} style={styles.text}>
        {placeholder}
      </Text>
    </Press>
  );
}

function SearchEverything({ raised, onPress }: { raised: boolean; onPress?: () => void }) {
  const size = raised ? 18.8 : 20;
  return (
    <Press onPress={onPress} style={[styles.field, raised ? styles.raised : styles.grey]}>
      <Picture source={searchIcon} width={size} height={size} />
      <Text font="Gilroy-Bold" size={14} color={Colors.secondaryBlack} style={{ lineHeight: 17 }}>
        Search for anything
      </Text>
    </Press>
  );
}

function SearchField({
  placeholder = PLACEHOLDER,
  showIcon,
  icon = 'search',
  iconColor = greys['gray.400'],
  mt = 0,
  plain = false,
  right,
  value,
  onChangeText,
  onFocus,
  onBlur,
  onSubmitSearch,
  clearInputValue,
  inputRefClear,
  style,
  ...rest
}: Props) {
  const input = useRef<TextInput>(null);
  const [focused, setFocused] = useState(false);
  const [hasText, setHasText] = useState(Boolean(value));
  const [given, setGiven] = useState(value);
  // Setting state while rendering makes React render again before it paints, and storing the new
  // value in given stops that after one more pass. A text set from outside, say undefined becoming
  // 'aspirin', thus brings the cross without a keystroke.
  if (given !== value) {
    setGiven(value);
    if (value) setHasText(true);
  }

  function change(text: string) {
    setHasText(text !== '');
    onChangeText?.(text);
  }

  function clear() {
    // An owner that gives clearInputValue alone empties value itself, so the input is left as it
    // is and onChangeText isn't called. With inputRefClear, or with neither callback, the input is
    // emptied directly and the owner first gets onChangeText('').
    if (inputRefClear || !clearInputValue) {
      input.current?.clear();
      change('');
    }
    inputRefClear?.();
    clearInputValue?.();
    // Needed where change was skipped above, since the check during rendering only ever raises
    // this flag.
    setHasText(false);
    // Puts the cursor back in the field, so the next search can be typed at once.
    input.current?.focus();
  }

  return (
    <View style={[styles.field, !plain && styles.grey, { marginTop: mt }, focused && !plain && styles.focused]}>
      {showIcon && <Icon name={icon} size={24} color={iconColor} />}
      <TextInput
        ref={input}
        value={value}
        onChangeText={change}
        placeholder={placeholder}
        placeholderTextColor={greys['gray.500']}
        aria-label={placeholder}
        allowFontScaling={false}
        autoCorrect={false}
        autoComplete="off"
        returnKeyType="search"
        {...rest}
        onSubmitEditing={(event) => {
          // This handler comes after the spread props and replaces the one among them, so that one
          // is called by hand, second.
          onSubmitSearch?.();
          rest.onSubmitEditing?.(event);
        }}
        onFocus={(event) => {
          setFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          onBlur?.(event);
        }}
        style={[styles.text, styles.input, style]}
      />
      {right}
      {hasText && !right && (
        <Press aria-label="Clear" onPress={clear} hitSlop={4} feedback="dim" style={styles.clear}>
          <Icon name="close" size={20} color={greys['gray.500']} />
        </Press>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(2),
    width: '100%',
    minHeight: 48,
    paddingHorizontal: space(3),
    borderWidth: 2,
    borderRadius: 25,
    borderColor: 'transparent',
  },
  grey: { backgroundColor: Colors.lightGrayer },
  raised: { paddingHorizontal: space(4), backgroundColor: Colors.white, boxShadow: shadows.raised },
  focused: { borderColor: Colors.primary },
  text: { flex: 1, minWidth: 0 },
  input: { height: 44, padding: 0, fontFamily: Fonts['Gilroy-Medium'], fontSize: textSizes.lg, color: Colors.black, outlineWidth: 0, outlineStyle: 'solid' },
  clear: { width: 36, height: 44, alignItems: 'center', justifyContent: 'center', marginRight: -space(1) },
});
