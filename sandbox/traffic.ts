// What came in, and what the next requests get in place of the true answer.
import { setTimeout as pause } from 'node:timers/promises';

import { z } from 'zod';

import { now } from './world';

export type Arrival = {
  /** "query", "mutation", "subscription", or the HTTP method. */
  kind: string;
  /** The root field or the path. */
  name: string;
  variables?: unknown;
  body?: unknown;
  query?: Record<string, string>;
  headers: Record<string, unknown>;
};

export const ruleSchema = z.strictObject({
  name: z.string(),
  /** How many requests it meets; without it, all until the rules are deleted. */
  times: z.int().positive().optional(),
  delayMs: z.number().nonnegative().optional(),
  /** An HTTP status, with the answer as its body if there is one. */
  status: z.int().min(200).max(599).optional(),
  errors: z.array(z.looseObject({ message: z.string() })).min(1).optional(),
  answer: z.unknown().optional(),
  /** Cuts the connection. */
  drop: z.boolean().optional(),
});

export type Rule = z.infer<typeof ruleSchema>;

const LONGEST_LOG = 2000;

let count = 0;
let arrivals: (Arrival & { n: number; at: number })[] = [];
let rules: Rule[] = [];

export const requests = () => arrivals;

export function addRules(added: Rule[]): void {
  rules.push(...added);
}

export function clearRules(): void {
  rules = [];
}

export function clearRequests(): void {
  count = 0;
  arrivals = [];
}

/** Notes a request and gives the rule that it meets, after the rule's delay. */
export async function arrive(arrival: Arrival): Promise<Rule | undefined> {
  arrivals.push({ n: ++count, at: now(), ...arrival });
  if (arrivals.length > LONGEST_LOG) arrivals.shift();

  const rule = rules.find(({ name }) => name === arrival.name);
  if (rule?.times !== undefined && --rule.times === 0) rules = rules.filter((other) => other !== rule);
  // A waiting answer doesn't keep the process alive.
  if (rule?.delayMs) await pause(rule.delayMs, undefined, { ref: false });
  return rule;
}
