// Measures the start of the production web build beside an empty app, and its lists of doctors and products beside the
// plainest lists of the same, and the app on a slow phone with a slow line: npm run bench. The last alone: npm run bench -- slow
import { readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { parseArgs } from 'node:util';

import { type Browser, type BrowserContext, chromium, type Page } from 'playwright-core';

import { openWithSession } from '../e2e/steps';
import { sandboxAt, type Sandbox } from '../e2e/sandbox';
import { startSandbox } from '../sandbox/server';
import { serveWeb } from '../sandbox/web';
import type {} from '../src/platform/phone.web';
import { measureSlowLine } from './benchSlow';
import { chromium as chromiumPath } from './chromium';
import { buildWeb, generateTypes, root, run } from './tasks';

/** How long the backend takes for every answer. */
const LATENCY = 50;
const ROUNDS = 15;
/** Nothing here takes longer, unless it hangs. */
const LONGEST = 600_000;

const specializations = ['Family Medicine', 'Pediatrics', 'Dermatology', 'Cardiology', 'Psychiatry', 'Ophthalmology', 'Orthopedics', 'Neurology', 'Nephrology', 'Oncology'];
const categories = ['pain', 'colds', 'vitamins', 'allergy', 'stomach', 'heart', 'diabetes', 'antibiotics', 'skin', 'eyes'];

type Contestant = {
  page: Page;
  /** Some part that every row has. */
  rows: string;
  /** Opens a specialization's or category's list from inside the page, as a tap does. */
  open: (name: string) => Promise<unknown>;
  /** Back to where another one can be opened. */
  leave: () => Promise<unknown>;
};

/** Gives a figure of one contestant. */
type Measure = (contestant: Contestant) => Promise<number>;

const idOf = (name: string) => name.toLowerCase().replace(' ', '-');

/** The dots that tell whether a doctor is available: one in each row. */
const DOTS = '[aria-label$="vailable now"]';
const PACKS = 'img[src*="/pictures/products/"]';

async function openList({ page, rows, open }: Contestant, name: string) {
  await open(name);
  await page.waitForSelector(rows, { state: 'attached' });
}

/** Milliseconds from the tap until a row stands in the page. */
const firstRows: Measure = async ({ page, open, leave }) => {
  const shown = page.evaluate(
    (dots) =>
      new Promise<number>((resolve) => {
        const start = performance.now();
        const look = () => (document.querySelector(dots) ? resolve(performance.now() - start) : setTimeout(look, 1));
        // The tap follows in the same breath.
        look();
      }),
    DOTS,
  );
  await open('Pediatrics');
  const time = await shown;
  await leave();
  return time;
};

/** The longest time in milliseconds for which a page of a thousand doctors answers no finger while it opens. */
const longestBlock: Measure = async (contestant) => {
  const { page, leave } = contestant;
  await page.evaluate(() => {
    const blocks: number[] = [0];
    new PerformanceObserver((list) => blocks.push(...list.getEntries().map(({ duration }) => duration))).observe({ type: 'longtask' });
    Object.assign(window, { blocks });
  });
  await openList(contestant, 'Dermatology');
  await page.waitForTimeout(500);
  const blocks = await page.evaluate(() => (window as unknown as { blocks: number[] }).blocks);
  await leave();
  return Math.max(...blocks);
};

/** Megabytes of live objects after ten lists. */
const memoryAfter = (names: string[]): Measure => async (contestant) => {
  for (const name of names) {
    await openList(contestant, name);
    await contestant.leave();
  }
  const session = await contestant.page.context().newCDPSession(contestant.page);
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  return usedSize / 1_000_000;
};

/** The share of frames that a long flick through the list misses, in per cent. */
const missedFrames: Measure = ({ page, rows }) =>
  page.evaluate(
    (selector) =>
      new Promise<number>((resolve) => {
        let list = document.querySelector(selector) as HTMLElement;
        while (list.scrollHeight <= list.clientHeight + 1 || getComputedStyle(list).overflowY === 'visible') list = list.parentElement!;
        const start = performance.now();
        let [last, missed, frames] = [start, 0, 0];
        const step = (now: number) => {
          frames++;
          missed += Math.max(0, Math.round(((now - last) * 60) / 1000) - 1);
          last = now;
          list.scrollTop += 50;
          if (now - start < 4000) requestAnimationFrame(step);
          else resolve((100 * missed) / (frames + missed));
        };
        requestAnimationFrame(step);
      }),
    rows,
  );

/** Milliseconds from the sending of an event to the first doctor's changed dot. */
const statusToDot: Measure = ({ page }) =>
  page.evaluate(async (dots) => {
    const dot = document.querySelector(dots)!;
    const doctorId = dot.closest('[role=button]')!.querySelector('img')!.src.split('/').at(-1);
    // Always the other state: the event of the last turn has reached both pages.
    const payload = { doctorId, isOnDemand: dot.ariaLabel !== 'Available now' };
    const before = dot.ariaLabel;
    const start = performance.now();
    void fetch('/__sandbox/publish', { method: 'POST', body: JSON.stringify({ name: 'doctorStatus', payload }) });
    while (dot.ariaLabel === before) await new Promise((resolve) => setTimeout(resolve));
    return performance.now() - start;
  }, DOTS);

const goTo = (page: Page, name: string, params?: object) =>
  page.evaluate(([route, given]) => (window.phone.goTo as (name: string, params?: object) => void)(route, given), [name, params] as const);

async function app(page: Page, sandbox: Sandbox, origin: string): Promise<Contestant> {
  await openWithSession({ page, sandbox, open: async () => void (await page.goto(origin)) });
  await goTo(page, 'Specializations');
  const tile = (name: string) => page.getByRole('button', { name, exact: true, includeHidden: true });
  await tile('Pediatrics').waitFor();
  return {
    page,
    rows: DOTS,
    open: (name) => tile(name).evaluate((element) => (element as HTMLElement).click()),
    async leave() {
      await page.evaluate(() => (window.phone.back as () => void)());
      await page.waitForSelector(DOTS, { state: 'detached' });
    },
  };
}

async function plainList(page: Page, origin: string): Promise<Contestant> {
  // Stands on a page of the backend, whose address it asks.
  await page.goto(`${origin}/website`);
  await page.setContent(readFileSync(join(__dirname, 'bench.html'), 'utf8'));
  return {
    page,
    rows: DOTS,
    open: (name) => page.evaluate(`openList('${idOf(name)}')`),
    leave: () => page.evaluate(`list.innerHTML = ''`),
  };
}

/** The same two pages, with products. */
async function shops([{ page }, plain]: Contestant[]): Promise<Contestant[]> {
  await goTo(page, 'Pharmacy');
  await page.getByRole('button', { name: 'Allergy' }).waitFor();
  return [
    { page, rows: PACKS, open: (name) => goTo(page, 'Category', { _id: name, category: name }), leave: () => goTo(page, 'Pharmacy') },
    { ...plain, rows: PACKS, open: (name) => plain.page.evaluate(`openProducts('${name}')`) },
  ];
}

const median = (values: number[]) => [...values].sort((one, other) => one - other)[Math.floor(values.length / 2)];

/** Both in turn, so that a busy machine slows both; prints the row when it is done. */
async function compare(contestants: Contestant[], what: string, unit: string, rounds: number, measure: Measure) {
  const taken: number[][] = contestants.map(() => []);
  for (let round = 0; round < rounds; round++) {
    for (const [index, contestant] of contestants.entries()) {
      await contestant.page.bringToFront();
      await contestant.page.waitForTimeout(100);
      taken[index].push(await measure(contestant));
    }
  }
  const [ours, plain] = taken.map(median);
  console.log(`| ${what} | ${ours.toFixed(1)} ${unit} | ${plain.toFixed(1)} ${unit} | ${plain > 0 ? (ours / plain).toFixed(1) : '–'} |`);
}

async function newContext(browser: Browser): Promise<BrowserContext> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  // The compiler of these lines wraps the functions that are sent into the page.
  await context.addInitScript('globalThis.__name = (wrapped) => wrapped');
  return context;
}

