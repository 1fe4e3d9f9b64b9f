/*
 * Lets tests and developers steer the running sandbox over HTTP. answerSwitch finds a switch by
 * method and name and hands it the body; those that take input check it against a schema before
 * they touch the shared world, clock, rules or subscriptions. Reset and patch alter the world
 * through change, which then tells the areas what it was before.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';

import { z, type ZodType } from 'zod';

import { people } from './auth/people';
import { startSession } from './auth/tokens';
import { Refusal, Reply } from './area';
import { areas } from './areas';
import { publishFromOutside } from './events';
import { clearFiles } from './files';
import { outbox } from './outbox';
import { answerWith, readJson } from './rest';
import { addRules, clearRequests, clearRules, requests, ruleSchema } from './traffic';
import { mergePatch, replaceWorld, setClock, world, type World } from './world';

/** Changes the world from outside; whoever subscribes hears of it. */
function change(work: () => void): void {
  // A deep copy, as a patch alters the world in place and a mere reference would show the new
  // values.
  const before = structuredClone(world);
  work();
  for (const area of areas) area.changed?.(before);
}

/** A fresh world at the machine's time. Subscriptions under way stay open. */
export function reset() {
  // The clock comes before the seeds, which reckon their times from it.
  setClock();
  clearRules();
  clearRequests();
  clearFiles();
  // An imported binding can't be reassigned, so the array is emptied in place.
  outbox.length = 0;
  change(() => replaceWorld(Object.assign({}, ...areas.map(({ seed }) => seed())) as World));
  return { people };
}

function check<Value>(schema: ZodType<Value>, body: unknown): Value {
  const { data, error } = schema.safeParse(body);
  if (error) throw new Refusal(z.prettifyError(error));
  return data as Value;
}

const Patch = z.record(z.string(), z.unknown());
const Owner = z.strictObject({ number: z.string().regex(/^9\d{9}$/) });
const Event = z.strictObject({ name: z.string(), payload: z.unknown() });
/** A time in milliseconds or as a text; null goes back to the machine's. */
const Clock = z.strictObject({ now: z.union([z.number(), z.string().transform(Date.parse).pipe(z.number()), z.null()]) });

const switches: Record<string, (body: unknown) => unknown> = {
  'POST reset': reset,
  'GET world': () => world,
  'PATCH world': (body) => {
    // The check runs before mergePatch, so a refused body leaves the world as it was and no area
    // is told.
    change(() => mergePatch(world, check(Patch, body)));
    return world;
  },
  'GET requests': requests,
  'GET outbox': () => outbox,
  'POST rules': (body) => {
    // A single rule may come without a list around it.
    addRules(check(z.array(ruleSchema), Array.isArray(body) ? body : [body]));
    return {};
  },
  'DELETE rules': () => {
    clearRules();
    return {};
  },
  'POST session': (body) => startSession(check(Owner, body).number),
  'POST publish': (body) => {
    const { name, payload } = check(Event, body);
    publishFromOutside(name, payload);
    return {};
  },
  'POST clock': (body) => {
    const { now } = check(Clock, body);
    setClock(now ?? undefined);
    return { now: new Date(now ?? Date.now()).toISOString() };
  },
};

/** What tests, and people who want to see the error roads, turn. */
export function answerSwitch(request: IncomingMessage, response: ServerResponse, name: string): Promise<void> {
  return answerWith(response, async () => {
    // The key joins method and name, as in "POST rules". An unknown one is answered with the list
    // of switches.
    const turn = switches[`${request.method} ${name}`];
    if (!turn) return new Reply(`There is ${Object.keys(switches).join(', ')}.`, 'text/plain', 404);
    try {
      // The await keeps the rejection of an asynchronous switch inside this try; returned bare, it
      // would pass the catch by.
      return await turn(await readJson(request));
    } catch (error) {
      if (error instanceof Refusal) return new Reply(error.message, 'text/plain', error.status);
      throw error;
    }
  });
}
