import { NotVerified, registrationRequest } from '../../../services/auth/registrationRequest';
import { takeOverSession } from '../../../services/auth/takeOverSession';
import type { MobileNumberData } from '../../../services/auth/types';
import { client } from '../../../services/client';
import { LegacyMigrationStore } from '../../../stores/LegacyMigrationStore';
import { ABORT_MIGRATION } from '../graphql/MigrationQueries';
import { hasAccount } from '../toMigrate';

/**
 * Tells the backend that the earlier account stays where it is, and gives where the person goes on. Should the backend
 * miss it, the next sign-in offers the migration again.
 */
export async function giveUp({ countryCode, number }: MobileNumberData): Promise<'Registration' | 'LoginQuick'> {
  const variables = { mobileNumber: { countryCode: Number(countryCode), number }, type: ['velora_md' as const] };
  await registrationRequest((context) => client.mutate({ mutation: ABORT_MIGRATION, variables, context })).catch((failure) => {
    if (failure instanceof NotVerified) throw failure;
  });
  LegacyMigrationStore.setGivenUp();
  if (!hasAccount()) return 'Registration';
  await takeOverSession();
  return 'LoginQuick';
}
