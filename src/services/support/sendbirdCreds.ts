import { CREATE_SENDBIRD_CREDS, SendBirdCredentials } from '../../graphql/SupportQueries';
import { wait } from '../../utils/wait';
import { accountId } from '../accountId';
import { client } from '../client';
import { NotSent } from '../failure';
import { SendbirdStore } from './SendbirdStore';

type Login = { user_id: string; access_token: string };

const complete = (login: Partial<Record<keyof Login, string | null>> | null | undefined): Login | null =>
  login?.user_id && login.access_token ? { user_id: login.user_id, access_token: login.access_token } : null;

/** The login to the chat service that the backend keeps for a user; null when there is none. */
async function readLogin(userId: string): Promise<Login | null> {
  const isCurrent = SendbirdStore.begin();
  const { data } = await client.query({ query: SendBirdCredentials, variables: { userId }, fetchPolicy: 'network-only' });
  // Whoever has signed out meanwhile must not be connected again.
  return isCurrent() ? complete(data?.sendBirdCredentials) : null;
}

const getSendbirdCredentials = (userId: string): Promise<Login | null> => readLogin(userId).catch(() => null);

async function newCredentials(userId: string): Promise<Login | null> {
  const isCurrent = SendbirdStore.begin();
  const { data, error } = await client.mutate({ mutation: CREATE_SENDBIRD_CREDS, variables: { userId }, errorPolicy: 'all' });
  return isCurrent() && !error ? complete(data?.createSendBirdCredentials) : null;
}

/** Where a ticket is made right after the sign-in, the Desk may not know its customer yet. */
const SETTLING = 500;

async function connectWith({ user_id, access_token }: Login): Promise<object | null> {
  SendbirdStore.setUserCredential(user_id, access_token);
  return SendbirdStore.initialize(user_id, access_token);
}

/** Brings the session up for whoever is about to write, with a new login for who never wrote before. Null: it can't be had. */
async function createSendbirdCredentials(): Promise<object | null> {
  const { store } = SendbirdStore;
  if (store.token) return store.token;
  const isCurrent = SendbirdStore.begin();
  try {
    const userId = await accountId();
    if (!isCurrent()) return null;
    const login = (await getSendbirdCredentials(userId)) ?? (await newCredentials(userId));
    if (store.token) return store.token;
    const token = login && (await connectWith(login));
    await wait(SETTLING);
    return token;
  } catch {
    return null;
  }
}

/**
 * Brings the session up for who looks at their chats. False: they never had one, and get no login by that. Fails when
 * the backend or the chat service can't be reached.
 */
export async function openChatSession(): Promise<boolean> {
  if (SendbirdStore.store.token) return true;
  const isCurrent = SendbirdStore.begin();
  const userId = await accountId();
  const login = isCurrent() ? await readLogin(userId) : null;
  if (!login) return false;
  if (!(await connectWith(login))) throw new NotSent();
  return true;
}

const operations = { getSendbirdCredentials, createSendbirdCredentials };

export const useSendbirdCreds = () => operations;
