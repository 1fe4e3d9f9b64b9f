import { EventEmitter } from 'node:events';

import { Repeater } from 'graphql-yoga';

const emitter = new EventEmitter().setMaxListeners(0);

/** Sends an event to whoever listens for that name. False: nobody does. */
export const publish = (name: string, payload: unknown): boolean => emitter.emit(name, structuredClone(payload));

/** The events of a subscription's root field, after a first one where the app expects the current state at once. */
export function listen<Payload>(name: string, first?: Payload): AsyncIterable<Payload> {
  return new Repeater<Payload>(async (push, stop) => {
    const hear = (payload: Payload) => void push(payload);
    emitter.on(name, hear);
    if (first !== undefined) hear(structuredClone(first));
    await stop;
    emitter.off(name, hear);
  });
}

const fromOutside = (field: string) => `${field} from outside`;

/** An event of a test's own for a subscription's root field, as its area would send it. */
export const publishFromOutside = (field: string, payload: unknown): boolean => publish(field, payload) || publish(fromOutside(field), payload);

/** A subscription's own events, with those that tests add. */
export function withOutside<Payload>(field: string, own: AsyncIterable<Payload>): AsyncIterable<Payload> {
  return new Repeater<Payload>(async (push, stop) => {
    const hear = (payload: Payload) => void push(payload);
    const events = own[Symbol.asyncIterator]();
    emitter.on(fromOutside(field), hear);
    void stop.then(() => {
      emitter.off(fromOutside(field), hear);
      return events.return?.();
    });
    for (let next = await events.next(); !next.done; next = await events.next()) void push(next.value);
    stop();
  });
}
