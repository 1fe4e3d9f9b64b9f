/*
 * Collects an ID card's owner, type, title, number, expiry and picture, and sends them through
 * `saveId`. react-hook-form holds the typed values, while the picture and the open flags are plain
 * state; the owner comes from the card itself or from `useFamily`. The save button calls `onSave`,
 * which either finishes and goes back, or finds the place taken and opens `ReplaceQuestion`, whose
 * answer calls `onSave(true)`. With `document`, owner and type are fixed and replacing is allowed
 * from the start.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { Controller, useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { space } from '../../../assets/tokens';
import { PictureSheet } from '../../../components/attachments/PictureSheet';
import { BaseScreen } from '../../../components/BaseScreen';
import { BackButton } from '../../../components/buttons/BackButton';
import { NextButton } from '../../../components/buttons/NextButton';
import { type IdChip, idTypes } from '../../../components/ids/idTypes';
import { FieldFrame } from '../../../components/inputs/FieldFrame';
import { FormSelect } from '../../../components/inputs/FormSelect';
import { FormTextField } from '../../../components/inputs/FormTextField';
import { FormScroll } from '../../../components/layout/FormScroll';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import { PageFoot } from '../../../components/layout/PageFoot';
import type { SheetHandle } from '../../../components/overlays/sheetProps';
import { showToast, toastError, toastFailure } from '../../../components/overlays/toast';
import { useLeaveQuestion } from '../../../components/overlays/useLeaveQuestion';
import { FamilySheet } from '../../../components/people/FamilySheet';
import { PersonCard } from '../../../components/people/PersonCard';
import { type Person, useFamily } from '../../../components/people/useFamily';
import { useAction } from '../../../components/useAction';
import type { SavedId } from '../../../graphql/SavedIdQueries';
import { showAlert } from '../../../platform/alert';
import type { LocalFile } from '../../../platform/files/file';
import { logEvent } from '../../../services/AnalyticsLogger';
import { NotKnown, Refused } from '../../../services/failure';
import { formStart } from '../../../services/personChanges';
import { saveId, type SentIds } from '../../../services/savedIds';
import { savedIdStore } from '../../../stores/savedIdStore';
import { toSentenceCase } from '../../../utils/CommonUtils';
import { validValues } from '../../../utils/validValues';
import { ExpiryField } from './ExpiryField';
import { type IdInput, idResolver, idSchema, type IdValues } from './idRules';
import { PictureField } from './PictureField';
import { ReplaceQuestion } from './ReplaceQuestion';

const options = idTypes.map(({ value, title }) => ({ value, label: title }));

/**
 * A stored card keeps its type in `name` and its title in `description`; `onSave` maps them the
 * other way. Missing values become empty texts, which the schema refuses for all but the expiry.
 */
const valuesOf = (card?: SavedId): IdInput => ({
  idtype: card?.name ?? '',
  title: card?.description ?? '',
  number: card?.number ?? '',
  dateExpiration: card?.dateExpiration ?? '',
});

/** A dependent's card says whose it is; the holder's own doesn't. */
function ownerOf(card?: SavedId): Person | undefined {
  // The form then falls back on the person from `useFamily`.
  if (!card?.userId) return undefined;
  const { userId, firstName = null, lastName = null, relationship = null, pictureUrl } = card;
  // There is no `isPrimary` here, and `onSave` relies on that to treat this person as a dependent.
  return { _id: userId, firstName, lastName, relationship, pictureUrl };
}

const LEFT = 'The one that you entered first may still be among the saved IDs: please delete it there.';

/** At a checkout the card isn't taken by itself: its owner first reads what it means for the price. */
const UNUSED = 'Your ID is saved. To use it for this order, tap Select ID.';

const UNREAD = 'The connection was lost after that. Your saved IDs show again as soon as it is back.';

type Props = {
  /** The card to change; its owner and type stay. */
  document?: SavedId;
  /** Whose card a new one is at first, by `_id`; the holder's when absent. */
  ownerId?: string;
  /** The types that the checkout takes which has opened the form. */
  checkoutTakes?: readonly IdChip['value'][];
  /** The label of the way on; and while the card is sent, where it differs. */
  save: string;
  saving?: string;
  comingMonths?: boolean;
};

