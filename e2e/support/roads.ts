/*
 * Describes ways through the support chat as data: a road prepares the phone in before, then runs
 * steps that each act with go and name in arrives the text that shows success. A step's again
 * picks up after a failure, looking at what the page shows to decide what still has to be done.
 * mayRepeat names the operations that may reach the backend more than once.
 */
import type { Phone } from '../phone';
import type { Road } from '../road';
import { agentAt, enter, tab, write } from './desk';

/**
 * Returns the action instead of running it, so it can stand as a step's go. Taking the last match
 * keeps Playwright from refusing a name that several buttons share.
 */
const press = (name: string) => (phone: Phone) => phone.page.getByRole('button', { name }).last().click();

/**
 * Answers at once, without waiting, and is false where nothing matches.
 */
const isThere = (phone: Phone, text: string) => phone.page.getByText(text).last().isVisible();

/** Whoever reads "Not sent" taps it; others wait. */
const sendAgain = async ({ page }: Phone) => {
  // Looked at once only: with no such button the message isn't marked as failed, and a click would
  // wait until its time ran out.
  const again = page.getByRole('button', { name: 'Not sent' }).last();
  if (await again.isVisible()) await again.click();
};

/** Closes what tells of a failure, and does again what it was about. */
const orAgain = (go: (phone: Phone) => Promise<unknown>) => async (phone: Phone) => {
  // This limit stays on the page after the call, so later steps wait three seconds at most too,
  // unless they set their own.
  phone.page.setDefaultTimeout(3000);
  for (const name of ['OK', 'Try again']) {
    const button = phone.page.getByRole('button', { name }).last();
    if (await button.isVisible()) await button.click();
  }
  await sendAgain(phone);
  await go(phone);
};

/**
 * For steps whose whole action can be done over; those that must not repeat it spell out their own
 * again.
 */
const step = (go: (phone: Phone) => Promise<unknown>, arrives: string) => ({ go, again: orAgain(go), arrives });

/** The same token again adds nothing. */
const mayRepeat = ['SaveUserNotificationToken'];

const lastChat = (phone: Phone) => phone.page.getByRole('button', { name: 'Customer support - Carlo' }).click();

async function openKit(phone: Phone) {
  await enter(phone, '9175550102');
  await phone.phone('goTo', 'SupportKit');
}

export const roads: Road[] = [
  {
    name: 'get help',
    mayRepeat,
    before: openKit,
    steps: [
      { go: press('Get Help'), arrives: 'How can we help?' },
      {
        go: async (phone) => {
          await phone.page.getByRole('textbox', { name: 'How can we help?' }).fill('Missing syringes');
          await press('Submit')(phone);
        },
        // Goes by how far the first try came. An offered retry is enough by itself; an open chat
        // means the request went through, so only an unsent message is sent again; otherwise the
        // notice is closed and the form submitted once more, with the subject still in its field.
        again: async (phone) => {
          const retry = phone.page.getByRole('button', { name: 'Try again' });
          if (await retry.isVisible()) return retry.click();
          if (await isThere(phone, 'Customer Support')) return sendAgain(phone);
          const ok = phone.page.getByRole('button', { name: 'OK' });
          if (await ok.isVisible()) await ok.click();
          await press('Submit')(phone);
        },
        arrives: 'Hi! How can we be of assistance to you today?',
      },
      { go: (phone) => write(phone, 'Here they are'), again: sendAgain, arrives: 'Here they are' },
      { go: async ({ page }) => page.waitForTimeout(3000), again: sendAgain, arrives: 'Here they are' },
    ],
  },
  {
    name: 'a service by chat',
    mayRepeat,
    before: openKit,
    steps: [
      step(press('Book a laboratory test'), 'What lab services can we help you with today?'),
      step((phone) => write(phone, 'A blood test'), 'A blood test'),
    ],
  },
  {
    name: 'a pushed answer',
    mayRepeat,
    before: (phone) => enter(phone),
    steps: [
      step((phone) => phone.phone('openLink', 'vlrplus://sendbird-desk/chat_902/user-maria/agent-carlo'), 'It works from an order of'),
      step(press('Go back'), 'Start new conversation'),
    ],
  },
  {
    name: 'rating and reopening',
    // A rating replaces the one before.
    mayRepeat: [...mayRepeat, 'SendbirdUpdateTicket'],
    before: async (phone) => {
      await enter(phone);
      await tab(phone, 'Messages').click();
      await lastChat(phone);
      // The road starts only when the conversation's messages are drawn, not just its page.
      await phone.page.getByRole('log').getByText('It works from an order of').waitFor();
    },
    steps: [
      step(async (phone) => {
        const agent = await agentAt(phone, 'My voucher', 'Carlo');
        // One second replaces the ten that agentAt gives this window.
        await agent.getByRole('button', { name: 'End chat' }).click({ timeout: 1000 });
        await agent.close();
      }, 'Rate your experience'),
      step(async (phone) => {
        await phone.page.getByRole('radio', { name: '4 of 5' }).click();
        await press('Submit')(phone);
      }, 'Thank you for providing your feedback!'),
      step(press('Okay'), 'Start new conversation'),
      step(lastChat, 'Reopen Conversation'),
      step(async (phone) => {
        await press('Reopen Conversation')(phone);
        await press('Yes')(phone);
      }, 'The conversation was reopened.'),
    ],
  },
];
