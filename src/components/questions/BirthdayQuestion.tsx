/*
 * Asks for a birthday on a date wheel and hands the chosen `Date` to `onContinue`. It does not
 * check the answer itself: the caller takes it onwards and reports progress back through `busy`,
 * which goes to the button.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { ageRestriction } from '../../utils/CommonUtils';
import { DateWheel } from '../dates/DateWheel';
import { Question } from '../layout/Question';
import { PlainScreen } from '../PlainScreen';
import type { Busy } from '../useAction';

type Props = { text: string; onContinue: (birthday: Date) => void; busy?: Busy };

/** The first of two questions that only the account's owner can answer. */
export function BirthdayQuestion({ text, onContinue, busy }: Props) {
  const navigation = useNavigation();
  // The lazy initialiser works out the date once, on mount. There is no empty state, so pressing
  // "Continue" without touching the wheel sends this starting date.
  const [date, setDate] = useState(() => ageRestriction(18));
  return (
    <PlainScreen>
      <Question
        step="Security Question 1"
        title="When is your birthday?"
        text={text}
        onBack={navigation.goBack}
        button={{ title: 'Continue', onPress: () => onContinue(date), busy }}
      >
        <View style={styles.panel}>
          <View style={styles.wheel}>
            <DateWheel value={date} onChange={setDate} />
          </View>
        </View>
      </Question>
    </PlainScreen>
  );
}

/**
 * `overflow` clips the wheel to the rounded white box inside the grey panel.
 */
const styles = StyleSheet.create({
  panel: { padding: space(3), borderRadius: 20, backgroundColor: Colors.bgGray },
  wheel: { overflow: 'hidden', borderRadius: 12, backgroundColor: Colors.white },
});
