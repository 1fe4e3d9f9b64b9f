import type { SettingName } from '../../../platform/settings/names';
import type { MobileNumberData } from '../../../services/auth/types';
import { request } from '../../../services/failure';
import { address } from '../../../services/settings';

const headers = { Accept: 'application/json', 'Content-Type': 'application/json' };
const PATIENCE = 20_000;

type Answer<Body> = { ok: boolean; body: Body };

/** What the operator's service says, or null where it says nothing. */
async function ask<Body>(endpoint: SettingName, mobileNumber: MobileNumberData): Promise<Answer<Body> | null> {
  try {
    const reply = await request(PATIENCE, address(endpoint), { method: 'POST', headers, body: JSON.stringify({ mobileNumber }) });
    return { ok: reply.ok, body: await reply.json() };
  } catch {
    return null;
  }
}

/** Whether the telecom operator bills a subscription to the earlier app; undefined when it doesn't tell. */
export async function checkHasOrbinaVASSubscription(mobileNumber: MobileNumberData): Promise<boolean | undefined> {
  const answer = await ask<{ data?: { hasVasSubscription?: boolean } } | null>('CheckOrbinaHasVasSubscription', mobileNumber);
  return answer?.body?.data?.hasVasSubscription;
}

/** Ends the subscription. False means that it may still be running. */
export async function OptOutVASSubcripton(mobileNumber: MobileNumberData): Promise<boolean> {
  const answer = await ask<{ success?: boolean } | null>('OptOutVASSubcripton', mobileNumber);
  if (answer?.ok && answer.body && answer.body.success !== false) return true;
  return (await checkHasOrbinaVASSubscription(mobileNumber)) === false;
}