/** Milliseconds from the address to the first words, in a browser that never had the app. */
async function firstWords(browser: Browser, origin: string): Promise<number> {
  const context = await newContext(browser);
  const page = await context.newPage();
  await page.goto(origin, { waitUntil: 'commit' });
  const time = await page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        const look = () => (document.body?.innerText.includes('Get Started') ? resolve(performance.now()) : setTimeout(look, 1));
        look();
      }),
  );
  await context.close();
  return time;
}

async function compareStarts(browser: Browser, origins: string[]) {
  const taken: number[][] = origins.map(() => []);
  for (let round = 0; round < ROUNDS; round++) {
    for (const [index, origin] of origins.entries()) taken[index].push(await firstWords(browser, origin));
  }
  const [ours, empty] = taken.map(median);
  console.log('| | app | empty app | ratio |\n| --- | --- | --- | --- |');
  console.log(`| Address to first words | ${ours.toFixed(0)} ms | ${empty.toFixed(0)} ms | ${(ours / empty).toFixed(2)} |\n`);
}

async function measureAll(context: BrowserContext, origin: string) {
  const sandbox = sandboxAt(origin);
  context.setDefaultTimeout(LONGEST);
  const both = [await app(await context.newPage(), sandbox, origin), await plainList(await context.newPage(), origin)];
  await sandbox.rule(['getDoctors', 'getFeaturedDoctor', 'getInstitutions', 'doctor'].map((name) => ({ name, delayMs: LATENCY })));

  console.log('| | app | plainest list | ratio |\n| --- | --- | --- | --- |');
  await compare(both, `Tap to first rows, answers after ${LATENCY} ms`, 'ms', ROUNDS, firstRows);
  await compare(both, 'Memory after ten specializations', 'MB', 1, memoryAfter(specializations));
  await sandbox.change({ specializations: { dermatology: { doctors: 1000 } } });
  await compare(both, 'Longest block while 1,000 doctors open', 'ms', 7, longestBlock);

  for (const contestant of both) await openList(contestant, 'Dermatology');
  await both[1].page.evaluate('followFirst()');
  await compare(both, 'Status event to changed dot', 'ms', ROUNDS, statusToDot);

  const pharmacies = await shops(both);
  await compare(pharmacies, 'Memory after ten categories', 'MB', 1, memoryAfter(categories));
  // No category: the whole catalogue.
  for (const contestant of pharmacies) await openList(contestant, '');
  await compare(pharmacies, 'Frames missed while scrolling 2,000 products', '%', 5, missedFrames);
}

