// What people with a slow phone on a slow line wait for, and what travels meanwhile: the table "slow phone, slow line" of
// npm run bench.
import type { Browser, CDPSession, Locator, Page } from 'playwright-core';

import { newPhone, type Phone } from '../e2e/phone';
import { MARIA, openWithSession } from '../e2e/steps';
import { priceOrder } from '../sandbox/orders/price';
import { world } from '../sandbox/world';

/** Six times slower than this machine; 400 kbit/s, and 0.4 s until a first byte. */
const PROCESSOR = 6;
/**
 * Chrome takes the throughput in bytes per second, so 50,000 are the 400 kbit/s; the latency is in
 * milliseconds.
 */
const LINE = { offline: false, latency: 400, downloadThroughput: 50_000, uploadThroughput: 50_000 };
/** So long nothing travels any more: a page has all that it wants. */
const QUIET = 2500;

const copies = <Thing>(count: number, copy: (index: number) => Thing): Thing[] => Array.from({ length: count }, (_, index) => copy(index));

/** Years of a family's life: 500 health records, 500 conversations, 100 orders. */
function fillWorld(origin: string) {
  // Writes straight into the backend's state, which works because the bench runs the sandbox in
  // its own process.
  const { profile } = world.accounts[MARIA];
  const holder = profile!.externalClientId;
  const records = world.medicalRecords[holder];
  // The seeded records are repeated in turn: with three of them, copy 4 is made from record 1. The
  // new _id and uuid keep the copies apart.
  world.medicalRecords[holder] = copies(500, (index) => ({ ...records[index % records.length], _id: `record-${index}`, uuid: `record-${index}` }));

  const ticket = world.tickets.find(({ customer, group }) => customer === profile!._id && group === 'help-support')!;
  const channel = world.channels[ticket.channelUrl];
  // Replaces the whole list, so the tickets of other customers are gone too. Each ticket points to
  // a channel of its own, which the next line has to create under the same address.
  world.tickets = copies(500, (index) => ({ ...ticket, id: 1000 + index, title: `Question ${index}`, channelUrl: `chat_${1000 + index}` }));
  for (const { channelUrl: url, title: name } of world.tickets) world.channels[url] = { ...channel, url, name };

  const at = new Date().toISOString();
  const offerId = 'cetirizine-tablet-10mg-10.vlr';
  // priceOrder is given only the line's id, so the line has to lie in the cart first. The cart is
  // emptied again right after, and all hundred orders share the one price.
  world.carts[MARIA] = [{ id: 'line', offerId, quantity: 1, consent: 'remove-item', branchId: 'vlr-makati', centavos: 5150, userId: holder, createdAt: at, updatedAt: at }];
  const priced = priceOrder({ itemIds: ['line'] }, { caller: { number: MARIA, account: world.accounts[MARIA], user: profile! }, origin });
  world.carts[MARIA] = [];
  const delivery = { destinationInfo: {}, destinationAddress: {} };
  for (const transactionId of copies(100, (index) => `MED-${index}`)) {
    world.medicineOrders[transactionId] = { ...delivery, transactionId, number: MARIA, userId: profile!._id, priced, paymentId: transactionId, paidAt: Date.now() };
  }
}

type Traffic = { requests: number; bytes: number; lastAt: number; /** The requests under way. */ open: Set<string> };

/** Counts what the app asks and is told, over the chat's line too. */
async function count(session: CDPSession): Promise<Traffic> {
  // The listeners and the returned traffic share this one set, so it must not be replaced when the
  // counters are reset.
  const open = new Set<string>();
  const traffic: Traffic = { requests: 0, bytes: 0, lastAt: Date.now(), open };
  const note = (requests: number, bytes: number) => {
    traffic.requests += requests;
    traffic.bytes += bytes;
    traffic.lastAt = Date.now();
  };
  session.on('Network.requestWillBeSent', ({ requestId, type, request }) => {
    // Scripts, pictures and preflights are left out. As their ids never enter the set, the handler
    // for finished requests skips their bytes too.
    if (!['XHR', 'Fetch'].includes(type ?? '') || request.method === 'OPTIONS') return;
    open.add(requestId);
    note(1, 0);
  });
  session.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => open.delete(requestId) && note(0, encodedDataLength));
  session.on('Network.loadingFailed', ({ requestId }) => open.delete(requestId));
  session.on('Network.webSocketFrameSent', () => note(1, 0));
  session.on('Network.webSocketFrameReceived', ({ response }) => note(0, response.payloadData.length));
  // Comes after the listeners, so that no event is sent before somebody hears it.
  await session.send('Network.enable');
  return traffic;
}

