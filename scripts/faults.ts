// Goes an area's roads through every fault of the line: npm run faults -- auth. With words behind it, only the roads
// whose names hold one of them: npm run faults -- auth registration
// With --only, only the kinds of fault that hold its word: npm run faults -- booking --only restarted
//
// Each road (e2e/<area>/roads.ts) is gone once undisturbed. Then once for each of its requests and each kind of fault, on
// a phone of its own: who got stuck, what was read that the undisturbed road doesn't say, what the backend did twice,
// and where a road names it, what the backend holds in the end.
import { fork, type ChildProcess } from 'node:child_process';
import { existsSync, mkdirSync, rmSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { parseArgs } from 'node:util';

import type { Browser, Route } from 'playwright-core';

import { launchBrowser, newPhone, type Phone } from '../e2e/phone';
import type { Road, Step } from '../e2e/road';
import { MARIA, press, pressPad, typeCode } from '../e2e/steps';
import { startSandbox } from '../sandbox/server';
import { buildWeb, generateTypes, root } from './tasks';

const faults = ['answered with 500', 'five seconds late', 'cut', 'done but unanswered'] as const;
/** On a road that pays: what happens to the app once the request has reached the backend. */
const leavings = ['app restarted', 'app locked', 'signed out and in'] as const;
/** In a step that names a correction: the line stays cut until the person has read that it failed. */
const CORRECTED = 'done but unanswered, then corrected';

type Kind = (typeof faults)[number] | (typeof leavings)[number] | typeof CORRECTED;
type Fault = { request: string; kind: Kind };
/** `plain`: what the undisturbed road says. */
type Case = { road: number; fault?: Fault; plain?: string[] };
type Walk = {
  requests: { id: string; step: number }[];
  done: string[];
  read: string[];
  stuck?: string;
  /** What the backend holds in the end, on a road that pays. */
  held?: string;
  /** A corrected entry that the backend doesn't hold. */
  wrong?: string;
  /** The step that the person is at. */
  step: number;
  /** Out of the app, before the MPIN. */
  isOut?: boolean;
  /** No request gets through. */
  isCut?: boolean;
};

const web = process.env.WEB_BUILD ?? join(root, 'build/web');
const pictures = join(root, 'e2e/.results/faults');
/** Long enough to be sure that nothing more comes, on a busy machine too. */
const PATIENCE = 10_000;
const TRIES = 3;

function roadsOf(area: string, words: string[]): Road[] {
  const { roads } = require(join(root, 'e2e', area, 'roads.ts')) as { roads: Road[] };
  return roads.filter(({ name }) => words.length === 0 || words.some((word) => name.includes(word)));
}

/** A query by its operation, anything else by its path. */
function nameOf({ request }: { request: ReturnType<Route['request']> }): string {
  const operation = /"operationName":"(\w+)"/.exec(request.postData() ?? '')?.[1];
  return operation ?? `${request.method()} ${new URL(request.url()).pathname}`;
}

/** Whether the backend changed something, rather than refuse it. What proves who somebody is may be repeated. */
const isDone = (route: Route, answer: string) => /"query":"mutation/.test(route.request().postData() ?? '') && !answer.includes('"errors":[');

/** Notes a request and gives the fault that it meets. */
function meet(walk: Walk, name: string, fault?: Fault): Kind | undefined {
  const count = walk.requests.filter(({ id }) => id.split(' #')[0] === name).length + 1;
  const id = count === 1 ? name : `${name} #${count}`;
  walk.requests.push({ id, step: walk.step });
  if (walk.isCut) return 'cut';
  return id === fault?.request ? fault.kind : undefined;
}

const isLeaving = (kind?: Kind) => leavings.some((leaving) => leaving === kind);

/** The app ends, or is locked as after ten minutes without a touch. The MPIN leads back. */
const leave = ({ page, phone }: Phone, kind: Kind) => (kind === 'app restarted' ? page.reload() : phone('openLink', 'vlrplus://splash'));

async function comeBack(phone: Phone, kind: Kind) {
  const { page, sandbox } = phone;
  const pad = page.getByText('Never share your MPIN with anyone');
  await pad.waitFor();
  if (kind === 'signed out and in') {
    await press(phone, 'Switch User');
    await press(phone, 'Yes');
    await press(phone, 'Enter your mobile number');
    await page.getByLabel('Mobile number').fill(MARIA);
    await press(phone, 'Next');
    await page.getByText('We have sent the OTP').waitFor();
    await typeCode(phone, await sandbox.lastCode(MARIA));
    await page.getByRole('button', { name: 'Next' }).last().click();
    await pad.waitFor();
    // Nobody is asked about biometrics here.
    await page.evaluate(() => localStorage.setItem('biometrics', 'DISABLED'));
  }
  await pressPad(phone, '1234');
  await pad.waitFor({ state: 'hidden' });
}

const beLate = () => new Promise((resolve) => setTimeout(resolve, 5000));

/** What the backend makes for the chat: asked for twice, it must be there once. */
const made = (name: string, { id, messageId }: { id?: number; messageId?: number }) => `${name} ${id ?? messageId}`;

/** The same for what the app asks over the chat's line. */
async function disturbChat({ page }: Phone, walk: Walk, fault?: Fault) {
  const known = new Set<string>();
  await page.routeWebSocket('**/chat', (phone) => {
    const server = phone.connectToServer();
    const asked = new Map<number, { name: string; isLost: boolean }>();
    const cut = () => Promise.all([phone.close(), server.close()]);

    phone.onMessage(async (text) => {
      const { id, name } = JSON.parse(String(text)) as { id: number; name: string };
      const kind = meet(walk, `chat ${name}`, fault);
      if (kind === 'cut') return void cut();
      if (kind === 'answered with 500') return phone.send(JSON.stringify({ id, error: 'Internal server error', status: 500 }));
      if (kind === 'five seconds late') await beLate();
      asked.set(id, { name, isLost: kind === 'done but unanswered' });
      server.send(text);
    });
    server.onMessage((text) => {
      const { id, result } = JSON.parse(String(text)) as { id: number; result?: object };
      const { name = '', isLost = false } = asked.get(id) ?? {};
      const thing = made(name, result ?? {});
      if (['createTicket', 'sendMessage'].includes(name) && result && !known.has(thing)) {
        known.add(thing);
        walk.done.push(name);
      }
      if (isLost) void cut();
      else phone.send(text);
    });
  });
}

/** Notes every request, and meets one of them with the fault. The browser's own repeats don't pass here. */
async function disturb(phone: Phone, walk: Walk, fault?: Fault) {
  await phone.page.route('**/*', async (route) => {
    const request = route.request();
    if (!['fetch', 'xhr'].includes(request.resourceType()) || request.url().includes('/__sandbox/')) return route.fallback();
    const name = nameOf({ request });
    const kind = meet(walk, name, fault);
    if (kind === 'cut') return route.abort();
    if (kind === 'answered with 500') return route.fulfill({ status: 500, contentType: 'application/json', body: '{"success":false,"message":"Internal server error"}' });
    if (kind === 'five seconds late') await beLate();
    const reply = await route.fetch();
    if (isDone(route, await reply.text())) walk.done.push(name);
    if (kind && isLeaving(kind)) {
      walk.isOut = true;
      await leave(phone, kind);
    }
    walk.isCut ||= kind === CORRECTED;
    return kind === 'done but unanswered' || kind === CORRECTED ? route.abort() : route.fulfill({ response: reply }).catch(() => undefined);
  });
}

/** Notes every line that shows, however briefly. Words with digits count as alike: amounts, times, addresses. */
async function readAlong({ page }: Phone, walk: Walk) {
  await page.exposeFunction('noteLines', (lines: string[]) => {
    for (const line of lines) if (!walk.read.includes(line)) walk.read.push(line);
  });
  await page.addInitScript(() => {
    const known = new Set<string>();
    setInterval(() => {
      const lines = (document.body?.innerText ?? '').split('\n').map((line) => line.trim().replace(/\S*\d\S*/g, '#'));
      const fresh = lines.filter((line) => line && !known.has(line));
      fresh.forEach((line) => known.add(line));
      if (fresh.length > 0) (window as unknown as { noteLines: (lines: string[]) => void }).noteLines(fresh);
    }, 100);
  });
}

const arrives = ({ page }: Phone, { arrives: text }: Step, timeout = PATIENCE) =>
  page.getByText(text).filter({ visible: true }).first().waitFor({ timeout }).then(() => true, () => false);

/** The line is back once the person has read something that the undisturbed road doesn't say. */
async function readFailure({ page }: Phone, walk: Walk, plain: string[]) {
  for (let tries = 0; tries < 300 && walk.read.every((line) => plain.includes(line)); tries++) await page.waitForTimeout(100);
  walk.isCut = false;
}

async function goSteps(steps: Step[], phone: Phone, walk: Walk, plain: string[]): Promise<void> {
  walk.stuck = undefined;
  for (const [index, step] of steps.entries()) {
    walk.step = index;
    await step.go(phone).catch(() => undefined);
    let arrived = await arrives(phone, step);
    // Who arrived all the same has nothing to correct.
    const correction = !arrived && walk.isCut ? step.correction : undefined;
    for (let tries = 1; !arrived && !walk.isOut && tries < TRIES; tries++) {
      if (walk.isCut) await readFailure(phone, walk, plain);
      await (correction?.go ?? step.again ?? step.go)(phone).catch(() => undefined);
      arrived = await arrives(phone, step);
    }
    if (!arrived) return void (walk.stuck = String(step.arrives));
    walk.isCut = false;
    const stored = await correction?.stored(phone);
    if (stored !== correction?.is) walk.wrong = `${stored}, not ${correction?.is}`;
  }
}

async function go({ steps, before, purchase }: Road, phone: Phone, fault?: Fault, plain: string[] = []): Promise<Walk> {
  const walk: Walk = { requests: [], done: [], read: [], step: 0 };
  await readAlong(phone, walk);
  await before?.(phone);
  phone.page.setDefaultTimeout(PATIENCE);
  await disturb(phone, walk, fault);
  await disturbChat(phone, walk, fault);
  await goSteps(steps, phone, walk, plain);
  if (purchase && fault && walk.isOut && walk.stuck) {
    walk.isOut = false;
    await comeBack(phone, fault.kind);
    // Who reads nothing of their payment goes to the checkout again.
    if (await arrives(phone, steps.at(-1)!)) walk.stuck = undefined;
    else await purchase.open(phone).then(() => goSteps(steps, phone, walk, plain));
  }
  // What shows at the road's end is read too.
  await phone.page.waitForTimeout(500);
  return { ...walk, held: JSON.stringify(await purchase?.holds(phone)) };
}

async function walkCase(browser: Browser, origin: string, road: Road, { fault, plain }: Case): Promise<Walk> {
  const phone = await newPhone(browser, origin);
  phone.page.setDefaultNavigationTimeout(60_000);
  try {
    const walk = await go(road, phone, fault, plain);
    if (walk.stuck) await phone.page.screenshot({ path: join(pictures, `${pictureName(road, fault)}.png`) });
    return walk;
  } finally {
    await phone.page.unrouteAll({ behavior: 'ignoreErrors' });
    await phone.context.close();
  }
}

const pictureName = (road: Road, fault?: Fault) => [road.name, fault?.request, fault?.kind].filter(Boolean).join(' ').replace(/[^a-z0-9]+/gi, '-');

/** A process of its own: the stand-in backend has one world. */
async function work(roads: Road[]) {
  const { port } = await startSandbox({ port: 0, web, quiet: true });
  const browser = await launchBrowser();
  process.on('message', async (next: Case) => {
    const once = () =>
      walkCase(browser, `http://localhost:${port}`, roads[next.road], next).catch((error): Walk => ({ requests: [], done: [], read: [], step: 0, stuck: String(error) }));
    const walk = await once();
    // A busy machine can be slow: only who gets stuck twice is.
    process.send!(walk.stuck ? await once() : walk);
  });
  // Whoever stops the run stops its workers, with their browsers.
  process.on('disconnect', () => void browser.close().finally(() => process.exit()));
  process.send!('ready');
}

/** Hands the cases to the workers, one at a time each. */
async function runAll(workers: ChildProcess[], cases: Case[], onWalk: (done: Case, walk: Walk) => void) {
  const left = [...cases];
  await Promise.all(
    workers.map(async (worker) => {
      for (let next = left.shift(); next; next = left.shift()) {
        const walk = new Promise<Walk>((resolve) => worker.once('message', resolve as (message: unknown) => void));
        worker.send(next);
        onWalk(next, await walk);
      }
    }),
  );
}

/** The kinds of fault that a request of this step meets. */
const kindsOf = ({ purchase, steps }: Road, step: number): Kind[] =>
  [...faults, ...(purchase ? leavings : []), ...(steps[step].correction ? [CORRECTED] as const : [])].filter((kind) => kind.includes(only));

const count = (names: string[], name: string) => names.filter((other) => other === name).length;

function report({ fault }: Case, walk: Walk, plain: Walk, { mayRepeat = [] }: Road): boolean {
  // Who comes back or corrects something asks for it again: there the backend's records tell.
  const isAgain = isLeaving(fault?.kind) || fault?.kind === CORRECTED;
  const twice = isAgain ? [] : [...new Set(walk.done)].filter((name) => !mayRepeat.includes(name) && count(walk.done, name) > Math.max(1, count(plain.done, name)));
  const read = walk.read.filter((line) => !plain.read.includes(line));
  const isBad = walk.stuck !== undefined || twice.length > 0 || walk.held !== plain.held || walk.wrong !== undefined;
  console.log(`${isBad ? '✘' : '✔'} ${fault?.request}, ${fault?.kind}`);
  if (walk.stuck) console.log(`    stuck before: ${walk.stuck}`);
  if (twice.length > 0) console.log(`    done twice: ${twice.join(', ')}`);
  if (walk.held !== plain.held) console.log(`    the backend holds: ${walk.held}, undisturbed: ${plain.held}`);
  if (walk.wrong) console.log(`    the backend holds: ${walk.wrong}`);
  // Who comes back reads Home besides.
  if (read.length > 0 && (isBad || !isLeaving(fault?.kind))) console.log(`    read: ${read.join(' | ')}`);
  return isBad;
}

async function main(roads: Road[]) {
  if (!process.env.WEB_BUILD) {
    await generateTypes();
    console.log('Building the app…');
    const build = await buildWeb(web);
    if (!build.ok) throw new Error(build.output);
  }
  rmSync(pictures, { recursive: true, force: true });
  mkdirSync(pictures, { recursive: true });
  const workers = await Promise.all(
    Array.from({ length: Math.max(1, Math.floor(availableParallelism() / 2)) }, async () => {
      const worker = fork(__filename, process.argv.slice(2), { env: { ...process.env, FAULTS_WORKER: '1' } });
      await new Promise((resolve) => worker.once('message', resolve));
      return worker;
    }),
  );

  let bad = 0;
  const plain: Walk[] = [];
  try {
    await runAll(workers, roads.map((_, road) => ({ road })), ({ road }, walk) => void (plain[road] = walk));
    const lost = roads.find((_, road) => plain[road].stuck);
    if (lost) throw new Error(`The undisturbed road "${lost.name}" ends before: ${plain[roads.indexOf(lost)].stuck}`);
    for (const [road, way] of roads.entries()) {
      const { requests, read } = plain[road];
      console.log(`\n${way.name}: ${requests.length} requests`);
      const cases = requests.flatMap(({ id, step }) => kindsOf(way, step).map((kind) => ({ road, fault: { request: id, kind }, plain: read })));
      await runAll(workers, cases, (done, walk) => void (bad += Number(report(done, walk, plain[road], way))));
    }
  } finally {
    workers.forEach((worker) => worker.disconnect());
  }
  console.log(bad === 0 ? '\nNobody got stuck.' : `\n${bad} cases got stuck, were done twice or left the backend with something else. Pictures: ${pictures}`);
  process.exitCode = bad === 0 ? 0 : 1;
}

const { positionals: [area = '', ...words], values: { only } } = parseArgs({ allowPositionals: true, options: { only: { type: 'string', default: '' } } });
if (!existsSync(join(root, 'e2e', area, 'roads.ts'))) {
  console.error('Name an area that has roads: npm run faults -- auth');
  process.exit(1);
}
const roads = roadsOf(area, words);
(process.env.FAULTS_WORKER ? work(roads) : main(roads)).catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
