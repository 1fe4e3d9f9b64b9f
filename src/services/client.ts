import { ApolloClient, ApolloLink, CombinedGraphQLErrors, DocumentTransform, InMemoryCache } from '@apollo/client';
import { SetContextLink } from '@apollo/client/link/context';
import { ErrorLink } from '@apollo/client/link/error';
import { GraphQLWsLink } from '@apollo/client/link/subscriptions';
import { OperationTypeNode } from 'graphql';
import { from, switchMap } from 'rxjs';

import { RefreshTokenExpiredStore, ReloginStore } from '../stores/openStores';
import { isExpired } from '../utils/jwt';
import { nextToken } from './auth/nextToken';
import { getUpdatedTempToken, refreshTokens } from './auth/renewal';
import { session } from './auth/session';
import { credentials } from './auth/storage';
import { RefreshTokenExpiredError } from './auth/types';
import { NotSent } from './failure';
import { socket } from './live/socket';
import { wholeLists } from './live/wholeLists';
import { nothingAnswered } from './nothingAnswered';
import { plainSelections } from './plainSelections';
import { address } from './settings';
import { uploadLink } from './uploads';

async function sessionToken() {
  const token = await credentials.getAccessToken();
  return token && !isExpired(token) ? token : refreshTokens();
}

/** Registration and migration send a token of their own, because nobody is signed in yet. */
async function renewOwn(type?: string) {
  const { refreshToken } = await credentials.getTempToken();
  return type === 'registration' ? getUpdatedTempToken(refreshToken) : refreshTokens();
}

const ownToken = async (token: string, type?: string) => (isExpired(token) ? ((await renewOwn(type)) ?? token) : token);

type Context = {
  headers?: Record<string, string>;
  /** The headers that the request brought. */
  given?: Record<string, string>;
  token?: string;
  /** In place of one that was refused. */
  next?: string;
  /** Whose request it is. */
  sessionId?: number;
  response?: Response;
};

const authorise = new SetContextLink(async (context) => {
  const { headers = {}, given = headers, next } = context as Context;
  // Header names ignore case: the bare token must not travel beside the final header.
  const { authorization, ...rest } = given;
  const token = next ?? (authorization ? await ownToken(authorization, rest.type) : await sessionToken());
  if (!token) throw new NotSent('RELOGIN_NEEDED');
  return {
    given,
    token,
    sessionId: session.id,
    headers: { ...rest, vary: 'Accept-Encoding', Accept: 'application/json', Authorization: `Bearer ${token}` },
  };
});

/** Nothing was done then: a part of an answer may be refused for other reasons. */
const isTokenRefused = (error: unknown, { response }: Context, data: unknown) =>
  response?.status === 401 || (!data && CombinedGraphQLErrors.is(error) && error.errors.some(({ extensions }) => extensions?.code === 'UNAUTHENTICATED'));

/** Whether a token still serves is the backend's to say. A refused one is renewed once, and the request sent again. */
const renewRefused = new ErrorLink(({ error, result, operation, forward }) => {
  const context = operation.getContext() as Context;
  const { token, given, sessionId } = context;
  if (!token || sessionId !== session.id || !isTokenRefused(error, context, result?.data)) return undefined;
  return from(given?.authorization ? renewOwn(given.type) : nextToken(token)).pipe(
    switchMap((next) => {
      if (!next) throw error;
      operation.setContext({ next, response: undefined });
      return forward(operation);
    }),
  );
});

const reportErrors = new ErrorLink(({ error, operation }) => {
  console.warn(`${operation.operationName ?? 'A request'} failed: ${error.message}`);
  if (error instanceof RefreshTokenExpiredError) RefreshTokenExpiredStore.open();
  else if (error.message === 'RELOGIN_NEEDED') ReloginStore.open();
});

const http = ApolloLink.from([
  wholeLists,
  reportErrors,
  renewRefused,
  authorise,
  nothingAnswered,
  uploadLink(address('GRAPHQL_URL')),
]);

export const client = new ApolloClient({
  link: ApolloLink.split(({ operationType }) => operationType === OperationTypeNode.SUBSCRIPTION, new GraphQLWsLink(socket), http),
  documentTransform: new DocumentTransform(plainSelections),
  // Whoever asks by hand wants to know how things stand now: an equal question may have been on its way since before a change.
  defaultOptions: { query: { context: { queryDeduplication: false } } },
  // Some documents ask for a doctor without the id: what they bring joins what is known of the doctor.
  cache: new InMemoryCache({ typePolicies: { Query: { fields: { doctor: { merge: true } } } } }),
});
