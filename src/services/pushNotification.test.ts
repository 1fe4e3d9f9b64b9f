/*
 * Runs pushNotification on sample pushes and checks the notification that comes out, or that null
 * does. Each row changes the shared background situation of 'maria' where it needs to, and the
 * match is partial, so fields that a row leaves out go unchecked.
 */
import { pushNotification } from './pushNotification';

/**
 * A change replaces a whole field of the payload: `sender: { id: 'a' }` also drops the name.
 */
const chat = (changes = {}) => ({
  data: {
    sendbird: JSON.stringify({
      channel: { channel_url: 'desk/1' },
      recipient: { id: 'maria' },
      sender: { id: 'agent 7', name: 'Liza' },
      message: 'Hello',
      ...changes,
    }),
  },
});
const app = (data = {}) => ({ data: { title: 'Order shipped', body: 'It is on its way', ...data } });

const situation = { userId: 'maria', appEnv: 'prod', foreground: false };

describe('a push becomes a notification', () => {
  // An app push for 'jose' still shows to 'maria'; in a beta build it gets `after: 1`, even in the
  // background.
  test.each([
    ['chat', chat(), {}, { title: 'You have a new message  from Liza', body: 'Hello', after: undefined }],
    ['chat, sender without a name', chat({ sender: { id: 'a' } }), {}, { title: 'You have a new message  ' }],
    ['chat in the foreground', chat(), { foreground: true, openChat: 'desk/2' }, { after: 1 }],
    ['support chat, nobody signed in', { data: { source: 'freshchat_user', user_name: 'Nurse Ana', body: 'Hi' } }, { userId: null }, { title: 'Nurse Ana', body: 'Hi' }],
    ['app push for somebody else', app({ userId: 'jose' }), {}, { title: 'Order shipped', after: undefined }],
    ['texts of the notification part', { data: {}, notification: { title: 'T', body: 'B' } }, {}, { title: 'T', body: 'B' }],
    ['beta push for somebody else in a beta build', app({ isBeta: 'true', userId: 'jose' }), { appEnv: 'beta' }, { after: 1 }],
    ['beta push for the user', app({ isBeta: 'true', userId: 'maria' }), { appEnv: 'beta' }, { after: undefined }],
  ])('%s', (_name, message, changes, expected) => {
    expect(pushNotification(message, { ...situation, ...changes })).toMatchObject(expected);
  });

  // 'no data' ends before the notification part is read. 'no text' does become a request, which is
  // dropped because it has neither title nor body.
  test.each([
    ['chat for another user', chat({ recipient: { id: 'jose' } }), {}],
    ['chat, nobody signed in', chat({ recipient: {} }), { userId: null }],
    ['the chat that is on screen', chat(), { foreground: true, openChat: 'desk/1' }],
    ['no data', { notification: { title: 'T' } }, {}],
    ['no text', { data: { link: 'vlrplus://order/7' } }, {}],
  ])('nothing: %s', (_name, message, changes) => {
    expect(pushNotification(message, { ...situation, ...changes })).toBeNull();
  });

  test('a chat leads to its own address, which a strange channel name cannot change', () => {
    const { data } = pushNotification(chat(), situation)!;
    // The slash in 'desk/1' has to be encoded, or the channel would take up two parts of the path.
    expect(data.link).toBe('vlrplus://sendbird-desk/desk%2F1/maria/agent%207');
    expect(pushNotification(chat({ sender: { name: 'Liza' } }), situation)!.data.link).toBe('');
  });
});
