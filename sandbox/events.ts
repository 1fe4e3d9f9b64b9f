import { EventEmitter } from 'node:events';

import { Repeater } from 'graphql-yoga';

const emitter = new EventEmitter().setMaxListeners(0);

/** Sends an event to whoever subscribes to that root field. */
export function publish(name: string, payload: unknown): void {
  emitter.emit(name, structuredClone(payload));
}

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
