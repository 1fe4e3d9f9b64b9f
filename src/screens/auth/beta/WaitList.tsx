/*
 * Takes a user onto the waitlist: a choice between mobile number and e-mail address, an entry
 * screen for either, and a success page. Both entry screens are thin wrappers that give Contact a
 * title, a check, a join function and a field, while Contact holds the typed text and the error
 * mark. A valid entry goes through joinWaitList, and WaitListSuccess opens after that promise
 * resolves. The choice and entry screens are left through useBetaRedirect when registrations open.
 */
import { useNavigation } from '@react-navigation/native';
import { useState, type ReactNode } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { Fonts } from '../../../assets/fonts';
import { emailInputLeft, LinkResultSuccessLogo, mobileInputLeft } from '../../../assets/images/images';
import { space, textSizes } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { NextButton } from '../../../components/buttons/NextButton';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import { Question } from '../../../components/layout/Question';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { useAction } from '../../../components/useAction';
import { resetTo } from '../../../navigation/navigationRef';
import { emailValidator } from '../../../utils/CommonUtils';
import { isMobileNumber, MobileNumberField } from '../parts/MobileNumberField';
import { joinWaitList } from './joinWaitList';
import { Entry, Notice, Option } from './parts';
import { useBetaRedirect } from './useBetaRedirect';

/**
 * Nothing is typed here: each Option is a button styled like a field, and the entry is made on the
 * screen it leads to.
 */
export function JoinTheWaitList() {
  const navigation = useNavigation();
  useBetaRedirect('open');
  return (
    <Notice centred onBack={navigation.goBack}>
      <Entry
        title="Join the Waitlist"
        details="We will send you a message when the VLR Superapp is open again for registrations. Thank you for patiently waiting!"
        titleStyle={styles.centred}
        detailsStyle={styles.centred}
        containerStyle={{ marginBottom: space(4) }}
      />
      <Option placeholder="Enter your mobile number" leftIcon={mobileInputLeft} onPress={() => navigation.navigate('EnterYourMobileNumber')} />
      <View style={styles.or}>
        <View style={styles.line} />
        <Text color={Colors.secondaryBlack}>or</Text>
        <View style={styles.line} />
      </View>
      <Option placeholder="Enter your email address" leftIcon={emailInputLeft} onPress={() => navigation.navigate('EnterYourEmailAddress')} />
    </Notice>
  );
}

/**
 * What differs between the two ways of contact. isValid and join both get the text as typed, so a
 * wrapper that cleans it must do so in both. join has to reject on failure, since a resolved
 * promise counts as success. field is a render function that gets its state from Contact.
 */
type ContactProps = {
  title: string;
  isValid: (entry: string) => boolean;
  join: (entry: string) => Promise<void>;
  field: (props: { value: string; onChange: (entry: string) => void; invalid: boolean; onSubmit: () => void }) => ReactNode;
};

/** Takes one way to reach the person and puts it on the list. */
function Contact({ title, isValid, join, field }: ContactProps) {
  const navigation = useNavigation();
  const [value, setValue] = useState('');
  const [invalid, setInvalid] = useState(false);
  // Stays active while the user types: if registrations open meanwhile, the hook resets to the
  // notice for open registrations.
  useBetaRedirect('open');

  // Clears the mark at the first change, so an entry is not shown as wrong while it is being
  // corrected; the check runs again on the next submit.
  function onChange(entry: string) {
    setValue(entry);
    setInvalid(false);
  }

  // Navigation sits in the returned function, which exists only once join has resolved. When join
  // throws, nothing is returned, and the typed value stays in state for another try.
  const { run, busy } = useAction(async () => {
    await join(value);
    return () => navigation.navigate('WaitListSuccess');
  });

  // Shared by the Next button and the field's onSubmit, so neither way skips the check. An invalid
  // entry sets the mark and sends nothing.
  const onNext = () => (isValid(value) ? run() : setInvalid(true));

  return (
    <BaseScreen>
      <KeyboardAvoidingWrapper scrollable={false}>
        <Question title={title} onBack={navigation.goBack} button={{ title: 'Next', onPress: onNext, busy }}>
          {field({ value, onChange, invalid, onSubmit: onNext })}
        </Question>
      </KeyboardAvoidingWrapper>
    </BaseScreen>
  );
}

/**
 * Spaces are taken out before sending: '912 345 6789' goes as number '9123456789' with countryCode
 * '63'. The test for '' refuses an empty entry whatever isMobileNumber says of it.
 */
export function EnterYourMobileNumber() {
  return (
    <Contact
      title="Enter your 10-digit mobile number"
      isValid={(entry) => entry !== '' && isMobileNumber(entry)}
      join={(entry) => joinWaitList({ mobileNumber: { countryCode: '63', number: entry.replace(/ /g, '') } })}
      field={(props) => <MobileNumberField {...props} />}
    />
  );
}

export function EnterYourEmailAddress() {
  return (
    <Contact
      title="Enter your email address"
      isValid={(entry) => entry.trim() !== '' && emailValidator(entry.trim())}
      join={(entry) => joinWaitList({ emailAddress: entry.trim() })}
      field={({ value, onChange, invalid, onSubmit }) => (
        <TextInput
          value={value}
          onChangeText={onChange}
          onSubmitEditing={onSubmit}
          placeholder="name@example.com"
          placeholderTextColor={Colors.unfocusedGray}
          inputMode="email"
          autoCapitalize="none"
          autoComplete="off"
          autoCorrect={false}
          autoFocus
          allowFontScaling={false}
          aria-label="Email address"
          aria-invalid={invalid}
          style={[styles.email, invalid && styles.invalid]}
        />
      )}
    />
  );
}

/**
 * Passes no onBack, so Notice draws no back button and the page does not lead back to the entry
 * that was just sent; Okay goes to OverView.
 */
export function WaitListSuccess() {
  return (
    <Notice centred buttons={<NextButton title="Okay" onPress={() => resetTo('OverView')} />}>
      <Picture source={LinkResultSuccessLogo} width={68} height={68} />
      <Entry
        title="Success!"
        details="You are now part of the waitlist. We will send you a notification once we have opened registrations again. Thank you for your interest!"
        titleStyle={styles.centred}
        detailsStyle={styles.centred}
      />
    </Notice>
  );
}

const styles = StyleSheet.create({
  centred: { textAlign: 'center' },
  or: { flexDirection: 'row', alignItems: 'center', gap: space(3), alignSelf: 'stretch', marginVertical: space(2) },
  line: { flex: 1, height: 1, backgroundColor: Colors.lighterGray },
  email: {
    paddingVertical: space(3),
    borderBottomWidth: 2,
    borderBottomColor: Colors.primary,
    fontFamily: Fonts['Gilroy-Bold'],
    fontSize: textSizes.xl,
    color: Colors.black,
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  invalid: { color: Colors.danger, borderBottomColor: Colors.danger },
});
