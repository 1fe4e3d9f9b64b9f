import type { Channel } from './channels';

/** Somebody on the line: a user of the app, or an agent, who hears of every channel. */
export type Person = { userId: string; isAgent: boolean; send: (event: object) => void };

const people = new Set<Person>();

export const arrives = (person: Person) => void people.add(person);
export const leaves = (person: Person) => void people.delete(person);

export const isHere = (userId: string): boolean => [...people].some((person) => person.userId === userId);

/** Sends an event of a channel to its members and to the agents, each in their own view. */
export function tell(channel: Pick<Channel, 'members'>, event: (userId: string) => object, but?: Person): void {
  for (const person of people) {
    if (person !== but && (person.isAgent || channel.members.includes(person.userId))) person.send(event(person.userId));
  }
}
