/*
 * Adds a dependent or edits one, depending on whether `dependent` is given. Fields live in the
 * form, while the new photo and the backend's refusal of a birthday are kept beside it in state.
 * Saving validates first, then calls `changeDependent` or `addDependent`, and only a success shows
 * the toast and leaves. Failures are sorted by type, because a refused birthday, an unsaved photo
 * and an unknown outcome each need a different next step.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet } from 'react-native';

import { successWhite } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { PictureSheet } from '../../../components/attachments/PictureSheet';
import { NextButton } from '../../../components/buttons/NextButton';
import { BirthdayField } from '../../../components/dates/BirthdayField';
import { FormSelect } from '../../../components/inputs/FormSelect';
import { FormScroll } from '../../../components/layout/FormScroll';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import { PageFoot } from '../../../components/layout/PageFoot';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { BoxToast, showToast, toastFailure } from '../../../components/overlays/toast';
import { useLeaveQuestion } from '../../../components/overlays/useLeaveQuestion';
import { PersonFields } from '../../../components/people/PersonFields';
import { profilePhoto } from '../../../components/profile/MainAvatar';
import { useAction } from '../../../components/useAction';
import { showAlert } from '../../../platform/alert';
import type { LocalFile } from '../../../platform/files/file';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { BirthdateRefused, checkBirthdate } from '../../../services/birthdate';
import { NotKnown } from '../../../services/failure';
import { formStart } from '../../../services/personChanges';
import { errorText } from '../../../utils/errorText';
import { validValues } from '../../../utils/validValues';
import { addDependent, changeDependent, type LostDependent, PhotoNotSaved } from './dependentChanges';
import { DependentPhotoField } from './DependentPhotoField';
import { type DependentInput, dependentResolver, type DependentValues, relationships, valuesOf } from './dependentRules';
import type { DependentDetails } from './useDependent';

/** The form starts from the person as they were when it opened; what was typed outlives any later answer. */
export function DependentForm({ _id, dependent }: { _id?: string; dependent?: DependentDetails }) {
  const navigation = useNavigation();
  const form = useForm<DependentInput, unknown, DependentValues>({ defaultValues: valuesOf(dependent), resolver: dependentResolver });
  const { control, handleSubmit, formState, setValue } = form;
  // The birthday field is given its date as a prop instead of the form's `control`, so the form
  // has to be watched for the new day to show.
  const birthdate = useWatch({ control, name: 'birthdate' });
  const [photo, setPhoto] = useState<LocalFile>();
  const [picking, setPicking] = useState(false);
  /** Why the backend refuses the birthday that is chosen. */
  const [refusal, setRefusal] = useState<string>();
  // One object for as long as the form is open, handed to `addDependent` at each press. What is
  // noted in it during one attempt is there for the next, and noting it causes no render.
  const lost = useRef<LostDependent>({}).current;
  // The function runs at the first render only, so the starting point stays the same even if
  // `dependent` changes later. When adding there is none, and `onSave` takes the other branch.
  const [start] = useState(() => _id && dependent && formStart(_id, dependent));
  // Asks only when editing; a half-filled new dependent is left without a question. The photo is
  // tested by itself because it isn't a form field and `isDirty` knows nothing of it.
  const { leave, question } = useLeaveQuestion(dependent !== undefined && (formState.isDirty || photo !== undefined));

  const { run: onSave, busy } = useAction(
    async () => {
      const values = await validValues(handleSubmit);
      // Invalid values end the action without a function to run, so there is no toast and the page
      // stays open with its errors.
      if (!values) return undefined;
      logEventWithDefaultKey('dependent_added', 'clicked Confirm');
      // `start` is set only when both `_id` and `dependent` were given. Testing all three also
      // tells TypeScript that none is undefined in the call.
      if (start && _id && dependent) await changeDependent(_id, dependent, values, photo, start);
      else await addDependent(values, photo, lost);
      // Runs after the saving is done; a throw above skips it and leads to `onFailure` instead.
      return () => {
        showToast(<BoxToast message={dependent ? 'Dependent profile updated' : 'Dependent created'} icon={successWhite} />);
        navigation.goBack();
      };
    },
    {
      saves: true,
      onFailure(failure) {
        // Handled first and on its own: the reason is put at the birthday field, where it can be
        // mended, as well as in a toast. No alert opens and the page stays.
        if (failure instanceof BirthdateRefused) {
          setRefusal(failure.message);
          return toastFailure(failure.message, 2000);
        }
        // `PhotoNotSaved` means that the dependent's data was stored and only the picture was not.
        // The reason for that is in `cause`, so the alert speaks of it and not of the wrapper.
        const isSaved = failure instanceof PhotoNotSaved;
        const reason = isSaved ? failure.cause : failure;
        showAlert({ title: errorText(reason) });
        // It says all that is known, and asks for another press.
        if (reason instanceof NotKnown) return;
        // With a photo that failed, the alert gives the text of the cause, this toast gives the
        // failure's own message, and the page closes since the data is already stored. With any
        // other failure the toast names the edit or the addition, and the form stays open for
        // another try.
        showToast(isSaved ? failure.message : dependent ? 'Edit dependent Failed' : 'Add dependent failed');
        if (isSaved) navigation.goBack();
      },
    },
  );

  // The photo field prefers a newly picked file over the picture on record. At the birthday field
  // a refusal from the backend covers the form's own error for as long as it is set.
  return (
    <KeyboardAvoidingWrapper scrollable={false}>
      <ProfileHeader title={`${dependent ? 'Edit' : 'Add'} dependent profile`} viewProfile={false} onClose={leave} style={styles.header} />
      <FormScroll contentContainerStyle={styles.content}>
        <DependentPhotoField
          onPress={() => setPicking(true)}
          state={dependent ? 'Edit' : 'Add'}
          imageUri={photo?.uri ?? (dependent && profilePhoto({ fetchUserDataV2: dependent }))}
        />
        <PersonFields
          form={form}
          ofDependent
          birthday={
            <BirthdayField
              date={birthdate}
              onPick={(day) => {
                // A refusal belongs to the day it was given for, so it is cleared before the new
                // day is set.
                setRefusal(undefined);
                // `setValue` by itself neither marks the field as dirty nor validates it. The
                // first is needed for the question on leaving, the second to renew the error shown
                // for the former day.
                setValue('birthdate', day, { shouldDirty: true, shouldValidate: true });
              }}
              check={(day) => checkBirthdate(day, 'DEPENDENT')}
              onAnswer={(answer) => answer && !answer.isValid && setRefusal(answer.message || 'This field is required.')}
              error={refusal ?? formState.errors.birthdate?.message}
            />
          }
        />
        <FormSelect
          control={control}
          name="relationship"
          label="Relationship"
          placeholder="Select relationship"
          title="Select relationship"
          text="What is your relation to this dependent?"
          rows={4}
          ruled
          items={relationships}
        />
      </FormScroll>
      <PageFoot line>
        <NextButton title="Save" onPress={onSave} busy={busy} />
      </PageFoot>
      <PictureSheet open={picking} title="Add dependent photo" camera="app" crop={[1, 1]} limit={15} onClose={() => setPicking(false)} onPicture={setPhoto} />
      {question}
    </KeyboardAvoidingWrapper>
  );
}

/**
 * The side padding is set apart for header and content, so that the scrolling area itself keeps
 * the full width.
 */
const styles = StyleSheet.create({
  header: { paddingHorizontal: space(5) },
  content: { gap: space(5), paddingHorizontal: space(6), paddingTop: space(3), paddingBottom: space(6) },
});