/** Milliseconds from the tap until each of these texts stands in the page. */
async function until(page: Page, tap: Locator, texts: RegExp[]): Promise<number[]> {
  // Not awaited yet: the page has to be watching before the tap. Only the source of each pattern
  // travels, so flags such as i would be lost.
  const seen = page.evaluate((sources) => {
    const times: number[] = [];
    return new Promise<number[]>((resolve) => {
      const look = () => {
        const text = document.body.textContent ?? '';
        // The first sighting counts, even if the text goes away again. textContent also holds
        // hidden text, so a pattern must not match anything that stands in the page before the
        // tap.
        sources.forEach((source, index) => void (new RegExp(source).test(text) && (times[index] ??= performance.now())));
        if (times.filter(Boolean).length === sources.length) resolve(times);
        else setTimeout(look, 20);
      };
      look();
    });
  }, texts.map(({ source }) => source));
  const start = await tap.evaluate((element: HTMLElement) => {
    const now = performance.now();
    element.click();
    return now;
  });
  // Both times come from the page's own clock, so they can be subtracted: a text seen at 5200
  // after a tap at 3000 took 2200 ms.
  return (await seen).map((time) => time - start);
}

async function untilQuiet(page: Page, traffic: Traffic) {
  // A request under way keeps this waiting however long it is silent, and there is no limit here.
  while (traffic.open.size > 0 || Date.now() - traffic.lastAt < QUIET) await page.waitForTimeout(100);
}

const seconds = (times: number[]) => times.map((time) => `${(time / 1000).toFixed(1)} s`).join(', ');

export async function measureSlowLine(browser: Browser, origin: string): Promise<void> {
  const phone: Phone = await newPhone(browser, origin);
  const { page } = phone;
  page.setDefaultTimeout(120_000);
  // The compiler of these lines wraps the functions that are sent into the page.
  await page.addInitScript('globalThis.__name = (wrapped) => wrapped');
  // The world is filled before the app opens, so that it starts with the long lists. The brakes
  // come only after the opening, which is not measured.
  fillWorld(origin);
  // Phones have the app's own scripts and pictures already.
  await page.route(/\.(js|png|jpe?g|svg|webp|ttf)(\?|$)|\/pictures\//, async (route) => route.fulfill({ response: await route.fetch() }));
  await openWithSession(phone, MARIA, { biometrics: 'DISABLED' });
  await page.waitForTimeout(1000);
  const session = await page.context().newCDPSession(page);
  const traffic = await count(session);
  await session.send('Network.emulateNetworkConditions', LINE);
  await session.send('Emulation.setCPUThrottlingRate', { rate: PROCESSOR });

  // Gives one or two cells of the table, for example "2.2 s | 3, 12 kB". Work that returns no
  // times, such as a plain tap on a tab, leaves out the first.
  async function measure(work: () => Promise<number[] | void>): Promise<string> {
    // Sets lastAt to now as well, so even work without any request is watched for the full quiet
    // time.
    Object.assign(traffic, { requests: 0, bytes: 0, lastAt: Date.now() });
    const times = await work();
    // The times are fixed by now, but what the app still loads after the first row belongs to the
    // count.
    await untilQuiet(page, traffic);
    return `${times ? `${seconds(times)} | ` : ''}${traffic.requests}, ${Math.round(traffic.bytes / 1000)} kB`;
  }

  const key = (digit: number) => page.getByRole('button', { name: String(digit), exact: true });
  const tab = (name: string) => page.getByRole('navigation').getByText(name, { exact: true });
  const tapTab = (name: string) => tab(name).evaluate((element: HTMLElement) => element.click());

  console.log('| slow phone, slow line | wait | requests, bytes | of a return |\n| --- | --- | --- | --- |');
  // The first three digits are typed outside the measurement; the fourth completes the MPIN and is
  // the tap that counts.
  for (const digit of [1, 2, 3]) await key(digit).evaluate((element: HTMLElement) => element.click());
  const home = await measure(() => until(page, key(4), [/Good (Morning|Afternoon|Evening)|Hi/, /(Good \w+|Hi), Maria/, /₱/]));
  console.log(`| MPIN to a readable Home, its name, a price | ${home} | – |`);

  // The orders stand beside the consultations, which show first.
  await tapTab('Activities');
  // Otherwise the requests of the consultations would be counted with those of the orders.
  await untilQuiet(page, traffic);
  const lists = [
    { name: 'Activities', row: /Active orders/, tap: page.getByRole('radio', { name: 'Order' }) },
    { name: 'Records', row: /Cough and fever/, tap: tab('Records') },
    { name: 'Messages', row: /Customer support/, tap: tab('Messages') },
  ];
  for (const { name, row, tap } of lists) {
    // The first visit is timed and counted. The return, after Home has gone quiet, is only
    // counted, which shows what the app asks for again. The names must equal the labels of the
    // tabs, as tapTab looks them up.
    const first = await measure(() => until(page, tap, [row]));
    await tapTab('Home');
    await untilQuiet(page, traffic);
    const again = await measure(() => tapTab(name));
    console.log(`| Tap to the first row: ${name} | ${first} | ${again} |`);
  }
  await page.context().close();
}
