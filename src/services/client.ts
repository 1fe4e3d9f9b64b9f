import { ApolloClient, ApolloLink, DocumentTransform, InMemoryCache } from '@apollo/client';
import { SetContextLink } from '@apollo/client/link/context';
import { ErrorLink } from '@apollo/client/link/error';
import { GraphQLWsLink } from '@apollo/client/link/subscriptions';
import { OperationTypeNode } from 'graphql';

import { RefreshTokenExpiredStore, ReloginStore } from '../stores/openStores';
import { isExpired } from '../utils/jwt';
import { getUpdatedTempToken, refreshTokens } from './auth/renewal';
import { credentials } from './auth/storage';
import { RefreshTokenExpiredError } from './auth/types';
import { NotSent } from './failure';
import { socket } from './live/socket';
import { nothingAnswered } from './nothingAnswered';
import { plainSelections } from './plainSelections';
import { address } from './settings';
import { uploadLink } from './uploads';

async function sessionToken() {
  const token = await credentials.getAccessToken();
  return token && !isExpired(token) ? token : refreshTokens();
}

/** Registration and migration send a token of their own, because nobody is signed in yet. */
async function ownToken(token: string, type?: string) {
  if (!isExpired(token)) return token;
  const { refreshToken } = await credentials.getTempToken();
  const renewed = type === 'registration' ? await getUpdatedTempToken(refreshToken) : await refreshTokens();
  return renewed ?? token;
}

const authorise = new SetContextLink(async ({ headers = {} }) => {
  // Header names ignore case: the bare token must not travel beside the final header.
  const { authorization, ...rest } = headers as Record<string, string>;
  const token = authorization ? await ownToken(authorization, rest.type) : await sessionToken();
  if (!token) throw new NotSent('RELOGIN_NEEDED');
  return {
    headers: { ...rest, vary: 'Accept-Encoding', Accept: 'application/json', Authorization: `Bearer ${token}` },
  };
});

const reportErrors = new ErrorLink(({ error, operation }) => {
  console.warn(`${operation.operationName ?? 'A request'} failed: ${error.message}`);
  if (error instanceof RefreshTokenExpiredError) RefreshTokenExpiredStore.open();
  else if (error.message === 'RELOGIN_NEEDED') ReloginStore.open();
});

const http = ApolloLink.from([
  reportErrors,
  authorise,
  nothingAnswered,
  uploadLink(address('GRAPHQL_URL')),
]);

export const client = new ApolloClient({
  link: ApolloLink.split(({ operationType }) => operationType === OperationTypeNode.SUBSCRIPTION, new GraphQLWsLink(socket), http),
  documentTransform: new DocumentTransform(plainSelections),
  // Some documents ask for a doctor without the id: what they bring joins what is known of the doctor.
  cache: new InMemoryCache({ typePolicies: { Query: { fields: { doctor: { merge: true } } } } }),
});
