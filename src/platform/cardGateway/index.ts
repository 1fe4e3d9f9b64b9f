import { request } from '../../services/failure';
import { sandboxOrigin, settings } from '../settings';
import { originOf } from '../webView/page';

/** What the card's owner typed. It goes to the gateway alone. */
export type TokenRequest = {
  /** Digits only. */
  card_number: string;
  card_exp_month: string;
  /** Four digits. */
  card_exp_year: string;
  card_cvn: string;
  is_multiple_use: boolean;
  should_authenticate: boolean;
  amount: number;
};

type GatewayStatus = 'APPROVED' | 'VERIFIED' | 'FAILED' | 'IN_REVIEW';

/** The gateway's answer about a card, and what the page of the card's bank reports. */
export type GatewayRecord = {
  id: string;
  status: GatewayStatus;
  masked_card_number?: string;
  card_info?: { brand?: string };
  card_expiration_month?: string;
  card_expiration_year?: string;
  /** The page on which the card's owner is asked; only while the status is "IN_REVIEW". */
  payer_authentication_url?: string;
  failure_reason?: string;
};

/** Why the gateway did not do it. Without any answer the code is "NO_ANSWER". */
export type GatewayRefusal = { error_code: string; message: string };

export const isRefusal = (answer: GatewayRecord | GatewayRefusal): answer is GatewayRefusal => 'error_code' in answer;
export const isUnanswered = (answer: GatewayRecord | GatewayRefusal) => isRefusal(answer) && answer.error_code === 'NO_ANSWER';

/** The stand-in gateway answers on the port next to the stand-in backend's. */
const gatewayAddress = () => settings.CARD_GATEWAY_URL || sandboxOrigin().replace(/\d+$/, (port) => String(Number(port) + 1));

const PATIENCE = 30_000;

const noAnswer: GatewayRefusal = { error_code: 'NO_ANSWER', message: 'Network error' };

async function ask(path: string, body: object): Promise<GatewayRecord | GatewayRefusal> {
  try {
    const reply = await request(PATIENCE, gatewayAddress() + path, {
      method: 'POST',
      headers: { 'content-type': 'application/json', authorization: `Basic ${btoa(`${settings.NEXT_PUBLIC_XENDIT_KEY}:`)}` },
      body: JSON.stringify(body),
    });
    const answer: Partial<GatewayRecord & GatewayRefusal> | null = await reply.json();
    // Only a record with an id and a status is a yes, whatever else an error looks like.
    if (reply.ok && answer?.id && answer.status && !answer.error_code) return answer as GatewayRecord;
    return { error_code: answer?.error_code ?? `HTTP_${reply.status}`, message: answer?.message ?? 'The card was not accepted.' };
  } catch {
    // Neither a token nor an authentication moves money: whoever gets no answer may ask again.
    return noAnswer;
  }
}

/** The payment gateway's own service for cards. Nothing that a person types of a card goes anywhere else. */
export const cardGateway = {
  createToken: (request: TokenRequest) => ask('/tokens', request),
  createAuthentication: (request: { amount: number; currency: 'PHP'; token_id: string }) => ask('/authentications', request),
};

/** Whether a page of this origin may report a payment: one that a setting lists, or the one that was asked for. */
export function mayReport(origin: string, page: string): boolean {
  const listed = settings.CARD_GATEWAY_PAGE_ORIGINS.split(',').map((one) => one.trim().toLowerCase()).filter(Boolean);
  const trusted = listed.length > 0 ? listed : [originOf(page)];
  return trusted.includes(origin.toLowerCase());
}
