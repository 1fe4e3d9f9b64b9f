import { UpdateProfilePhoto } from '../../../graphql/AccountQueries';
import { FETCH_USER_DEPENDENTS_DETAILS, GET_USER_DEPENDENTS, type UserDependent } from '../../../graphql/DependentQueries';
import { UPDATE_USER_PROFILE } from '../../../graphql/ProfileMutation';
import type { LocalFile } from '../../../platform/files/file';
import { requireBirthdate } from '../../../services/birthdate';
import { client } from '../../../services/client';
import { actChecked, actTillDone, failureKind, orNone, orNotKnown, Unanswered, within } from '../../../services/failure';
import { refreshPages } from '../../../services/live/breaks';
import { changeKnown } from '../../../services/live/changeKnown';
import { type Lost, lostAdditions } from '../../../services/lostAdditions';
import { changesOf, formStart, holds, settling } from '../../../services/personChanges';
import { AddedPersonStore } from '../../../stores/AddedPersonStore';
import { capitalized } from '../../../utils/CommonUtils';
import { lighter } from '../../../utils/fileUtils';
import { DELETE_USER_DEPENDENT, SUBMIT_DEPENDENT_REGISTRATION } from '../graphql/dependentMutations';
import type { DependentValues } from './dependentRules';
import type { DependentDetails } from './useDependent';

async function readDependents() {
  const { data } = await client.query({ query: GET_USER_DEPENDENTS, fetchPolicy: 'network-only' });
  return data?.getUserDependents ?? [];
}

async function readDependent(userId: string) {
  const { data } = await client.query({ query: FETCH_USER_DEPENDENTS_DETAILS, variables: { userId }, fetchPolicy: 'network-only' });
  return data?.fetchUserDependentDetails;
}

/** Has the list of dependents follow what the backend has confirmed, also when it can't be read again. */
function noteFamily(change: (family: readonly UserDependent[]) => UserDependent[]): void {
  changeKnown(GET_USER_DEPENDENTS, ({ getUserDependents: family }) => family && { getUserDependents: change(family) });
}

function noteChanges(userId: string, changes: Partial<Sent>): void {
  noteFamily((family) => family.map((one) => (one._id === userId ? { ...one, ...changes } : one)));
  changeKnown(
    FETCH_USER_DEPENDENTS_DETAILS,
    ({ fetchUserDependentDetails: one }) => one && { fetchUserDependentDetails: { ...one, ...changes } },
    { userId },
  );
}

const PATIENCE = 10_000;

/** The pages behind a form have the backend's answer before the save is over. Where that fails they ask themselves: what was saved is saved. */
async function refresh(changed?: string): Promise<void> {
  await within(PATIENCE, Promise.all([readDependents(), changed && readDependent(changed)])).catch(refreshPages);
}

const namesOf = ['firstName', 'middleName', 'lastName', 'nickname'];

/** The names that are sent begin with a capital. */
const inCapitals = <Values extends Record<string, string | undefined>>(values: Values) =>
  Object.fromEntries(Object.entries(values).map(([field, value = '']) => [field, namesOf.includes(field) ? capitalized(value) : value])) as Values;

const typedValues = ({ birthdate, ...texts }: DependentValues) => ({ ...texts, birthdate: birthdate.toISOString() });

type Sent = ReturnType<typeof typedValues>;

/** The dependents' person of this name and birthday. */
async function findAdded({ firstName, lastName, birthdate }: Sent): Promise<string | undefined> {
  return (await readDependents()).find((one) => holds(one, { firstName, lastName, birthdate }))?._id;
}

type Document = { name?: string; signedUrl?: string; dateSubmitted?: string };

/** Which photo it is: its address may differ each time it is read. */
function photoMark(dependent: DependentDetails | null | undefined) {
  const documents = Array.isArray(dependent?.documents) ? (dependent.documents as Document[]) : [];
  const photo = documents.find(({ name }) => name === 'profile_photo');
  return photo && (photo.dateSubmitted ?? photo.signedUrl);
}

/** The person is saved, the photo isn't. */
export class PhotoNotSaved extends Error {}

