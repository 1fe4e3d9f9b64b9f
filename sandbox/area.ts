import type { IncomingHttpHeaders, IncomingMessage } from 'node:http';

import type { IResolvers } from '@graphql-tools/utils';
import { GraphQLError } from 'graphql';
import type { WebSocket } from 'ws';
import type { ZodType } from 'zod';

import type { Caller } from './auth/tokens';
import type { World } from './world';

/** What a GraphQL resolver gets. Who calls is known before any resolver of a query or mutation runs. */
export type Context = {
  caller: Caller;
  headers: IncomingHttpHeaders;
  /** The address by which the app reached this server, for links in answers. */
  origin: string;
};

export type Area = {
  /** Where the area's schema.graphql lies. */
  folder: string;
  resolvers?: IResolvers<unknown, Context>;
  /** Queries and mutations that a number may ask before it has an account. */
  beforeRegistration?: string[];
  /** Types whose names the app reads or asks for. */
  namedTypes?: string[];
  routes?: Route[];
  /** Sockets of other protocols than GraphQL's, by their path. */
  sockets?: Record<string, (socket: WebSocket, request: IncomingMessage) => void>;
  /** The area's part of a fresh world. */
  seed: () => Partial<World>;
  /** Called after the world was changed from outside, to tell subscribers. */
  changed?: (before: World) => void;
};

export type Call<Body> = {
  body: Body;
  params: Record<string, string>;
  query: URLSearchParams;
  headers: IncomingHttpHeaders;
  origin: string;
};

export type Route = {
  method: string;
  path: string;
  body?: ZodType;
  answer: (call: Call<never>) => unknown;
};

/** A REST route. ":name" in the path takes any one segment; the answer is sent as JSON unless it is a Reply. */
export function route<Body>(name: `${string} /${string}`, body: ZodType<Body> | undefined, answer: (call: Call<Body>) => unknown): Route {
  const [method, path] = name.split(' ');
  return { method, path, body, answer };
}

/** An answer that isn't plain JSON with status 200. */
export class Reply {
  constructor(
    readonly body: string | Buffer,
    readonly type = 'text/html; charset=utf-8',
    readonly status = 200,
  ) {}
}

/** Ends a REST call or a resolver with a message for the user. */
export class Refusal extends GraphQLError {
  constructor(message: string, readonly status = 400, code = 'REFUSED') {
    super(message, { extensions: { code } });
  }
}
