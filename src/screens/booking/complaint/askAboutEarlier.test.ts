import { whichQuestion } from './askAboutEarlier';

const now = new Date().toISOString();
const days = (count: number) => new Date(Date.now() - count * 24 * 3_600_000).toISOString();
const [forNow, later] = ['on_demand_video_gp', 'scheduled_video'];

test.each([
  ['nothing was changed', { status: 'reserved' }, { isPaid: false }, false, forNow, 'none'],
  ['one for now was corrected', { status: 'reserved' }, { isPaid: false }, true, forNow, 'begun'],
  ['one for later was corrected', { status: 'reserved', service: later }, { isPaid: false }, true, later, 'begun'],
  ['paid, and not told yet', { status: 'pending' }, { isPaid: true, isRead: false }, false, forNow, 'none'],
  ['paid and told, and its doctor hasn’t come', { status: 'pending' }, { isPaid: true }, false, forNow, 'stillOpen'],
  ['paid, and nobody has come for three days', { status: 'patient_paid_ondemand', start: days(3) }, { isPaid: true }, false, forNow, 'stillOpen'],
  ['a booked time that was paid, and another one was chosen', { status: 'pending', service: later, start: days(-1) }, { isPaid: true, isRead: false }, false, later, 'otherTime'],
  ['a booking in three days was paid, and the doctor is asked for now', { status: 'pending', service: later, start: days(-3) }, { isPaid: true, isRead: false }, false, forNow, 'otherTime'],
  ['a booking at its hour, and the doctor is asked for now', { status: 'doctor_accepted', service: later }, { isPaid: true }, false, forNow, 'stillOpen'],
  ['a booked time that was paid meanwhile', { status: 'pending', service: later }, { isPaid: true }, true, later, 'paid'],
])('whoever asks for a consultation again: %s', (_, event, begun, isOther, service, question) => {
  expect(whichQuestion({ isRead: true, isOther, ...begun, event: { service: forNow, start: now, ...event } as never }, isOther, { service, schedule: service === later ? now : undefined })).toBe(question);
});
