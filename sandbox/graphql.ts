/*
 * Builds one GraphQL schema from the areas' schema files and resolvers when the module loads, and
 * serves it over HTTP with Yoga and over WebSockets with graphql-ws. On both ways a request's root
 * fields first go through arrive, and the rules that come back travel in the context under the
 * field's name, where the wrapped root resolvers look them up. Queries and mutations also pass a
 * token check, which puts the caller into the context that the areas' resolvers get.
 */
import { readFileSync } from 'node:fs';
import type { IncomingHttpHeaders, IncomingMessage, Server, ServerResponse } from 'node:http';
import { join } from 'node:path';

import { makeExecutableSchema } from '@graphql-tools/schema';
import { MapperKind, mapSchema } from '@graphql-tools/utils';
import { type GraphQLFieldResolver, GraphQLError, GraphQLObjectType, type GraphQLSchema, isUnionType, Kind, parse } from 'graphql';
import { createYoga, type Plugin } from 'graphql-yoga';
import { useServer as serve } from 'graphql-ws/use/ws';

import { authorise } from './auth/tokens';
import type { Context } from './area';
import { areas } from './areas';
import { withOutside } from './events';
import { originOf } from './origin';
import { scalars } from './scalars';
import { socketsAt } from './sockets';
import { arrive, type Rule } from './traffic';

/**
 * Keyed by the field's name in the schema, not by an alias, so that info.fieldName finds the rule
 * again.
 */
type Rules = Map<string, Rule>;
type ServerContext = { req: IncomingMessage; res: ServerResponse; rules?: Rules };
type RuledContext = Context & { rules?: Rules };

const read = (folder: string) => readFileSync(join(folder, 'schema.graphql'), 'utf8');

/**
 * The backend's own names of its types are unknown, but for those that the app asks for by name. Here the others are
 * called otherwise than in the schema files, so that a document which relies on them fails.
 */
function renameTypes(schema: GraphQLSchema): GraphQLSchema {
  // A type that isn't collected here gets a new name: a type Foo becomes BackendFoo, and a
  // fragment on Foo then fails validation.
  const known = new Set(areas.flatMap(({ namedTypes }) => namedTypes ?? []));
  // Members of a union keep their names, since graphql-js commonly picks the member by the type
  // name that a value carries, and that name would match nothing after the renaming.
  for (const type of Object.values(schema.getTypeMap())) if (isUnionType(type)) type.getTypes().forEach(({ name }) => known.add(name));
  return mapSchema(schema, {
    // mapSchema prefers the more specific mapper, so the root types stop here and don't become
    // BackendQuery and the like.
    [MapperKind.ROOT_OBJECT]: (type) => type,
    [MapperKind.OBJECT_TYPE]: (type) =>
      known.has(type.name) ? type : new GraphQLObjectType({ ...type.toConfig(), name: `Backend${type.name}` }),
  });
}

function buildSchema() {
  // A resolver for a type or field that the schema files don't have stops the start with an error.
  const written = makeExecutableSchema({
    typeDefs: [__dirname, ...areas.map(({ folder }) => folder)].map(read),
    resolvers: [scalars, ...areas.map(({ resolvers }) => resolvers ?? {})],
    resolverValidationOptions: { requireResolversToMatchSchema: 'error' },
  });
  // The renaming comes before the wrapping below, because mapSchema returns a new schema and the
  // loops change the fields of the one that is served in place.
  const schema = renameTypes(written);
  const open = new Set(areas.flatMap(({ beforeRegistration }) => beforeRegistration ?? []));
  for (const type of [schema.getQueryType(), schema.getMutationType()]) guard(type, open);
  for (const field of Object.values(schema.getSubscriptionType()?.getFields() ?? {})) {
    const { subscribe } = field;
    // The area's subscribe may return a promise, so it is awaited before its events are joined
    // with those from outside.
    const events: Resolver = async (...call) => withOutside(field.name, (await subscribe?.(...call)) as AsyncIterable<unknown>);
    // A subscription has to return an async iterable, so a rule's answer becomes a stream of one
    // event that then ends.
    field.subscribe = ruled(events, (answer) => (async function* () { yield answer; })());
    // What is published is the field's value itself; the default resolver would look for a
    // property of the field's name in it.
    field.resolve = (payload) => payload;
  }
  return schema;
}

/** No query or mutation runs without a valid token, whatever an area forgets. */
function guard(type: GraphQLObjectType | null | undefined, open: Set<string>) {
  for (const field of Object.values(type?.getFields() ?? {})) {
    const { resolve } = field;
    if (!resolve) throw new Error(`${type}.${field.name} has no resolver`);
    // The rule is looked up outside the token check: where it has an answer or errors, neither
    // authorise nor the area's resolver runs.
    field.resolve = ruled((source, args, context: RuledContext, info) => {
      const caller = authorise(context.headers.authorization, open.has(field.name));
      return resolve(source, args, { ...context, caller }, info);
    });
  }
}

type Resolver = GraphQLFieldResolver<unknown, RuledContext>;

