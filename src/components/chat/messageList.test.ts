/*
 * Checks that a file with gaps in its data gets empty strings for them and doesn't hide its
 * neighbour.
 */
import type { ChatMessage } from '../../platform/chat/chat';
import { merge, sorted } from './messageList';

test('a file that came without its type or address leaves the conversation whole', () => {
  const message = { messageId: 1, reqId: '', messageType: 'file', message: '', data: '', createdAt: 1, sendingStatus: 'succeeded', sender: null } as const;
  const broken = { ...message, file: { name: 'scan.pdf', url: null } } as unknown as ChatMessage;

  const shown = sorted(merge(new Map(), [broken, { ...message, messageId: 2, createdAt: 2 }]));

  // Newest first: message 2, which has no file, precedes the broken one.
  expect(shown.map(({ file }) => file)).toEqual([undefined, { url: '', plainUrl: '', name: 'scan.pdf', type: '' }]);
});
