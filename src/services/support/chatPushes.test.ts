import { createChatClient } from '../../platform/chat';
import type { ChatConnection } from '../../platform/chat/chat';
import { push } from '../../platform/push';
import { chatPushes } from './chatPushes';

jest.mock('../../platform/chat', () => ({ createChatClient: jest.fn() }));

test.each([null, 'phone'])('what the chat keeps on the phone goes with whoever signs out, by the push token %s', async (pushToken) => {
  jest.spyOn(push, 'systemToken').mockResolvedValue(pushToken);
  const registerPushToken = jest.fn();
  const client = { connect: jest.fn(), disconnect: jest.fn(async () => undefined), connection: () => ({ leave }) };
  const leave = jest.fn();
  jest.mocked(createChatClient).mockReturnValue(client as never);

  await chatPushes.register({ registerPushToken } as unknown as ChatConnection, { userId: 'maria', accessToken: 'key' }, () => true);
  expect(registerPushToken.mock.calls).toEqual(pushToken ? [[pushToken]] : []);
  await chatPushes.end();
  await chatPushes.settle();
  expect(client.connect).toHaveBeenCalledWith('maria', 'key');
  expect(leave).toHaveBeenCalledTimes(1);
});
