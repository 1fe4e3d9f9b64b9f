import { useEffect, useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { greys, space } from '../../../assets/tokens';
import { NextButton } from '../../../components/buttons/NextButton';
import { BirthDate } from '../../../components/dates/BirthDate';
import { DateFormSelector } from '../../../components/dates/DateFormSelector';
import { SexField } from '../../../components/inputs/SexField';
import { FormScroll } from '../../../components/layout/FormScroll';
import { PageFoot } from '../../../components/layout/PageFoot';
import { BottomModal } from '../../../components/overlays/BottomModal';
import { toastFailure } from '../../../components/overlays/toast';
import { Text } from '../../../components/Text';
import { useAction } from '../../../components/useAction';
import { showAlert } from '../../../platform/alert';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { RegistrationStore, type Profile } from '../../../stores/RegistrationStore';
import { withLoading } from '../../../utils/flow';
import { checkBirthdate } from './birthdateCheck';
import { Consents } from './Consents';
import { isComplete, limits, profileResolver, type ProfileInput, type ProfileValues } from './profileRules';
import { RegistrationInputField } from './RegistrationInputField';

const name = { maxLength: limits.name, autoCapitalize: 'words' } as const;
const address = { maxLength: limits.email, inputMode: 'email', autoCapitalize: 'none', autoComplete: 'email' } as const;

/** The personal information and the consents of a new account. */
export function RegistrationForm({ next }: { next: () => void }) {
  const { control, getValues, handleSubmit, setFocus, setValue } = useForm<ProfileInput, unknown, ProfileValues>({
    defaultValues: { emailConfirm: '', ...RegistrationStore.store.profile },
    resolver: profileResolver,
    reValidateMode: 'onBlur',
  });
  const values = useWatch({ control });
  const [picking, setPicking] = useState(false);
  const [refused, setRefused] = useState(false);

  // Whatever way leads out of the form, it opens again as it was left.
  useEffect(() => RegistrationStore.setProfile(values as Profile), [values]);

  async function pickBirthdate(_field: 'birthdate', birthdate: Date) {
    setPicking(false);
    setValue('birthdate', birthdate);
    // Without an answer "Next" asks again.
    const answer = await withLoading(() => checkBirthdate(birthdate)).catch(() => null);
    if (answer !== null && getValues('birthdate') === birthdate) setRefused(!answer?.isValid);
  }

  async function check(profile: ProfileValues) {
    logEventWithDefaultKey('personal_information_next', 'completed Personal Information');
    if (!RegistrationStore.store.consent.termsAndPolicy) {
      return showAlert({ title: 'You must agree to our Terms of use & Privacy Policy.' });
    }
    const answer = await withLoading(() => checkBirthdate(profile.birthdate));
    if (!answer?.isValid) {
      return toastFailure(answer?.message ?? 'Birthday is required', 2000);
    }
    return () => {
      RegistrationStore.setProfile(profile);
      next();
    };
  }

  const { run: onNext, busy } = useAction(
    async () => {
      const profile = await new Promise<ProfileValues | void>((end, fail) => handleSubmit(end, () => end())().catch(fail));
      return profile && check(profile);
    },
    { spinner: false },
  );

  /** The keyboard's own key leads to the next field. */
  const leadTo = (field: keyof ProfileInput) =>
    ({ returnKeyType: 'next', submitBehavior: 'submit', onSubmitEditing: () => setFocus(field) }) as const;

  return (
    <View style={styles.page}>
      <FormScroll contentContainerStyle={styles.content}>
        <View style={styles.head}>
          <Text role="heading" font="Gilroy-Bold" size="2xl">
            Personal Information
          </Text>
          <Text size="md" color={greys['gray.500']}>
            Provide information that is true and correct for medical purposes.
          </Text>
        </View>
        <RegistrationInputField
          control={control}
          name="firstName"
          label="First Name"
          placeholder="First Name"
          otherFields={{ ...name, autoComplete: 'given-name', ...leadTo('middleName') }}
        />
        <RegistrationInputField
          control={control}
          name="middleName"
          label="Middle name"
          optional
          placeholder="Middle Name"
          otherFields={{ ...name, autoComplete: 'additional-name', ...leadTo('lastName') }}
        />
        <RegistrationInputField
          control={control}
          name="lastName"
          label="Last Name"
          placeholder="Last Name"
          otherFields={{ ...name, autoComplete: 'family-name', ...leadTo('nickName') }}
        />
        <View style={styles.pair}>
          <View style={styles.half}>
            <RegistrationInputField
              control={control}
              name="nickName"
              label="Nickname"
              placeholder="Nickname"
              otherFields={{ maxLength: limits.short, autoCapitalize: 'words', autoComplete: 'off', ...leadTo('suffix') }}
            />
          </View>
          <View style={styles.half}>
            <RegistrationInputField
              control={control}
              name="suffix"
              label="Suffix"
              optional
              placeholder="ex. Jr., I, II, III, Sr."
              otherFields={{ maxLength: limits.short, autoComplete: 'off' }}
            />
          </View>
        </View>
        <BirthDate date={values.birthdate} showDateModal={() => setPicking(true)} error={refused} />
        <SexField control={control} name="sex" />
        <RegistrationInputField
          control={control}
          name="email"
          label="Email"
          placeholder="ex. juan@example.com"
          otherFields={{ ...address, ...leadTo('emailConfirm') }}
        />
        <RegistrationInputField
          control={control}
          name="emailConfirm"
          label="Confirm email address"
          placeholder="Repeat email address"
          otherFields={address}
        />
        <View>
          <Text role="heading" aria-level={2} font="Gilroy-Bold" size="md">
            Consent
          </Text>
          <Consents />
        </View>
      </FormScroll>
      <PageFoot line>
        <NextButton title="Next" onPress={onNext} busy={busy} disabled={refused || !isComplete(values)} />
      </PageFoot>
      <BottomModal
        show={picking}
        setShow={setPicking}
        numberOfContents={4}
        content={<DateFormSelector selectOption={pickBirthdate} selectedDate={values.birthdate} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: space(5), paddingHorizontal: space(6), paddingTop: space(2), paddingBottom: space(6) },
  head: { gap: space(2) },
  pair: { flexDirection: 'row', gap: space(3) },
  half: { flex: 1 },
});
