import { ApolloLink } from '@apollo/client';
import UploadHttpLink from 'apollo-upload-client/UploadHttpLink.mjs';
import { from, switchMap } from 'rxjs';

import { files } from '../platform/files';
import type { LocalFile } from '../platform/files/file';
import { patienceFor } from '../utils/fetchWithin';
import { request } from './failure';

/** A file on its way: what the platform's form data takes. */
class Upload {
  constructor(
    readonly body: Blob,
    readonly name: string,
    readonly bytes: number,
  ) {}
}

function isLocalFile(value: object): value is LocalFile {
  return ['uri', 'name', 'type'].every((key) => typeof (value as Record<string, unknown>)[key] === 'string');
}

function holdsFile(value: unknown): boolean {
  // A request that is sent again has its uploads already.
  if (typeof value !== 'object' || value === null || value instanceof Upload) return false;
  return isLocalFile(value) || Object.values(value).some(holdsFile);
}

async function withUploads(value: unknown): Promise<unknown> {
  if (typeof value !== 'object' || value === null) return value;
  if (isLocalFile(value)) return new Upload(await files.toUpload(value), value.name, (await files.size(value.uri)) ?? 0);
  if (Array.isArray(value)) return Promise.all(value.map(withUploads));
  const entries = Object.entries(value).map(async ([key, item]) => [key, await withUploads(item)]);
  return Object.fromEntries(await Promise.all(entries));
}

/** Screens describe a file by its local address; the request needs its bytes. */
const prepareFiles = new ApolloLink((operation, forward) => {
  if (!holdsFile(operation.variables)) return forward(operation);
  return from(withUploads(operation.variables)).pipe(
    switchMap((variables) => {
      operation.variables = variables as typeof operation.variables;
      return forward(operation);
    }),
  );
});

/** The bytes of the files that a form holds. */
const weights = new WeakMap<object, number>();

const asAnswer = { 'content-type': 'application/graphql-response+json' };

/** GraphQL errors are an answer, whatever HTTP status they come with. */
async function send(input: RequestInfo | URL, options?: RequestInit): Promise<Response> {
  const reply = await request(patienceFor(weights.get(options?.body as object)), input, options);
  return reply.ok ? reply : new Response(await reply.text(), { status: reply.status, headers: asAnswer });
}

/** Sends JSON, or a multipart request when a variable holds a file. */
export const uploadLink = (uri: string) =>
  prepareFiles.concat(
    new UploadHttpLink({
      uri,
      fetch: send,
      isExtractableFile: (value: unknown) => value instanceof Upload,
      formDataAppendFile(form: FormData, field: string, { body, name, bytes }: Upload) {
        form.append(field, body, name);
        weights.set(form, bytes + (weights.get(form) ?? 0));
      },
    }),
  );