/** Keeps an ID card in the account: whose it is, what stands on it, and its picture. */
export function IdForm({ document, ownerId, checkoutTakes, save, saving, comingMonths }: Props) {
  const navigation = useNavigation();
  const { person, pick, people, failure, whoever } = useFamily({ holderIs: 'Primary', wholeNames: true, first: ownerId });
  // The card's own owner wins, so whoever is picked in the family list matters for a new card or
  // the holder's.
  const owner = ownerOf(document) ?? person;
  const { control, handleSubmit, formState } = useForm<IdInput, unknown, IdValues>({ defaultValues: valuesOf(document), resolver: idResolver, mode: 'onBlur' });
  // The save button tests these raw values against `idSchema` on each render. It can't wait for
  // the form's own check, since `mode: 'onBlur'` brings that, and the messages, when a field is
  // left.
  const values = useWatch({ control });
  /** Picked on this page; `null`: the stored one was removed. */
  const [picture, setPicture] = useState<LocalFile | null>();
  const [picking, setPicking] = useState(false);
  const [replacing, setReplacing] = useState(false);
  const owners = useRef<Pick<SheetHandle, 'present'>>(null);
  // One map for the life of the page: each try hands the same one to `saveId`, so whatever is
  // noted there in a failed try is still at hand in the next.
  const [sentIds] = useState<SentIds>(() => new Map());
  // Taken from the card on the first render and kept, so that a later render with a newer card
  // doesn't move the starting point. It is `undefined` for a new card.
  const [start] = useState(() => document && formStart(document._id, document));
  // Three cases: an untouched picture shows the stored `signedUrl`, a picked one its own `uri`,
  // and a removed one nothing. `picture ?? document?.signedUrl` would bring the stored picture
  // back after its removal.
  const shown = picture === undefined ? document?.signedUrl : picture?.uri;
  // The flag stays false for a new card, however much is filled in. For an existing card the
  // picture is tested by itself, as the form doesn't know of it; its removal, `null`, counts as a
  // change too.
  const { leave, question } = useLeaveQuestion(document !== undefined && (formState.isDirty || picture !== undefined));

  const { run: onSave, busy } = useAction(
    async (mayReplace: boolean) => {
      // These are the schema's output, so title and number are trimmed here, unlike those in
      // `values`.
      const valid = await validValues(handleSubmit);
      if (!valid) return undefined;
      const { idtype, title, dateExpiration, ...rest } = valid;
      // The family may not have given a person yet; the id is then awaited, so a save needn't
      // depend on what the owner card shows.
      const userId = owner?._id ?? (await whoever());
      // An empty expiry goes out as `undefined` rather than as a date. An untouched picture does
      // too; after a removal the save button is off until another is picked.
      const card = { userId, documentName: idtype, description: title, dateExpiration: dateExpiration || undefined, ...rest, picture: picture ?? undefined };
      const result = await saveId(card, sentIds, mayReplace, start);
      // Nothing more is sent now. The page stays as it is, with all its values, and a yes to the
      // question starts the action again with `mayReplace` true.
      if (result === 'taken') return () => setReplacing(true);
      // What the user sees of the success is returned as a function, apart from the sending, for
      // `useAction` to run.
      return () => {
        // The condition binds first: 'beside another' gives LEFT even when the list also waits to
        // be read again. Otherwise UNREAD is shown if `refetchIdCard` is set, and no alert if it
        // isn't.
        const more = result === 'beside another' ? LEFT : savedIdStore.store.refetchIdCard && UNREAD;
        if (more) showAlert({ title: 'The ID is saved', message: more });
        // The list is turned to the tab that holds the card before the page closes. No owner
        // counts as the holder, so only a known dependent leads to 'dependents'.
        savedIdStore.turnTo(!owner || owner.isPrimary ? 'primary' : 'dependents');
        navigation.goBack();
        // Given after going back, as it is meant for the checkout. With `checkoutTakes` of
        // ['sc_id'], a saved 'sc_id' gets the hint and a 'pwd_id' doesn't; 'all' fits each type.
        if (checkoutTakes?.some((type) => type === 'all' || type === idtype)) showToast(UNUSED, { ms: 5000 });
      };
    },
    {
      saves: true,
      onFailure(failure) {
        // NotKnown has a toast of its own and goes first. Of the rest, a refusal brings a message
        // that can be shown; other failures get the fixed text.
        if (failure instanceof NotKnown) toastError(failure);
        else toastFailure(failure instanceof Refused ? failure.message : 'Failed to upload');
      },
    },
  );

  return (
    <BaseScreen>
      <KeyboardAvoidingWrapper scrollable={false}>
        <View style={styles.head}>
          <BackButton icon="back_arrow" size="lg" title={document ? 'Edit ID' : 'Add ID'} onPress={leave} />
        </View>
        <FormScroll contentContainerStyle={styles.content}>
          <FieldFrame label="ID Owner">
            <PersonCard person={owner} about={toSentenceCase(owner?.relationship ?? '')} onPress={document ? undefined : () => owners.current?.present()} />
          </FieldFrame>
          <FormSelect
            control={control}
            name="idtype"
            label="ID Type"
            placeholder="Select type of ID"
            title="Type of ID"
            text="Select What kind of ID you are going to add"
            items={options}
            disabled={document !== undefined}
            onChange={(type) => logEvent(`${type}_select`, { event_definition: `clicked On ${type}` })}
          />
          <FormTextField control={control} name="title" label="ID Title" placeholder="e.g My ID" />
          <FormTextField control={control} name="number" label="ID Number" placeholder="ID Number" autoCorrect={false} autoComplete="off" />
          <Controller
            control={control}
            name="dateExpiration"
            render={({ field }) => <ExpiryField value={field.value} onChange={field.onChange} comingMonths={comingMonths} />}
          />
          <PictureField imageUri={shown} onPress={() => setPicking(true)} onCancel={() => setPicture(null)} />
        </FormScroll>
        <PageFoot line>
          <NextButton
            title={save}
            whileBusy={saving}
            onPress={() => onSave(document !== undefined)}
            busy={busy}
            disabled={!shown || !idSchema.safeParse(values).success}
          />
        </PageFoot>
      </KeyboardAvoidingWrapper>
      <FamilySheet ofForm ref={owners} title="Select ID Owner" people={people} failure={failure} onSelect={pick} />
      <PictureSheet open={picking} title="Upload ID" camera="app" lens="back" crop={[4, 3]} onClose={() => setPicking(false)} onPicture={setPicture} />
      <ReplaceQuestion
        open={replacing}
        owner={owner}
        type={values.idtype ?? ''}
        onClose={() => setReplacing(false)}
        onReplace={() => {
          // The question is closed before the second try, whose progress shows on the button
          // beneath.
          setReplacing(false);
          void onSave(true);
        }}
      />
      {question}
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  head: { paddingHorizontal: space(5) },
  content: { gap: space(5), paddingHorizontal: space(6), paddingTop: space(3), paddingBottom: space(6) },
});
