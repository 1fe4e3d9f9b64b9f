/*
 * Collects the personal details for a new account and hands on a validated profile. Form state
 * lives in react-hook-form; `values` follows it for the caller and the button, while `refused`
 * keeps the backend's verdict on the picked birthday. Pressing "Next" runs the field rules, then
 * `mayGoOn`, then the birthdate check, and `onNext` is reached only if none of them objects. With
 * `correcting`, the form opens by pointing out what the given profile lacks.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { greys, space } from '../../assets/tokens';
import { checkNewBirthdate } from '../../services/auth/birthdateCheck';
import type { isEmailTaken } from '../../services/auth/emailCheck';
import { withLoading } from '../../utils/flow';
import { validValues } from '../../utils/validValues';
import { NextButton } from '../buttons/NextButton';
import { BirthdayField } from '../dates/BirthdayField';
import { FormScroll } from '../layout/FormScroll';
import { PageFoot } from '../layout/PageFoot';
import { toastFailure } from '../overlays/toast';
import { leadTo, PersonFields } from '../people/PersonFields';
import { Text } from '../Text';
import { useAction } from '../useAction';
import { isComplete, type ProfileInput, profileResolver, profileSchema, type ProfileValues } from './profileRules';
import { RegistrationInputField } from './RegistrationInputField';

/**
 * Keyboard settings that both e-mail fields share; the first adds `leadTo` with a callback that
 * focuses the second.
 */
const address = { inputMode: 'email', autoCapitalize: 'none', autoComplete: 'email' } as const;

type Props = {
  text: string;
  /**
   * Read when the form mounts; a later change of this prop does not reset the fields.
   */
  initial: ProfileInput;
  onChange?: (values: ProfileInput) => void;
  /** Whether the form may be sent, apart from its fields. */
  mayGoOn?: () => boolean;
  /** Takes what the backend, too, finds valid. */
  onNext: (profile: ProfileValues) => void;
  isTaken?: typeof isEmailTaken;
  /** For a profile that came from elsewhere: what it lacks is said at once, and by "Next". */
  correcting?: boolean;
  /** How a failure to ask the backend is told, in place of a toast. */
  onFailure?: (failure: unknown) => void;
  /** Above and below the fields. */
  head?: ReactNode;
  children?: ReactNode;
};

/** The personal information of an account that is to be made. */
export function PersonalInformation({ text, initial, onChange, mayGoOn = () => true, onNext, isTaken, correcting = false, onFailure, head, children }: Props) {
  // Worked out once from the profile as it came, so the list does not shrink while the person
  // types. It stays empty unless `correcting`, and then also sets the validation mode below and
  // the fields that are marked on mount.
  const [lacking] = useState(() => (correcting ? (profileSchema.safeParse(initial).error?.issues ?? []) : []));
  const form = useForm<ProfileInput, unknown, ProfileValues>({
    defaultValues: initial,
    resolver: profileResolver(isTaken),
    // What is said from the start goes as soon as it is put right.
    mode: lacking.length > 0 ? 'onBlur' : 'onSubmit',
    reValidateMode: 'onBlur',
  });
  const { control, formState, handleSubmit, setValue, trigger } = form;
  const values = useWatch({ control }) as ProfileInput;
  const [refused, setRefused] = useState(false);

  // The effect event reaches the latest `onChange` without being a dependency, so a caller may
  // pass a new function on each render without setting off the effect. The effect also runs on
  // mount, so the caller hears the initial values at once, not yet validated.
  const tell = useEffectEvent((current: ProfileInput) => onChange?.(current));
  useEffect(() => tell(values), [values]);

  useEffect(() => {
    // An issue's `path` starts with the field's name, so `path[0]` is what `trigger` needs.
    // `shouldFocus` takes the person to a field that fails.
    if (lacking.length > 0) void trigger(lacking.map(({ path }) => path[0] as keyof ProfileInput), { shouldFocus: true });
  }, [lacking, trigger]);

  const { run: onPress, busy } = useAction(
    async () => {
      // The cheap checks come first, so the backend is asked about the birthdate only when the
      // fields pass and `mayGoOn` agrees. It is asked here as well as in the field because a date
      // that came with `initial` may not have been picked there. A missing answer counts as a
      // refusal.
      const profile = await validValues(handleSubmit);
      if (!profile || !mayGoOn()) return undefined;
      const answer = await withLoading(() => checkNewBirthdate(profile.birthdate));
      if (!answer?.isValid) return toastFailure(answer?.message ?? 'Birthday is required', 2000);
      return () => onNext(profile);
    },
    { spinner: false, onFailure },
  );

  // When correcting, the birthday's error hangs on this message: without it the field gets
  // undefined, and with it either true after a refusal or the message itself. Otherwise the field
  // gets `refused` alone.
  const missing = formState.errors.birthdate?.message;
  // "Next" stays disabled until the values are complete and the birthday is not refused. When
  // correcting it stays open, so that a press can say what is lacking. The `deps` rule has
  // `emailConfirm` validated again along with `email`, since a change to one affects whether the
  // two agree.
  return (
    <View style={styles.page}>
      <FormScroll contentContainerStyle={styles.content}>
        {head}
        <View style={styles.head}>
          <Text role="heading" font="Gilroy-Bold" size="2xl">
            Personal Information
          </Text>
          <Text size="md" color={greys['gray.500']}>
            {text}
          </Text>
        </View>
        <PersonFields
          form={form}
          nickname="nickName"
          birthday={
            <BirthdayField
              date={values.birthdate}
              onPick={(birthdate) => setValue('birthdate', birthdate)}
              check={checkNewBirthdate}
              onAnswer={(answer) => setRefused(!answer?.isValid)}
              pattern={correcting ? 'MMM D, YYYY' : undefined}
              error={correcting ? missing && (refused || missing) : refused}
            />
          }
        />
        <RegistrationInputField
          control={control}
          name="email"
          label="Email"
          placeholder="ex. juan@example.com"
          rules={{ deps: ['emailConfirm'] }}
          otherFields={{ ...address, ...leadTo(() => form.setFocus('emailConfirm')) }}
        />
        <RegistrationInputField
          control={control}
          name="emailConfirm"
          label="Confirm email address"
          placeholder="Repeat email address"
          otherFields={address}
        />
        {children}
      </FormScroll>
      <PageFoot line>
        <NextButton title="Next" onPress={onPress} busy={busy} disabled={!correcting && (refused || !isComplete(values))} />
      </PageFoot>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: space(5), paddingHorizontal: space(6), paddingTop: space(2), paddingBottom: space(6) },
  head: { gap: space(2) },
});
