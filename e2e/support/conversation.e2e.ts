/*
 * Follows a support conversation from the request for help to its rating and reopening, and
 * through lost answers, a broken line, failed files, pushes and a change of person. The customer
 * acts on the phone's page, the agent at a desk of their own, and the sandbox's rules decide which
 * requests fail. What both sides see is compared with the tickets and messages that the backend
 * holds, since a message may be stored although the app never got an answer. A rule has to be set
 * before the step whose request it is to meet.
 */
import assert from 'node:assert/strict';
import { join } from 'node:path';

import type { Message } from '../../sandbox/support/channels';
import type { Ticket } from '../../sandbox/support/desk';
import { journey, type Journey } from '../journey';
import { answer, button, checkOut, openCheckout, paracetamol, payBy } from '../pharmaCheckout/steps';
import { hold, placeOf, pressPad, push, scroll } from '../steps';
import { agentAt, attach, enter, pdf, says, tab, write } from './desk';

/**
 * Only the parts of the backend's state that are read here. A ticket's channelUrl is its key in
 * channels.
 */
type World = { tickets: Ticket[]; channels: Record<string, { messages: Message[] }>; chatPushes: { data: { sendbird: string } }[] };

const PHOTO = join(__dirname, '../../docs/screens.png');
/**
 * The blanks at both ends matter: the backend has to keep them in the first message, while the
 * page is searched for the trimmed words.
 */
const SUBJECT = ' My order came without the syringes ';

/**
 * Ends inside the new conversation. Journeys then find its ticket at the desk by the words 'My
 * order came'.
 */
async function askForHelp(steps: Journey) {
  await steps.phone('goTo', 'SupportKit');
  await steps.page.getByRole('button', { name: 'Get Help' }).click();
  await steps.page.getByRole('textbox', { name: 'How can we help?' }).fill(SUBJECT);
  await steps.page.getByRole('button', { name: 'Submit' }).click();
  await steps.page.getByText(SUBJECT.trim()).waitFor();
}

/**
 * Joins the ticket at the end of the backend's list with its channel's messages, a file standing
 * as its name and anything else as its text. There has to be a ticket: with an empty list this
 * throws.
 */
async function lastTicket({ sandbox }: Journey) {
  const { tickets, channels } = await sandbox.world<World>();
  const ticket = tickets.at(-1)!;
  return { ...ticket, messages: channels[ticket.channelUrl].messages.map(({ message, file }) => file?.name ?? message) };
}

