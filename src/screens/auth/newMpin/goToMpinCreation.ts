import { resetTo } from '../../../navigation/navigationRef';
import type { MobileNumberData } from '../../../services/auth/types';
import { LegacyMigrationStore } from '../../../stores/LegacyMigrationStore';
import { MpinEntryStore } from '../../../stores/MpinEntryStore';
import { closeThen } from '../../../utils/flow';

const toMpinUpdated = () => resetTo('LoginQuick', 'LoginMPINUpdated');

/** An account without an MPIN gets one before anything else. The session must be stored by then. */
export async function goToMpinCreation(mobileNumber: MobileNumberData, onSuccess: () => void = toMpinUpdated): Promise<void> {
  LegacyMigrationStore.setMobileNumber(mobileNumber);
  MpinEntryStore.reset();
  const params = { screen: 'UpdateUserMPIN', params: { onSuccess } } as const;
  await closeThen(350, () => resetTo('LoginQuick', { name: 'Legacy', params }));
}
