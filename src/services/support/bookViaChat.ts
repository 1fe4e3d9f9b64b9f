import type { DeskTicket } from '../../platform/chat/chat';
import type { ServiceTag } from './deskTickets';

/** What coordinators book for people by chat, by the team that does. */
export const bookViaChat = {
  diagnostics: { tag: 'diagnostics', subject: 'Diagnostics', title: 'Lab Coordinator' },
  'physical-therapy': { tag: 'homecare', subject: 'Physical Therapy', title: 'Physical Therapy' },
  'nursing-care': { tag: 'homecare', subject: 'Nursing Care', title: 'Nursing Care' },
} as const satisfies Record<string, { tag: ServiceTag; subject: string; title: string }>;

export type ServiceType = keyof typeof bookViaChat;

export const isServiceType = (team: string | undefined): team is ServiceType => team !== undefined && team in bookViaChat;

/** What the chat of a request is called, and its service. */
export function requestOf({ id, customFields: { team } }: Pick<DeskTicket, 'id' | 'customFields'>): { title: string; subject: string } {
  if (!isServiceType(team)) return { title: '', subject: '' };
  const { title, subject } = bookViaChat[team];
  return { title: `${title} #${id}`, subject };
}
