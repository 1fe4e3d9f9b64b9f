import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { DateWheel } from '../../../components/dates/DateWheel';
import { Question } from '../../../components/layout/Question';
import { useParams } from '../../../navigation/useParams';
import { ageRestriction } from '../../../utils/CommonUtils';

/** The first of two questions that only the account's owner can answer. */
export function BirthdayForgotMpinSecurityQuestions() {
  const navigation = useNavigation();
  const params = useParams('BirthdayForgotMpinSecurityQuestions');
  const [date, setDate] = useState(() => ageRestriction(18));

  function onContinue() {
    navigation.navigate('LastNameForgotMpinSecurityQuestions', { ...params, birthDate: date.toISOString() });
  }

  return (
    <SafeAreaView style={styles.page}>
      <Question
        step="Security Question 1"
        title="When is your birthday?"
        text="We need to verify your identity before you can change your MPIN. Kindly provide your registered date of birth."
        onBack={navigation.goBack}
        button={{ title: 'Continue', onPress: onContinue }}
      >
        <View style={styles.panel}>
          <View style={styles.wheel}>
            <DateWheel value={date} onChange={setDate} />
          </View>
        </View>
      </Question>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  panel: { padding: space(3), borderRadius: 20, backgroundColor: Colors.bgGray },
  wheel: { overflow: 'hidden', borderRadius: 12, backgroundColor: Colors.white },
});
