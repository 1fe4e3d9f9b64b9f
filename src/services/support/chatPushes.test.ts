/*
 * Takes a login through register, end and settle, with a mocked chat client, and checks how its
 * pushes are ended. The login passes between these calls through secure storage: register notes
 * it, end moves it to the owed ones, and settle connects with it to pay the debt.
 */
import { createChatClient } from '../../platform/chat';
import type { ChatConnection } from '../../platform/chat/chat';
import { push } from '../../platform/push';
import { chatPushes } from './chatPushes';

jest.mock('../../platform/chat', () => ({ createChatClient: jest.fn() }));

afterEach(() => jest.restoreAllMocks());

test.each([null, 'phone'])('what the chat keeps on the phone goes with whoever signs out, by the push token %s', async (pushToken) => {
  jest.spyOn(push, 'systemToken').mockResolvedValue(pushToken);
  const registerPushToken = jest.fn();
  // `connection` reads `forget` and `endPushes` when it is called, by which time the next line has
  // set them.
  const client = { connect: jest.fn(), disconnect: jest.fn(async () => undefined), connection: () => ({ forget, endPushes }) };
  const [forget, endPushes] = [jest.fn(), jest.fn(async () => undefined)];
  jest.mocked(createChatClient).mockReturnValue(client as never);

  await chatPushes.register({ registerPushToken } as unknown as ChatConnection, { userId: 'maria', accessToken: 'key' }, () => true);
  expect(registerPushToken.mock.calls).toEqual(pushToken ? [[pushToken]] : []);
  await chatPushes.end();
  // `end` doesn't wait for the service; this joins the run that it started, or finds nothing left
  // to do.
  await chatPushes.settle();
  expect(client.connect).toHaveBeenCalledWith('maria', 'key');
  expect(forget).toHaveBeenCalledTimes(1);
  // No token is passed for a user who is just leaving, so the end isn't limited to this phone.
  expect(endPushes.mock.calls).toEqual([[]]);
});

test('an end that comes later leaves the pushes to the user’s other phones', async () => {
  jest.spyOn(push, 'systemToken').mockResolvedValue('phone');
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const endPushes = jest.fn(async (_?: string) => undefined);
  // Only the first connection fails, so the login stays owed for the second `settle`.
  const connect = jest.fn().mockRejectedValueOnce(new Error('The chat is away'));
  const client = { connect, disconnect: async () => undefined, connection: () => ({ forget: jest.fn(), endPushes }) };
  jest.mocked(createChatClient).mockReturnValue(client as never);

  await chatPushes.register({ registerPushToken: jest.fn() } as unknown as ChatConnection, { userId: 'maria', accessToken: 'key' }, () => true);
  await chatPushes.end();
  await chatPushes.settle().catch(() => undefined);
  expect(endPushes).not.toHaveBeenCalled();
  // Nobody is named as leaving now, so the end counts as late and is given this phone's token.
  await chatPushes.settle();
  expect(endPushes.mock.calls).toEqual([['phone']]);
});
