/*
 * Takes a ten-digit mobile number, grouping the digits while they are typed. The present number
 * appears only as the placeholder, in the same grouping. Continue checks that the number is
 * complete and then opens the ComingSoon overlay; no number is sent from here.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { Fonts } from '../../../assets/fonts';
import { greys, space, textSizes } from '../../../assets/tokens';
import { Question } from '../../../components/layout/Question';
import { ComingSoon } from '../../../components/overlays/ComingSoon';
import { Text } from '../../../components/Text';

/** Ten digits in groups as a number is read out; the country's code stands before them. */
function grouped(text: string): string {
  // Spaces from the last grouping are removed first, so each keystroke groups the bare digits
  // anew.
  const digits = text.replace(/\D/g, '');
  // A zero typed first vanishes, as the number follows the country's code.
  if (digits === '0') return '';
  // Empty groups are dropped, so no space trails: '9123456' becomes '912 345 6', and '912' stays
  // '912'. Digits after the tenth are cut off.
  return [digits.slice(0, 3), digits.slice(3, 6), digits.slice(6, 10)].filter(Boolean).join(' ');
}

export function UpdateMobileNumber({ mobileNumber }: { mobileNumber: string }) {
  const navigation = useNavigation();
  const [number, setNumber] = useState('');
  const [invalid, setInvalid] = useState(false);
  const [soon, setSoon] = useState(false);

  function onContinue() {
    // A full number has ten digits and two spaces, twelve characters, which is also the input's
    // maxLength. This pattern, that limit and grouped must change together.
    const complete = /^\d{3} \d{3} \d{4}$/.test(number);
    setInvalid(!complete);
    setSoon(complete);
  }

  return (
    <Question
      title="Enter your 10-digit mobile number"
      isCloseIcon
      onBack={() => navigation.navigate('ProfileDetails')}
      button={{ title: 'Continue', onPress: onContinue }}
    >
      <View style={styles.row}>
        <Text font="Gilroy-SemiBold" size="2xl">
          +63
        </Text>
        <TextInput
          value={number}
          onChangeText={(text) => {
            setNumber(grouped(text));
            // Typing takes the red away; the number is judged again at the next press.
            setInvalid(false);
          }}
          placeholder={grouped(mobileNumber)}
          placeholderTextColor={greys['gray.400']}
          aria-label="Mobile number"
          aria-invalid={invalid}
          maxLength={12}
          inputMode="numeric"
          autoFocus
          allowFontScaling={false}
          style={[styles.input, invalid && styles.invalid]}
        />
      </View>
      <ComingSoon visible={soon} setVisible={setSoon} />
    </Question>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(2) },
  input: { flex: 1, minWidth: 0, minHeight: 48, padding: 0, fontFamily: Fonts['Gilroy-SemiBold'], fontSize: textSizes['2xl'], color: Colors.black, outlineWidth: 0, outlineStyle: 'solid' },
  invalid: { color: Colors.danger },
});
