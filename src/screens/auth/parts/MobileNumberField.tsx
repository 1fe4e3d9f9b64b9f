/*
 * Formats a mobile number while it is typed and offers the check that goes with that format. The
 * field keeps no text of its own: each change is formatted, given to onChange and comes back as
 * value. The parent therefore holds the spaced form, which is also the one isMobileNumber tests.
 */
import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { Fonts } from '../../../assets/fonts';
import { greys, space, textSizes } from '../../../assets/tokens';
import { Text } from '../../../components/Text';

const PLACEHOLDER = '999 123 4567';

/** Digits in groups of 3, 3 and 4, without country code or leading zero: mobile numbers start with 9. */
function formatMobileNumber(text: string): string {
  // The prefix goes only after the other characters are gone: '+63 999 123 4567' and '0999 123
  // 4567' both end as '9991234567'. A 63 is cut only before a 9, so '63' alone stays while typing
  // and '639' becomes '9'.
  const digits = text.replace(/\D/g, '').replace(/^(63(?=9)|0)/, '');
  // Digits after the tenth are dropped. filter(Boolean) removes empty groups, so '999' gets no
  // trailing space and '9991' becomes '999 1'; a trailing space would come straight back each time
  // it was deleted.
  return [digits.slice(0, 3), digits.slice(3, 6), digits.slice(6, 10)].filter(Boolean).join(' ');
}

/** Nothing typed passes as well: the backend answers for it. */
export const isMobileNumber = (text: string) => text === '' || /^\d{3} \d{3} \d{4}$/.test(text);

type Props = { value: string; onChange: (value: string) => void; invalid?: boolean; onSubmit?: () => void };

/** A Philippine mobile number with its format below. */
export function MobileNumberField({ value, onChange, invalid = false, onSubmit }: Props) {
  const [focused, setFocused] = useState(false);
  // Invalid wins over focus, so the line stays red while the number is being corrected.
  const line = invalid ? Colors.danger : focused ? Colors.primary : Colors.lighterGray;
  return (
    <View style={styles.field}>
      <View style={[styles.row, { borderColor: line }]}>
        <Text font="Gilroy-Bold" size="2xl" color={Colors.secondaryBlack}>
          +63
        </Text>
        <TextInput
          value={value}
          onChangeText={(text) => onChange(formatMobileNumber(text))}
          onSubmitEditing={onSubmit}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          placeholder={PLACEHOLDER}
          placeholderTextColor={Colors.unfocusedGray}
          keyboardType="number-pad"
          autoCapitalize="none"
          autoComplete="off"
          autoCorrect={false}
          autoFocus
          allowFontScaling={false}
          aria-label="Mobile number"
          aria-invalid={invalid}
          style={[styles.input, { color: invalid ? Colors.danger : Colors.black }]}
        />
      </View>
      <Text color={invalid ? Colors.danger : greys['gray.500']}>
        Enter your mobile number in this format.{' '}
        <Text font="Gilroy-Bold" color={invalid ? Colors.danger : Colors.black}>
          {PLACEHOLDER.replace(/ /g, '\u00A0')}
        </Text>
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: space(3) },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3), borderBottomWidth: 2 },
  input: {
    flex: 1,
    minWidth: 0,
    paddingVertical: space(3),
    fontFamily: Fonts['Gilroy-Bold'],
    fontSize: textSizes['2xl'],
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
});
