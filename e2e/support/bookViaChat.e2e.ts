/*
 * Plays both sides of a support chat: the customer on the phone's page and an agent at a desk that
 * agentAt opens. One journey books three services in turn and then reads the tickets from the
 * backend. The other fills a channel with generated messages, scrolls back through it and compares
 * the numbers it saw, then checks that the reader's place holds when something new arrives.
 */
import assert from 'node:assert/strict';

import type { Message } from '../../sandbox/support/channels';
import { journey } from '../journey';
import { drawn, placeOf, scroll } from '../steps';
import { agentAt, enter, says, write } from './desk';

journey('each service is booked by chat, by somebody who never chatted before', {}, async (steps) => {
  const { page, phone, sandbox } = steps;
  await enter(steps, '9175550102');
  // A row holds the card to press, the start of the chat's title, part of the opening question,
  // and the team, which also goes into the messages and finds the ticket at the desk.
  for (const [card, title, question, team] of [
    ['Book a laboratory test', 'Lab Coordinator #', 'What lab services can we help you with today?', 'diagnostics'],
    ['Book physical therapy', 'Physical Therapy #', 'What at-home physical therapy services', 'physical-therapy'],
    ['Book nursing care', 'Nursing Care #', 'For nursing care bookings, kindly provide', 'nursing-care'],
  ]) {
    await phone('goTo', 'SupportKit');
    // Only the first sending fails, so the chat opens with an unsent message, and the question
    // comes after the tap has sent it again.
    await sandbox.rule({ name: 'sendMessage', times: 1, errors: [{ message: 'Slow down' }] });
    await page.getByText(card).click();
    await page.getByRole('heading', { name: title }).waitFor();
    await page.getByRole('button', { name: 'Not sent. Tap to send again' }).click();
    await page.getByText(question).waitFor();
    await write(steps, `  ${team}, please `);
    const agent = await agentAt(steps, `${team} ·`, 'Nina');
    await agent.getByText(`${team}, please`, { exact: true }).waitFor();
    await says(agent, `Gladly: ${team}`);
    await page.getByText(`Gladly: ${team}`).waitFor();
    await agent.close();
    // Back leads to the list that holds the chat.
    await page.getByRole('button', { name: 'Go back' }).click();
    await page.getByRole('button', { name: title }).waitFor();
  }
  const { tickets } = await sandbox.world<{ tickets: { customer: string; customFields: Record<string, string> }[] }>();
  // The world holds other people's tickets too. Their order is that of the bookings, so a missing
  // or doubled ticket shows as well.
  const mine = tickets.filter(({ customer }) => customer === 'user-jose').map(({ customFields: { team, tag } }) => [team, tag]);
  assert.deepEqual(mine, [['diagnostics', 'diagnostics'], ['physical-therapy', 'homecare'], ['nursing-care', 'homecare']]);
});

/**
 * Builds one message; a higher index is newer. Index 4999 gets id 5000 and an age of 6000 - 4999 =
 * 1001 s, so all 5,000 lie in the past, in order. Each seventh has three lines, which makes the
 * rows differ in height, and the two senders take turns.
 */
const line = (index: number): Message => ({
  messageId: index + 1,
  reqId: '',
  messageType: 'user',
  message: index % 7 === 0 ? `Message ${index}\nwith a second line\nand a third` : `Message ${index}`,
  data: '',
  createdAt: Date.now() - (6000 - index) * 1000,
  sendingStatus: 'succeeded',
  sender: index % 2 ? { userId: 'user-maria', nickname: 'Maria' } : { userId: 'agent-nina', nickname: 'Nina' },
});

journey('a conversation of 5,000 messages begins at its end and leads back without a gap', {}, async (steps) => {
  const { page, phone, sandbox } = steps;
  // Set up before the app is entered, because a socket is reported only when it opens. The frame
  // itself is awaited, since the new message isn't in sight of somebody reading further up.
  const isHeard = new Promise<void>((resolve) => {
    page.on('websocket', (socket) => socket.on('framereceived', ({ payload }) => String(payload).includes('Something new') && resolve()));
  });
  await sandbox.change({ channels: { chat_904: { messages: Array.from({ length: 5000 }, (_, index) => line(index)) } } });
  await enter(steps);
  await phone('goTo', 'Dashboard', { screen: 'Messages' });
  await page.getByRole('tab', { name: 'Diagnostics' }).click();
  await page.getByText('Lab Coordinator #904').click();
  await page.getByText('Message 4999').last().waitFor();

  const seen = new Set<number>();
  // Adds the numbers now in sight; the set drops those that two looks share. The match turns into
  // its text and then into a number, so 'Message 4970' gives 4970.
  const look = async () => {
    for (const text of await page.getByText(/^Message \d+/).filter({ visible: true }).allInnerTexts()) seen.add(Number(/\d+/.exec(text)));
  };
  // A turn must move less than what is in sight, or the rows between two looks would count as a
  // gap.
  while (seen.size < 300) {
    await look();
    await scroll(steps, -600);
  }
  // With 4690 as the lowest, 4690 to 4999 are expected, 310 numbers, and one left out makes the
  // lists differ. They are compared as numbers, because a plain sort would order them as text.
  const lowest = Math.min(...seen);
  assert.deepEqual([...seen].sort((one, other) => one - other), Array.from({ length: 5000 - lowest }, (_, index) => lowest + index));

  // Who reads further up isn't moved by what is new.
  const inSight = () =>
    page.evaluate(() => {
      const { innerText } = document.elementFromPoint(310, 400) as HTMLElement;
      // The point may lie beside the words, on their row.
      return /Message \d+/.exec(innerText)?.[0] ?? '';
    });
  const reading = await inSight();
  assert.match(reading, /^Message/);
  const agent = await agentAt(steps, 'Diagnostics', 'Nina');
  await says(agent, 'Something new');
  await isHeard;
  await drawn(steps);
  // This means something only because the message has arrived and been given time to be drawn.
  assert.equal(await inSight(), reading);

  // A message of one's own leads to the end, and the way back has no gap either.
  await write(steps, 'Back at the end');
  // The list has to rest at its end before the wheel turns back.
  await placeOf(page.getByText('Something new').last());
  await scroll(steps, -3000);
  await page.getByText('Message 4960').last().waitFor();
});