/** Answers as a rule says, where the request met one. */
function ruled(resolve: Resolver | undefined, wrap = (answer: unknown): unknown => answer): Resolver {
  return (source, args, context, info) => {
    // An answer of null counts as an answer, since only undefined means none. When a rule has both
    // an answer and errors, the answer wins here and onExecutionResult adds the errors over HTTP.
    const { answer, errors } = context.rules?.get(info.fieldName) ?? {};
    if (answer !== undefined) return wrap(answer);
    if (errors) throw new AggregateError(errors.map(({ message, ...rest }) => new GraphQLError(message, rest)));
    return resolve?.(source, args, context, info);
  };
}

/** The root fields of a document, as far as it can be read. */
function rootFields(document: string | undefined): { kind: string; name: string }[] {
  try {
    // Only fields written directly in an operation are found; those behind a fragment at the root
    // are passed over.
    return parse(document ?? '').definitions.flatMap((definition) =>
      definition.kind !== Kind.OPERATION_DEFINITION
        ? []
        : definition.selectionSet.selections.flatMap((selection) =>
            selection.kind === Kind.FIELD ? [{ kind: definition.operation, name: selection.name.value }] : [],
          ),
    );
  } catch {
    // An absent document ends here too, because parse refuses an empty one. It still arrives, as a
    // single entry with the text for its name.
    return [{ kind: 'unreadable', name: document ?? '' }];
  }
}

/** Variables as JSON; of a file its name, type and size. */
const plain = (variables: unknown): unknown =>
  JSON.parse(
    JSON.stringify(variables ?? {}, (_, value) =>
      typeof value?.arrayBuffer === 'function' ? { name: value.name, type: value.type, size: value.size } : value,
    ),
  );

async function arriveAll(document: string | undefined, variables: unknown, headers: IncomingHttpHeaders): Promise<Rules> {
  const met: Rules = new Map();
  // The fields arrive one after the other, in the document's order. If a field stands there twice
  // under two aliases, the rule met last holds for both.
  for (const { kind, name } of rootFields(document)) {
    const rule = await arrive({ kind, name, variables: plain(variables), headers });
    if (rule) met.set(name, rule);
  }
  return met;
}

const followRules: Plugin<object, ServerContext> = {
  async onParams({ params, context, setResult }) {
    const { req, res } = context;
    // This has to happen before execution, because the root resolvers read the rules from this
    // same context.
    context.rules = await arriveAll(params.query, params.variables, req.headers);
    const all = [...context.rules.values()];
    if (all.some(({ drop }) => drop)) res.destroy();
    // The first root field whose rule has a status decides for the whole request, which then isn't
    // executed.
    const status = all.find((rule) => rule.status)?.status;
    if (status) setResult({ errors: [new GraphQLError(`The server answered ${status}`, { extensions: { http: { status } } })] });
  },
  onExecutionResult({ result, context }) {
    // A stream has no single result to which errors could be added.
    if (!result || Symbol.asyncIterator in result) return;
    // Errors beside data, as a partly failed answer has them.
    for (const { answer, errors } of context.rules?.values() ?? []) {
      // Errors without an answer have already been thrown by ruled, and adding them again would
      // show them twice.
      if (answer === undefined || !errors) continue;
      result.errors = [...(result.errors ?? []), ...errors.map(({ message, ...rest }) => new GraphQLError(message, rest))];
    }
  },
};

/** The caller sees every message as it is; a fault of the sandbox's own also goes to its terminal. */
function showFault(error: unknown): Error {
  // A GraphQLError that wraps no other error leaves cause undefined, so it reaches the caller
  // without being printed.
  const cause = error instanceof GraphQLError ? error.originalError : error;
  if (cause && !(cause instanceof GraphQLError)) console.error(cause);
  return error as Error;
}

const schema = buildSchema();

export const answerGraphQL = createYoga<ServerContext, Context>({
  schema,
  plugins: [followRules],
  // The caller is still absent here, hence the cast; guard adds it for queries and mutations. Yoga
  // merges this object with the server context, so the rules from onParams stay beside it.
  context: ({ req }) => ({ headers: req.headers, origin: originOf(req) }) as Context,
  cors: false,
  graphiql: false,
  landingPage: false,
  maskedErrors: { maskError: showFault },
});

/** Subscriptions, by the graphql-ws protocol at the same path. */
export function serveSubscriptions(server: Server): () => Promise<void> {
  const sockets = socketsAt(server, '/graphql');
  // Carries the rules from onSubscribe to context, which get the same payload object for one
  // operation. Being weak, the map lets an entry go together with its payload.
  const met = new WeakMap<object, Rules>();
  const stop = serve(
    {
      schema,
      context: ({ extra }, _id, payload) => ({
        headers: extra.request.headers,
        origin: originOf(extra.request),
        rules: met.get(payload),
      }),
      // graphql-ws calls this before it builds the operation's context, so the rules are there
      // when context asks for them.
      async onSubscribe({ extra }, _id, payload) {
        const rules = await arriveAll(payload.query, payload.variables, extra.request.headers);
        met.set(payload, rules);
        if ([...rules.values()].some(({ drop }) => drop)) extra.socket.terminate();
      },
    },
    sockets,
  );
  return async () => void (await stop.dispose());
}