journey('from Get Help to the rating, and open again', { expectErrors: /413/ }, async (steps) => {
  const { page, sandbox } = steps;
  await enter(steps);
  await askForHelp(steps);
  const agent = await agentAt(steps, 'My order came');
  // Typed but not sent, so the typing notice has to show before any message arrives.
  await agent.getByLabel('Message', { exact: true }).pressSequentially('Hello Maria');
  await page.getByText('customer support is typing...').waitFor();
  await says(agent, 'Hello Maria, which ones?');
  await page.getByText('Hello Maria, which ones?').waitFor();
  await page.getByText('Active').waitFor();

  await write(steps, 'The 5 ml ones');
  // The first upload is refused as too large, once. The tap then sends the same picture without
  // choosing it again.
  await sandbox.rule({ name: '/chat/files', times: 1, status: 413 });
  await attach(steps, 'Upload from Photos', PHOTO);
  await page.getByRole('button', { name: 'Not sent. Tap to send again' }).click();
  await agent.getByRole('img', { name: 'screens.png' }).waitFor();
  await attach(steps, 'Select from files', pdf);
  await agent.getByText('receipt.pdf').waitFor();
  await page.getByRole('button', { name: 'screens.png' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();

  // The whole list in order: the refused upload has left no second copy, and the greeting stands
  // first although no step here wrote it.
  const { customFields, messages } = await lastTicket(steps);
  assert.deepEqual(messages, ['Welcome to VeloraMD!', SUBJECT, 'Hello Maria, which ones?', 'The 5 ml ones', 'screens.png', 'receipt.pdf']);
  assert.deepEqual([customFields['get-help-click-page'], customFields['transaction-number'], customFields.team], ['Support kit', 'VLR-0001', 'help-support']);

  await agent.getByRole('button', { name: 'End chat' }).click();
  await page.getByRole('radio', { name: '4 of 5' }).click();
  await page.getByLabel('Share your experience').fill('Quick');
  await page.getByRole('button', { name: 'Submit' }).click();
  await page.getByRole('button', { name: 'Okay' }).click();
  // The list that the conversation stands in lies under it.
  await page.getByRole('button', { name: /Customer support - Bea.*ended/s }).first().click();
  const { score, comment } = await lastTicket(steps);
  assert.deepEqual([score, comment], [4, 'Quick']);

  // The answer to the reopening gets lost. The app mustn't report a failure for that, but let the
  // conversation go on; the notice is counted only after the agent has read the next message, when
  // it would have had time to show.
  await sandbox.rule({ name: 'reopenTicket', times: 1, drop: true });
  await page.getByRole('button', { name: 'Reopen Conversation' }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await write(steps, 'One more thing');
  await agent.getByText('One more thing').waitFor();
  assert.equal(await page.getByText('Failed to Reopen Ticket').count(), 0);
});

journey('a broken line loses no message and repeats none', {}, async (steps) => {
  const { page, phone, sandbox } = steps;
  await enter(steps);
  await askForHelp(steps);
  const agent = await agentAt(steps, 'My order came');

  // The backend stores the message and its answer is lost, so the app can't tell at first whether
  // it arrived. Sending it again must not make a second one.
  await sandbox.rule({ name: 'sendMessage', times: 1, drop: true });
  await write(steps, 'Stored, but never answered');
  await agent.getByText('Stored, but never answered').waitFor();

  // The agent writes while the phone is offline, so the app has to fetch the message once the line
  // is back.
  await phone('online', false);
  await says(agent, 'Said while you were away');
  await phone('online', true);
  await page.getByText('Said while you were away').waitFor();

  // An error, unlike a lost answer, means that nothing was stored: the message reaches the agent
  // only through the tap.
  await sandbox.rule({ name: 'sendMessage', times: 1, errors: [{ message: 'Slow down' }] });
  await write(steps, 'Refused at first');
  const again = page.getByRole('button', { name: 'Not sent. Tap to send again' });
  await again.click();
  await agent.getByText('Refused at first').waitFor();
  await again.waitFor({ state: 'detached' });
  // The first two, the greeting and the subject, are left out. What remains shows that the backend
  // has each message once and in order.
  assert.deepEqual((await lastTicket(steps)).messages.slice(2), ['Stored, but never answered', 'Said while you were away', 'Refused at first']);
  // The page could still show a resent text beside its unsent copy, so it is counted there too.
  for (const text of ['Stored, but never answered', 'Refused at first']) assert.equal(await page.getByText(text).count(), 1);
});

journey('another subject is another ticket, also after a lost answer', {}, async (steps) => {
  const { page, phone, sandbox } = steps;
  await enter(steps);
  await phone('goTo', 'SupportKit');
  await page.getByRole('button', { name: 'Get Help' }).click();
  const submit = async (subject: string) => {
    await page.getByRole('textbox', { name: 'How can we help?' }).fill(subject);
    await page.getByRole('button', { name: 'Submit' }).click();
  };
  // The ticket is created but the answer is lost, once. Looking for it among the tickets fails
  // until the rules are cleared, so the app can't find out that it exists.
  await sandbox.rule([
    { name: 'createTicket', times: 1, drop: true },
    { name: 'getTickets', drop: true },
  ]);
  await submit('My syrup is late');
  // Whoever left now would find no conversation, and begin a second one.
  await page.getByRole('progressbar', { name: 'Saving' }).waitFor();
  await page.getByRole('alertdialog').waitFor();
  // Cleared before the alert is answered, so that the second subject meets a backend that answers.
  await sandbox.clearRules();
  await page.getByRole('alertdialog').getByRole('button').click();
  await submit('My syrup is the wrong one');
  await page.getByRole('log').getByText('My syrup is the wrong one').waitFor();
  // Both tickets exist, once each: the second subject wasn't taken for another try of the first.
  assert.deepEqual((await sandbox.world<World>()).tickets.slice(-2).map(({ title }) => title), ['My syrup is late', 'My syrup is the wrong one']);
});

journey('help with a payment that failed knows which one, and leaves nothing of it behind', {}, async (steps) => {
  const { page, phone, sandbox } = steps;
  await openCheckout(steps, [paracetamol]);
  await payBy(steps, /^GCash/);
  await button(steps, 'Pay & Confirm').click();
  await answer(steps, 'Fail');
  // Whoever only looks comes back to the same page.
  await button(steps, 'Get Help').click();
  await button(steps, 'Close').click();
  await button(steps, 'Get Help').click();
  await page.getByRole('textbox', { name: 'How can we help?' }).fill('GCash says no');
  await button(steps, 'Submit').click();
  await page.getByRole('log').getByText('GCash says no').waitFor();
  const { customFields } = await lastTicket(steps);
  // Orders are keyed by their number. Comparing all keys with the one number on the ticket also
  // shows that the failed payment left a single order.
  const { medicineOrders } = await sandbox.world<{ medicineOrders: object }>();
  assert.deepEqual([customFields['transaction-number']], Object.keys(medicineOrders));
  // Back leads to the list of conversations, not into the payment that failed.
  await phone('back');
  await page.getByRole('heading', { name: 'Messages' }).waitFor();
  await checkOut(steps);
  // The new checkout asks for a way to pay again, so GCash wasn't carried over.
  await button(steps, /Select payment option/).waitFor();
});

journey('a picture that did not come is loaded by a tap', { expectErrors: /ERR_FAILED/ }, async (steps) => {
  const { page } = steps;
  await enter(steps);
  await askForHelp(steps);
  // Set before the agent sends the picture, because the page loads it on arrival. Only the first
  // request fails, so the tap's own gets through.
  await page.route('**/files/**', (route) => route.abort(), { times: 1 });
  const agent = await agentAt(steps, 'My order came');
  await agent.locator('input[type=file]').setInputFiles(PHOTO);
  await page.getByRole('button', { name: 'Not loaded. Tap to try again' }).click();
  await page.getByRole('button', { name: 'screens.png' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
});

journey('an ended conversation that loads only after a while asks for no rating', {}, async (steps) => {
  const { page, sandbox } = steps;
  await enter(steps);
  await tab(steps, 'Messages').click();
  // Without a number of times the rule fails every attempt, also those the app makes by itself,
  // until it is cleared.
  await sandbox.rule({ name: 'getMessages', status: 500 });
  await page.getByRole('button', { name: 'Customer support - Bea' }).click();
  await page.getByRole('button', { name: 'Try again' }).waitFor();
  await sandbox.clearRules();
  await page.getByRole('button', { name: 'Try again' }).click();
  await page.getByText('That was quick, thanks!').waitFor();
  // Ending a chat before the customer's eyes brings up the rating, but this one had ended before
  // it was opened. A second is left for the question to appear wrongly.
  await page.waitForTimeout(1000);
  assert.equal(await page.getByText('Rate your experience').count(), 0);
});

journey('a pushed answer leads back into the conversation, also after a restart', {}, async (steps) => {
  const { page, phone, sandbox } = steps;
  await enter(steps);
  await askForHelp(steps);
  const agent = await agentAt(steps, 'My order came');
  // With the app in the background, the agent's answer has to go out as a push.
  await phone('appState', 'background');
  await says(agent, 'We have found them');
  const pushed = async () => (await sandbox.world<World>()).chatPushes.at(-1);
  // The push may be recorded a little after the message, and until then there is none to take.
  while (!(await pushed())) await page.waitForTimeout(100);
  const message = await pushed();

  await steps.open();
  await page.getByText('Never share your MPIN with anyone').waitFor();
  // The sandbox only records the push; the journey carries it to the phone itself, after the
  // restart, while the app still waits for the MPIN.
  await push(steps, message!);
  await phone('tap');
  // The line is only coming back.
  await sandbox.rule({ name: 'getChannel', times: 1, status: 500 });
  // The channel's first request fails, so the tapped conversation has to open by a further attempt
  // instead of being given up.
  await pressPad(steps, '1234');
  await page.getByText('We have found them').waitFor();
  await write(steps, 'Great');
  await agent.getByText('Great').waitFor();
  // Back leads to the list, although this start never passed through it.
  await page.getByRole('button', { name: 'Go back' }).click();
  await page.getByRole('heading', { name: 'Messages' }).waitFor();
});

journey('the red dot follows what is unread', {}, async (steps) => {
  const { page, sandbox } = steps;
  // Unread as well, but no ticket's: a doctor's chat, which Messages doesn't list.
  const { channels } = await sandbox.world<World>();
  // A copy under an address of its own, with an empty record of who has read it and no ticket that
  // points to it. If it counted, the dot could not go out below.
  await sandbox.change({ channels: { doctor: { ...channels.chat_904, url: 'doctor', read: {} } } });
  await enter(steps);
  await tab(steps, 'Messages').click();
  const dot = page.getByRole('navigation').getByRole('img', { name: 'Unread messages' });
  await dot.waitFor();
  await page.getByRole('button', { name: 'Customer support - Carlo' }).click();
  await page.getByText('HEALTHY50').waitFor();
  // Opening the conversation has marked it as read, which puts out the dot while the doctor's chat
  // is still unread.
  await page.getByRole('button', { name: 'Go back' }).click();
  await dot.waitFor({ state: 'detached' });

  const agent = await agentAt(steps, 'A check-up for my mother', 'Lea');
  await says(agent, 'Is Monday fine?');
  await dot.waitFor();
  await page.getByRole('button', { name: 'Concierge' }).click();
  await page.getByRole('button', { name: /A check-up for my mother.*Is Monday fine/s }).click();
  await write(steps, 'Monday is fine');
  await agent.getByText('Monday is fine').waitFor();
});

journey('whoever comes back from an old conversation finds the list where it was', {}, async (steps) => {
  const { page, phone, sandbox } = steps;
  const { tickets, channels } = await sandbox.world<World>();
  // The last help ticket serves as the pattern for the old ones.
  const [last] = tickets.filter(({ customFields }) => customFields.team === 'help-support').slice(-1);
  // Index 0 is 5 days old and index 24 is 24 + 5 = 29 days old. Each gets its own id, channel and
  // agent's name, so that the rows can be told apart.
  const old = Array.from({ length: 25 }, (_, index) => {
    const at = new Date(Date.now() - (index + 5) * 86_400_000).toISOString();
    return { ...last, id: 2000 + index, channelUrl: `chat_old${index}`, agent: { name: `Old ${index}.` }, createdAt: at, updatedAt: at };
  });
  // Each ticket needs a channel under its own address, or opening it would find no conversation.
  const copies = old.map(({ channelUrl }) => [channelUrl, { ...channels[last.channelUrl], url: channelUrl }]);
  // The old tickets go before the existing ones, the oldest first.
  await sandbox.change({ tickets: [...old.reverse(), ...tickets], channels: Object.fromEntries(copies) });
  await enter(steps);
  await tab(steps, 'Messages').click();
  // Names match in part, so the full stop matters: 'Old 1' without it would fit Old 10 to Old 19
  // as well.
  const oldest = page.getByRole('button', { name: 'Customer support - Old 24.' });
  // The wheel turns what lies under the mouse, so the mouse has to be over the list first.
  await page.getByRole('button', { name: 'Customer support - Old 1.' }).hover();
  // The oldest row isn't in the page from the start; it comes only as the list is scrolled.
  while (!(await oldest.count())) {
    await page.mouse.wheel(0, 300);
    await page.waitForTimeout(100);
  }
  await oldest.click();
  await page.getByPlaceholder('Type a message').waitFor();
  // Coming back makes the app read a ticket again, and a late answer could move the list. Held
  // until after the back key and then let go, it has been drawn when the place is checked.
  const readAgain = await hold(steps, 'sendbirdGetTicket');
  await phone('back');
  await readAgain();
  // This looks at once and doesn't wait, so a row that came back only later wouldn't pass.
  assert(await oldest.isVisible());

  // It becomes the newest once it is answered.
  await oldest.click();
  await write(steps, 'Thank you');
  await page.getByRole('log').getByText('Thank you').waitFor();
  await phone('back');
  await scroll(steps, -5000);
  const newest = page.getByRole('button', { name: 'Customer support - Carlo' });
  // Measured once the rows have come to rest, since the list may still be moving after the scroll.
  // A smaller y is higher up.
  const [answered, next] = await Promise.all([placeOf(oldest), placeOf(newest)]);
  assert(answered.y < next.y);
});

journey('the next person on the phone sees nothing of the last one, and gets none of their pushes', {}, async (steps) => {
  const { page, sandbox } = steps;
  await enter(steps);
  await tab(steps, 'Messages').click();
  await page.getByText('Customer support - Carlo').waitFor();
  const tokens = async () => (await sandbox.world<{ chatUsers: Record<string, { pushTokens: string[] }> }>()).chatUsers['user-maria'].pushTokens;
  // The phone's token reaches the chat a little after the sign-in. Without one here, waiting for
  // its removal would prove nothing.
  while ((await tokens()).length === 0) await page.waitForTimeout(100);

  // No chat has been opened since this start.
  await steps.open();
  await page.getByRole('button', { name: 'Switch User' }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  // Switching has to take the token from the chat's service too, or the last person's messages
  // would go on arriving at this phone.
  while ((await tokens()).length > 0) await page.waitForTimeout(100);

  await enter(steps, '9175550102');
  await tab(steps, 'Messages').click();
  await page.getByText('Find your chat with our support specialist here!').waitFor();
  // An empty tab shows its own hint, so waiting for each one shows that no list has kept a ticket
  // of the last person.
  for (const name of ['Diagnostics', 'Home care']) {
    await page.getByRole('tab', { name }).click();
    await page.getByText(/Find your chat with our .* coordinator here!/).waitFor();
  }
  assert.equal(await page.getByText('Customer support - Carlo').count(), 0);
});
