/*
 * Checks, row by row, which question whichQuestion picks for someone who asks for a consultation
 * after having begun another. The rows hold only what sets a case apart; the test body below them
 * fills in the rest: a consultation for now, starting now and already read. No alert is opened, as
 * only the choice is tested and not the texts.
 */
import { whichQuestion } from './askAboutEarlier';

/**
 * This one moment is both the default start and the chosen time of a booking, so the two agree
 * unless a row moves the start.
 */
const now = new Date().toISOString();
/**
 * Counts backwards: days(3) is 72 hours ago, and days(-1) is 24 hours ahead.
 */
const days = (count: number) => new Date(Date.now() - count * 24 * 3_600_000).toISOString();
const [forNow, later] = ['on_demand_video_gp', 'scheduled_video'];

// The columns are the title, changes to the event, changes to what was begun, isOther, the service
// asked for now and the expected answer. For example, a captured payment for now gives 'none' with
// isRead false, but 'stillOpen' when isRead keeps its default of true.
test.each<[string, object, { money: string; isRead?: boolean; isForAnother?: boolean }, boolean, string, string]>([
  ['nothing was changed', { status: 'reserved' }, { money: 'page' }, false, forNow, 'none'],
  ['one for now was corrected', { status: 'reserved' }, { money: 'page' }, true, forNow, 'begun'],
  ['one for later was corrected', { status: 'reserved', service: later }, { money: 'page' }, true, later, 'begun'],
  ['one whose card is being charged was corrected', { status: 'reserved' }, { money: 'awaited' }, true, forNow, 'awaited'],
  ['the same, for so long that nobody waits any more', { status: 'reserved' }, { money: 'inDoubt' }, true, forNow, 'inDoubt'],
  ['somebody else is ill, too, while the card for the first is being charged', { status: 'reserved' }, { money: 'awaited', isRead: false, isForAnother: true }, true, forNow, 'later'],
  ['the same, while a wallet’s page is open', { status: 'reserved' }, { money: 'page', isRead: false, isForAnother: true }, true, forNow, 'besides'],
  ['another time is wanted while the card for the first is being charged', { status: 'reserved', service: later, start: days(-1) }, { money: 'awaited', isRead: false }, false, later, 'later'],
  ['the same, where another phone has begun the payment', { status: 'reserved', service: later, start: days(-1) }, { money: 'inDoubt' }, false, later, 'besides'],
  ['a booked time is wanted for somebody else: nobody has it twice', { status: 'reserved', service: later }, { money: 'page', isForAnother: true }, true, later, 'begun'],
  ['paid, and not told yet', { status: 'pending' }, { money: 'captured', isRead: false }, false, forNow, 'none'],
  ['paid and told, and its doctor hasn’t come', { status: 'pending' }, { money: 'captured' }, false, forNow, 'stillOpen'],
  ['paid, and nobody has come for three days', { status: 'patient_paid_ondemand', start: days(3) }, { money: 'captured' }, false, forNow, 'stillOpen'],
  ['a booked time that was paid, and another one was chosen', { status: 'pending', service: later, start: days(-1) }, { money: 'captured', isRead: false }, false, later, 'otherTime'],
  ['a booking in three days was paid, and the doctor is asked for now', { status: 'pending', service: later, start: days(-3) }, { money: 'captured', isRead: false }, false, forNow, 'otherTime'],
  ['a booking at its hour, and the doctor is asked for now', { status: 'doctor_accepted', service: later }, { money: 'captured' }, false, forNow, 'stillOpen'],
  ['a booked time that was paid meanwhile', { status: 'pending', service: later }, { money: 'captured' }, true, later, 'paid'],
])('whoever asks for a consultation again: %s', (_, event, begun, isOther, service, question) => {
  // The row's values are spread after the defaults, so they win. isForAnother is written in the
  // third column but is read from the last argument, and a schedule is passed only with the
  // service for later.
  expect(whichQuestion({ isRead: true, isOther, ...begun, event: { service: forNow, start: now, ...event } } as never, isOther, { service, schedule: service === later ? now : undefined, isForAnother: begun.isForAnother })).toBe(question);
});