async function compareWithEmpty(browser: Browser, origin: string) {
  const empty = join(root, 'build/empty');
  const build = await run('expo', ['export', '--platform', 'web', '--output-dir', empty], {}, join(__dirname, 'emptyApp'));
  if (!build.ok) throw new Error(build.output);
  const server = createServer((request, reply) => void serveWeb(empty, request, reply, new URL(request.url ?? '/', 'http://empty'))).listen(0);
  const { port } = server.address() as AddressInfo;
  await compareStarts(browser, [origin, `http://localhost:${port}`]);
  server.close();
}

async function bench() {
  const { values, positionals } = parseArgs({ options: { web: { type: 'string' } }, allowPositionals: true });
  const isWhole = !positionals.includes('slow');
  const web = values.web ?? join(root, 'build/web');
  if (!values.web) {
    await generateTypes();
    const build = await buildWeb(web);
    if (!build.ok) throw new Error(build.output);
  }
  const server = await startSandbox({ port: 0, web, quiet: true });
  const browser = await chromium.launch({ executablePath: chromiumPath() });
  try {
    const origin = `http://localhost:${server.port}`;
    if (isWhole) await compareWithEmpty(browser, origin);
    await measureSlowLine(browser, origin);
    console.log();
    if (isWhole) await measureAll(await newContext(browser), origin);
  } finally {
    await browser.close();
    await server.close();
  }
}

setTimeout(() => {
  console.error('The benchmark hangs.');
  process.exit(1);
}, LONGEST).unref();

bench().catch((error) => {
  console.error(error);
  process.exit(1);
});
