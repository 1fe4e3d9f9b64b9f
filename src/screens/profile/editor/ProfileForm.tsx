/*
 * Edits the profile and its photo, and saves both in one action. React Hook Form holds the typed
 * values, while the photo, a refused birthdate and the doubt after a lost answer are kept in state
 * beside it. Together these decide whether "Save" is enabled and whether leaving needs a question.
 * On a press the values are validated, sent with `saveProfile`, and then a toast shows and the
 * page closes; a failure keeps the form open with its entries.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet } from 'react-native';

import { successWhite } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { NextButton } from '../../../components/buttons/NextButton';
import { BirthdayField } from '../../../components/dates/BirthdayField';
import { FormScroll } from '../../../components/layout/FormScroll';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import { PageFoot } from '../../../components/layout/PageFoot';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { RefreshControl } from '../../../components/lists/RefreshControl';
import { usePull } from '../../../components/lists/usePull';
import { BoxToast, showToast, toastFailure } from '../../../components/overlays/toast';
import { useLeaveQuestion } from '../../../components/overlays/useLeaveQuestion';
import { PersonFields } from '../../../components/people/PersonFields';
import { AvatarV2 } from '../../../components/profile/AvatarV2';
import { useAction } from '../../../components/useAction';
import { showAlert } from '../../../platform/alert';
import type { LocalFile } from '../../../platform/files/file';
import { BirthdateRefused, checkBirthdate } from '../../../services/birthdate';
import { failureKind, NotKnown } from '../../../services/failure';
import { formStart } from '../../../services/personChanges';
import { ageRestriction, capitalizeFirstLetter } from '../../../utils/CommonUtils';
import { storedDay } from '../../../utils/dates';
import type { ProfileDetails } from '../graphql/profileQueries';
import { validValues } from '../../../utils/validValues';
import { profileResolver, profileSchema, type ProfileInput, type ProfileValues } from './profileSchema';
import { PhotoNotSaved, saveProfile } from './saveProfile';

/**
 * Missing texts become strings, so the inputs hold text from the start. A stored sex other than
 * 'M' or 'F' starts as no choice.
 */
function valuesOf(user: ProfileDetails): ProfileInput {
  const { firstName, middleName, lastName, nickname, suffix, birthdate, sex } = user;
  const texts = { firstName: firstName ?? '', middleName: middleName ?? '', lastName: lastName ?? '', nickname: nickname ?? '', suffix: suffix ?? '' };
  return { ...texts, birthdate: storedDay(birthdate), sex: sex === 'M' || sex === 'F' ? sex : undefined };
}

/** The form starts from the profile as it was when the page opened; what was typed outlives any later answer. */
export function ProfileForm({ user, refetch }: { user: ProfileDetails; refetch: () => Promise<unknown> }) {
  const navigation = useNavigation();
  const form = useForm<ProfileInput, unknown, ProfileValues>({
    defaultValues: valuesOf(user),
    resolver: profileResolver,
    reValidateMode: 'onBlur',
  });
  const { control, handleSubmit, setValue, formState } = form;
  // Subscribes to the values, so this component renders again on each change and the check for
  // "Save" below sees what was just typed.
  const values = useWatch({ control });
  const pull = usePull(refetch);
  const [photo, setPhoto] = useState<LocalFile>();
  // Set by the answer to the birthdate check. A missing answer counts as refused too, since
  // `!answer?.isValid` is then true. It blocks "Save" even if the rest of the form is valid.
  const [refused, setRefused] = useState(false);
  // Made once per mounted form and handed to each save, so a retry works from the same start and
  // not from a profile that was fetched in between.
  const [start] = useState(() => formStart(user._id, user));
  /** After a lost answer, also one of an earlier form, the account may have other values than this one began with: those can be saved, too. */
  const [unconfirmed, setUnconfirmed] = useState(start.sent.size > 0);
  // `isDirty` compares with the default values, so typing a name and then restoring it counts as
  // no change. With nothing typed but `unconfirmed` set, this is still true, and "Save" is enabled
  // if the values pass the schema.
  const isChanged = formState.isDirty || photo !== undefined || unconfirmed;
  const { leave, question } = useLeaveQuestion(isChanged);
  // Who only picked a photo reads at the press what else is missing.
  const maySave = photo !== undefined || (isChanged && profileSchema.safeParse(values).success);

  const { run: onSave, busy } = useAction(
    async () => {
      // Needed although the button has its own check: with only a photo picked, "Save" is enabled
      // even if a required field is empty. Without valid values the action ends here and nothing
      // is sent.
      const valid = await validValues(handleSubmit);
      if (!valid) return undefined;
      await saveProfile(user._id, start, valid, photo);
      return () => {
        showToast(<BoxToast message="Profile updated" icon={successWhite} />);
        navigation.goBack();
      };
    },
    {
      saves: true,
      onFailure(failure) {
        // Never set back within this form: after one lost answer, saving stays possible even if
        // the person restores the original values.
        if (failureKind(failure) === 'unanswered') setUnconfirmed(true);
        // A refused birthdate shows its own message as a toast. `NotKnown` and `PhotoNotSaved`
        // show theirs in an alert, and any other failure gets the general text.
        if (failure instanceof BirthdateRefused) toastFailure(failure.message, 2000);
        else if (failure instanceof NotKnown || failure instanceof PhotoNotSaved) showAlert({ title: failure.message });
        else toastFailure('Failed to update');
      },
    },
  );

  return (
    <KeyboardAvoidingWrapper scrollable={false}>
      <ProfileHeader title="Edit profile details" viewProfile={false} onClose={leave} style={styles.header} />
      <FormScroll bounces refreshControl={<RefreshControl {...pull} />} contentContainerStyle={styles.content}>
        <AvatarV2 onEdit fileData={setPhoto} />
        <PersonFields
          form={form}
          format={capitalizeFirstLetter}
          birthday={
            <BirthdayField
              date={values.birthdate}
              from={ageRestriction(18)}
              onPick={(birthdate) => setValue('birthdate', birthdate, { shouldDirty: true, shouldValidate: true })}
              check={(birthdate) => checkBirthdate(birthdate, 'PRIMARY')}
              onAnswer={(answer) => setRefused(!answer?.isValid)}
              error={refused || formState.errors.birthdate?.message}
            />
          }
        />
      </FormScroll>
      <PageFoot line>
        <NextButton title="Save" onPress={onSave} busy={busy} disabled={refused || !maySave} />
      </PageFoot>
      {question}
    </KeyboardAvoidingWrapper>
  );
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: space(5) },
  content: { gap: space(5), paddingHorizontal: space(6), paddingTop: space(3), paddingBottom: space(6) },
});
