import { post } from '../../../services/auth/request';
import { orNone, Refused } from '../../../services/failure';
import { LegacyMigrationStore } from '../../../stores/LegacyMigrationStore';
import { RegistrationStore } from '../../../stores/RegistrationStore';
import { storedDay } from '../../../utils/dates';
import { hasAccount, readAccount } from '../toMigrate';

type LegacyProfile = Partial<
  Record<'first_name' | 'middle_name' | 'last_name' | 'nickname' | 'birth_date' | 'gender' | 'email' | 'suffix', string | null>
>;

type Reply = {
  success?: boolean;
  data?: { legacyProfile?: { data?: LegacyProfile | null } | null; legacyRecords?: typeof LegacyMigrationStore.store.legacyRecords };
};

/** The account that is here. Only the backend's word means that there is none to read: its address must not give way to an old one for want of an answer. */
const readOwn = () => readAccount().catch(orNone);

/** What the earlier app knows of the person is the start of the new profile. Raises `Refused` when the answers fit nobody. */
export async function findLegacyProfile(lastName: string, birthDate: string): Promise<void> {
  const { mobileNumber } = LegacyMigrationStore.store;
  const reply = await post<Reply>('SECURITY_QUESTION_API', { birthDate: birthDate.slice(0, 10), lastName, mobileNumber });
  const found = reply?.success ? reply.data?.legacyProfile?.data : undefined;
  if (!found) throw new Refused();

  const own = hasAccount() ? await readOwn() : undefined;
  const { first_name, middle_name, last_name, nickname, birth_date, gender, email, suffix } = found;
  RegistrationStore.setProfile({
    firstName: first_name ?? '',
    middleName: middle_name ?? '',
    lastName: last_name ?? '',
    nickName: nickname ?? '',
    birthdate: storedDay(birth_date),
    suffix: suffix ?? '',
    // Whatever else stands there, the person says it anew.
    sex: gender === 'M' || gender === 'F' ? gender : '',
    email: own?.emailAddress || email || '',
  });
  LegacyMigrationStore.setOwnEmail(own?.emailAddress || null);
  LegacyMigrationStore.setLegacyRecords(reply.data?.legacyRecords ?? null);
}
