/*
 * Checks both directions of the link table: `linkTarget` turns an address into a route with
 * params, and `linkPath` turns a route back into the path that a browser shows.
 */
import { linkPath, linkTarget } from './links';

// Path params are spread last, so `orderId=7` in the query loses to 42. Segments are split before
// they are decoded, which keeps the slash of `desk%2F1` inside one param.
test.each([
  ['vlrplus://order/42', 'OrderStatusContent', { orderId: '42' }],
  ['vlrplus://order/42?back=Dashboard', 'OrderStatusContent', { orderId: '42', back: 'Dashboard' }],
  ['vlrplus://order/42?orderId=7', 'OrderStatusContent', { orderId: '42' }],
  ['vlrplus://sendbird-desk/desk%2F1/maria/agent%207', 'SendbirdDesk', { channel: 'desk/1', userId: 'maria', agentId: 'agent 7' }],
  ['vlrplus://success-concierge-availment?onClose=1', 'ConciergeNav', { screen: 'ConciergeAvailInfo', params: {} }],
  ['vlrplus://health-record/1/2?title=Call%20us&index=9', 'HealthRecordDetails', { encounterId: '1', userId: '2' }],
  ['vlrplus://consult-scheduled-video/1?isPaid=true', 'Booking', { eventId: '1' }],
])('%s opens %s', (address, name, params) => {
  expect(linkTarget(address)).toEqual({ name, params });
});

// An empty param counts as missing, a cut-off escape fails in `decodeURIComponent`, and half a
// surrogate pair in `encodeURI`; the catch turns both errors into null.
test.each(['', 'vlrplus://', 'vlrplus://order', 'vlrplus://order/', 'vlrplus://order/%E0%A4%A', 'vlrplus://order/\uD83D', 'vlrplus://Dashboard', 'https://order/42', 'vlrplus://cancel-ondemand/1'])(
  '%p leads nowhere',
  (address) => expect(linkTarget(address)).toBeNull(),
);

test('an address keeps its own way back', () => {
  const wayBack = (address: string) => linkTarget(address, { back: 'Dashboard' })?.params;
  expect(wayBack('vlrplus://order/42')).toEqual({ orderId: '42', back: 'Dashboard' });
  expect(wayBack('vlrplus://order/42?back=Profile')).toEqual({ orderId: '42', back: 'Profile' });
});

test('a browser shows only what the link table names', () => {
  expect(linkPath('OrderStatusContent', { orderId: 'a/b', pin: '1234' })).toBe('/order/a%2Fb');
  expect(linkPath('LoginConfirmNewMPIN', { pin: '1234' })).toBe('/');
  // A param that the pattern needs is absent, so no partial path is shown.
  expect(linkPath('OrderStatusContent', {})).toBe('/');
  expect(linkPath('ConciergeAvailInfo')).toBe('/success-concierge-availment');
});
