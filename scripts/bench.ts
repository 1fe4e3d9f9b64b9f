// Measures the doctor lists of the production web build, beside the plainest list of the same rows: npm run bench
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';

import { chromium, type Page } from 'playwright-core';

import { openWithSession } from '../e2e/steps';
import { sandboxAt, type Sandbox } from '../e2e/sandbox';
import { startSandbox } from '../sandbox/server';
import type {} from '../src/platform/phone.web';
import { chromium as chromiumPath } from './chromium';
import { buildWeb, generateTypes, root } from './tasks';

/** How long the backend takes for every answer. */
const LATENCY = 50;
const ROUNDS = 9;
const FRAME = 1000 / 60;
/** Points for each frame: a quick flick. */
const FLICK = 50;

const ten = ['Family Medicine', 'Pediatrics', 'Dermatology', 'Cardiology', 'Psychiatry', 'Ophthalmology', 'Orthopedics', 'Neurology', 'Nephrology', 'Oncology'];

/** Nothing here takes longer, unless it hangs. */
const LONGEST = 180_000;

type Contestant = {
  page: Page;
  /** Opens a specialization's list from inside the page, as a tap does. */
  open: (specialization: string) => Promise<unknown>;
  /** Back to where another one can be opened. */
  leave: () => Promise<unknown>;
  /** The element whose label tells whether a doctor is available. */
  dotOf: (doctorId: string) => string;
};

const median = (values: number[]) => [...values].sort((one, other) => one - other)[Math.floor(values.length / 2)];

const idOf = (name: string) => name.toLowerCase().replace(' ', '-');

const ROWS = '[aria-label$="vailable now"]';

/** Milliseconds from the tap until a row stands in the page. */
async function firstRows({ page, open, leave }: Contestant): Promise<number> {
  const shown = page.evaluate(
    (rows) =>
      new Promise<number>((resolve) => {
        const start = performance.now();
        const look = () => (document.querySelector(rows) ? resolve(performance.now() - start) : setTimeout(look, 1));
        // The tap follows in the same breath.
        look();
      }),
    ROWS,
  );
  await open('Pediatrics');
  const time = await shown;
  await leave();
  return time;
}

/** The share of frames that a long flick through the list misses, in per cent. */
async function droppedFrames({ page }: Contestant): Promise<number> {
  return page.evaluate(
    ([rows, frame, flick]) =>
      new Promise<number>((resolve) => {
        let list = document.querySelector(rows) as HTMLElement;
        while (list.scrollHeight <= list.clientHeight + 1 || getComputedStyle(list).overflowY === 'visible') list = list.parentElement!;
        const start = performance.now();
        let [last, missed, frames] = [start, 0, 0];
        const step = (now: number) => {
          frames++;
          missed += Math.max(0, Math.round((now - last) / frame) - 1);
          last = now;
          list.scrollTop += flick;
          if (now - start < 4000) requestAnimationFrame(step);
          else resolve((100 * missed) / (frames + missed));
        };
        requestAnimationFrame(step);
      }),
    [ROWS, FRAME, FLICK] as const,
  );
}

/** Milliseconds from the event's sending to the changed dot. */
async function statusToDot({ page, dotOf }: Contestant, doctorId: string, isOnDemand: boolean): Promise<number> {
  return page.evaluate(
    async ([selector, id, online]) => {
      const wanted = online ? 'Available now' : 'Not available now';
      const start = performance.now();
      void fetch('/__sandbox/publish', { method: 'POST', body: JSON.stringify({ name: 'doctorStatus', payload: { doctorId: id, isOnDemand: online } }) });
      while (document.querySelector(selector)?.ariaLabel !== wanted) await new Promise((resolve) => setTimeout(resolve));
      return performance.now() - start;
    },
    [dotOf(doctorId), doctorId, isOnDemand] as const,
  );
}

/** Megabytes of live objects after ten lists. */
async function memory({ page, open, leave }: Contestant): Promise<number> {
  for (const name of ten) {
    await open(name);
    await page.locator(ROWS).first().waitFor({ state: 'attached' });
    await leave();
  }
  const session = await page.context().newCDPSession(page);
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  return usedSize / 1_000_000;
}