/** `userId` is what the upload takes, `_id` what the person is read by. */
async function savePhoto(photo: LocalFile, userId: string, _id: string, before?: DependentDetails): Promise<void> {
  const send = async () => void (await client.mutate({ mutation: UpdateProfilePhoto, variables: { photo: await lighter(photo), userId } }));
  const find = async () => {
    const mark = photoMark(await readDependent(_id));
    return mark && mark !== photoMark(before) ? null : undefined;
  };
  await actChecked<void | null>(send, find);
}

/** The person is saved by now, and the pages behind the form follow, whatever becomes of the photo. */
async function finish(photo: LocalFile | undefined, userId: string, _id: string, before?: DependentDetails): Promise<void> {
  try {
    if (photo) await savePhoto(photo, userId, _id, before);
  } catch (cause) {
    throw new PhotoNotSaved('Photo upload failed', { cause });
  } finally {
    await refresh(_id);
  }
}

export async function changeDependent(_id: string, before: DependentDetails, values: DependentValues, photo: LocalFile | undefined, start = formStart(_id, before)): Promise<void> {
  await requireBirthdate(values.birthdate, 'DEPENDENT');
  const userId = before.externalClientId ?? _id;
  // A name that was stored in small letters stays so until it is changed.
  const changes = inCapitals(changesOf(start, typedValues(values)));
  const change = async () => void (await client.mutate({ mutation: UPDATE_USER_PROFILE, variables: { userId, ...changes } }));
  const isThere = async () => (holds(await readDependent(_id), changes) ? null : undefined);
  if (Object.keys(changes).length > 0) await settling(start, () => actChecked<void | null>(change, isThere));
  noteChanges(_id, changes);
  await finish(photo, userId, _id, before);
}

const lostDependents = lostAdditions<Sent>((earlier, { firstName, lastName, birthdate }) => holds(earlier, { firstName, lastName, birthdate }));

export type LostDependent = Lost<Sent>;

/** `lost` is kept as long as the person may try again: also where only the photo's answer got lost. */
export async function addDependent(values: DependentValues, photo: LocalFile | undefined, lost: LostDependent): Promise<void> {
  const variables = inCapitals(typedValues(values));
  lostDependents.takeOver(lost, variables);
  lost._id ??= lost.sent && (await orNotKnown(findAdded(lost.sent)));
  const stored = lost._id && (await orNotKnown(readDependent(lost._id).catch(orNone)));
  try {
    // What was corrected since then holds.
    if (lost._id && stored) await changeDependent(lost._id, stored, values, photo);
    else await add(variables, photo, lost);
  } finally {
    // Also where only the photo is missing, or the answer.
    if (lost._id || lost.sent) AddedPersonStore.note({ ...variables, _id: lost._id });
  }
  lostDependents.settle(lost);
}

async function add(variables: Sent, photo: LocalFile | undefined, lost: LostDependent): Promise<void> {
  await requireBirthdate(new Date(variables.birthdate), 'DEPENDENT');
  const send = async () => {
    const { data } = await client.mutate({ mutation: SUBMIT_DEPENDENT_REGISTRATION, variables });
    if (!data?.submitDependentRegistration) throw new Unanswered();
    return data.submitDependentRegistration._id;
  };
  const _id = await actChecked(send, () => findAdded(variables)).catch((failure) => {
    if (failureKind(failure) === 'unanswered') lostDependents.remember(lost, variables);
    throw failure;
  });
  lost._id = _id;
  lostDependents.remember(lost, variables);
  noteFamily((family) => [...family.filter((one) => one._id !== _id), { _id, pictureUrl: null, ...variables }]);
  await finish(photo, _id, _id);
}

export async function deleteDependent(userId: string): Promise<void> {
  const remove = () => client.mutate({ mutation: DELETE_USER_DEPENDENT, variables: { userId } });
  const isGone = async () => (await readDependents()).every(({ _id }) => _id !== userId);
  await actTillDone(remove, isGone).catch((failure) => {
    // Whoever stayed, or may have gone, is read anew; nobody waits for it.
    void refresh();
    throw failure;
  });
  noteFamily((family) => family.filter(({ _id }) => _id !== userId));
  await refresh();
}