async function app(page: Page, sandbox: Sandbox, origin: string): Promise<Contestant> {
  await openWithSession({ page, sandbox, open: async () => void (await page.goto(origin)) });
  await page.evaluate(() => (window.phone.goTo as (name: string) => void)('Specializations'));
  const tile = (name: string) => page.getByRole('button', { name, exact: true });
  await tile('Pediatrics').waitFor();
  return {
    page,
    open: (name) => tile(name).evaluate((element) => (element as HTMLElement).click()),
    async leave() {
      await page.evaluate(() => (window.phone.back as () => void)());
      await page.locator(ROWS).first().waitFor({ state: 'detached' });
    },
    dotOf: (id) => `[role=button]:has([src$="/${id}"]) ${ROWS}`,
  };
}

async function plainList(page: Page, origin: string): Promise<Contestant> {
  // Stands on a page of the backend, whose address it asks.
  await page.goto(`${origin}/website`);
  await page.setContent(readFileSync(join(__dirname, 'bench.html'), 'utf8'));
  return {
    page,
    open: (name) => page.evaluate(`openList('${idOf(name)}')`),
    leave: () => page.evaluate(`list.innerHTML = ''`),
    dotOf: (id) => `#${id}`,
  };
}

async function measure(origin: string) {
  const sandbox = sandboxAt(origin);
  const browser = await chromium.launch({ executablePath: chromiumPath() });
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  // The compiler of these lines wraps the functions that are sent into the page.
  await context.addInitScript('globalThis.__name = (wrapped) => wrapped');
  const contestants = [await app(await context.newPage(), sandbox, origin), await plainList(await context.newPage(), origin)];
  await sandbox.rule(['getDoctors', 'getFeaturedDoctor', 'getInstitutions', 'doctor'].map((name) => ({ name, delayMs: LATENCY })));

  /** Both in turn, so that a busy machine slows both. */
  async function compare(rounds: number, take: (contestant: Contestant, round: number) => Promise<number>) {
    const taken: [number[], number[]] = [[], []];
    for (let round = 0; round < rounds; round++) {
      for (const [index, contestant] of contestants.entries()) {
        await contestant.page.bringToFront();
        taken[index].push(await take(contestant, round));
      }
    }
    return taken.map(median);
  }

  const results: [what: string, unit: string, values: number[]][] = [];
  results.push([`Tap to first rows, answers after ${LATENCY} ms`, 'ms', await compare(ROUNDS, firstRows)]);
  results.push(['Memory after ten specializations', 'MB', await compare(1, memory)]);

  await sandbox.change({ specializations: { dermatology: { doctors: 1000 } } });
  for (const { page, open } of contestants) {
    await page.bringToFront();
    await open('Dermatology');
    await page.locator(ROWS).first().waitFor({ state: 'attached' });
  }
  // Some doctor whose row the app has drawn.
  const picture = await contestants[0].page.locator(`[role=button]:has(${ROWS}) img`).first().getAttribute('src');
  const doctorId = picture!.split('/').at(-1)!;
  await contestants[1].page.evaluate(`follow('${doctorId}')`);
  results.push(['Status event to changed dot', 'ms', await compare(ROUNDS, (one, round) => statusToDot(one, doctorId, round % 2 === 0))]);
  results.push(['Frames missed while scrolling 1,000 rows', '%', await compare(3, droppedFrames)]);
  await browser.close();
  return results;
}

async function bench() {
  const { values } = parseArgs({ options: { web: { type: 'string' } } });
  const web = values.web ?? join(root, 'build/web');
  if (!values.web) {
    await generateTypes();
    const build = await buildWeb(web);
    if (!build.ok) throw new Error(build.output);
  }
  const server = await startSandbox({ port: 0, web, quiet: true });
  try {
    console.log('| | app | plainest list | ratio |\n| --- | --- | --- | --- |');
    for (const [what, unit, [ours, plain]] of await measure(`http://localhost:${server.port}`)) {
      const ratio = plain > 0 ? (ours / plain).toFixed(1) : '–';
      console.log(`| ${what} | ${ours.toFixed(1)} ${unit} | ${plain.toFixed(1)} ${unit} | ${ratio} |`);
    }
  } finally {
    await server.close();
  }
}

setTimeout(() => {
  console.error('The benchmark hangs.');
  process.exit(1);
}, LONGEST).unref();

bench().catch((error) => {
  console.error(error instanceof Error ? error.message : error);
  process.exit(1);
});
