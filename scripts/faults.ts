// Goes an area's roads through every fault of the line: npm run faults -- auth. With words behind it, only the roads
// whose names hold one of them: npm run faults -- auth registration
//
// Each road (e2e/<area>/roads.ts) is gone once undisturbed. Then once for each of its requests and each kind of fault, on
// a phone of its own: who got stuck, what was read that the undisturbed road doesn't say, what the backend did twice.
import { fork, type ChildProcess } from 'node:child_process';
import { existsSync, mkdirSync, rmSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';

import type { Browser, Route } from 'playwright-core';

import { launchBrowser, newPhone, type Phone } from '../e2e/phone';
import type { Road } from '../e2e/road';
import { startSandbox } from '../sandbox/server';
import { buildWeb, generateTypes, root } from './tasks';

const faults = ['answered with 500', 'five seconds late', 'cut', 'done but unanswered'] as const;

type Fault = { request: string; kind: (typeof faults)[number] };
type Case = { road: number; fault?: Fault };
type Walk = { requests: string[]; done: string[]; read: string[]; stuck?: string };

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
function meet(walk: Walk, name: string, fault?: Fault): Fault['kind'] | undefined {
  const count = walk.requests.filter((other) => other.split(' #')[0] === name).length + 1;
  const id = count === 1 ? name : `${name} #${count}`;
  walk.requests.push(id);
  return id === fault?.request ? fault.kind : undefined;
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
async function disturb({ page }: Phone, walk: Walk, fault?: Fault) {
  await page.route('**/*', async (route) => {
    const request = route.request();
    if (!['fetch', 'xhr'].includes(request.resourceType()) || request.url().includes('/__sandbox/')) return route.fallback();
    const name = nameOf({ request });
    const kind = meet(walk, name, fault);
    if (kind === 'cut') return route.abort();
    if (kind === 'answered with 500') return route.fulfill({ status: 500, contentType: 'application/json', body: '{"success":false,"message":"Internal server error"}' });
    if (kind === 'five seconds late') await beLate();
    const reply = await route.fetch();
    if (isDone(route, await reply.text())) walk.done.push(name);
    return kind === 'done but unanswered' ? route.abort() : route.fulfill({ response: reply });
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

async function go({ steps, before }: Road, phone: Phone, fault?: Fault): Promise<Walk> {
  const walk: Walk = { requests: [], done: [], read: [] };
  await readAlong(phone, walk);
  await before?.(phone);
  await disturb(phone, walk, fault);
  await disturbChat(phone, walk, fault);
  for (const step of steps) {
    const arrives = async () => {
      const text = phone.page.getByText(step.arrives).filter({ visible: true }).first();
      return text.waitFor({ timeout: PATIENCE }).then(() => true, () => false);
    };
    await step.go(phone).catch(() => undefined);
    let arrived = await arrives();
    for (let tries = 1; !arrived && tries < TRIES; tries++) {
      await (step.again ?? step.go)(phone).catch(() => undefined);
      arrived = await arrives();
    }
    if (!arrived) return { ...walk, stuck: String(step.arrives) };
  }
  // What shows at the road's end is read too.
  await phone.page.waitForTimeout(500);
  return walk;
}

async function walkCase(browser: Browser, origin: string, road: Road, fault?: Fault): Promise<Walk> {
  const phone = await newPhone(browser, origin);
  phone.page.setDefaultNavigationTimeout(60_000);
  try {
    const walk = await go(road, phone, fault);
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
  process.on('message', async ({ road, fault }: Case) => {
    const once = () =>
      walkCase(browser, `http://localhost:${port}`, roads[road], fault).catch((error): Walk => ({ requests: [], done: [], read: [], stuck: String(error) }));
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

const count = (names: string[], name: string) => names.filter((other) => other === name).length;

function report({ fault }: Case, walk: Walk, plain: Walk, { mayRepeat = [] }: Road): boolean {
  const twice = [...new Set(walk.done)].filter((name) => !mayRepeat.includes(name) && count(walk.done, name) > Math.max(1, count(plain.done, name)));
  const read = walk.read.filter((line) => !plain.read.includes(line));
  const isBad = walk.stuck !== undefined || twice.length > 0;
  console.log(`${isBad ? '✘' : '✔'} ${fault?.request}, ${fault?.kind}`);
  if (walk.stuck) console.log(`    stuck before: ${walk.stuck}`);
  if (twice.length > 0) console.log(`    done twice: ${twice.join(', ')}`);
  if (read.length > 0) console.log(`    read: ${read.join(' | ')}`);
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
      console.log(`\n${way.name}: ${plain[road].requests.length} requests`);
      const cases = plain[road].requests.flatMap((request) => faults.map((kind) => ({ road, fault: { request, kind } })));
      await runAll(workers, cases, (done, walk) => void (bad += Number(report(done, walk, plain[road], way))));
    }
  } finally {
    workers.forEach((worker) => worker.disconnect());
  }
  console.log(bad === 0 ? '\nNobody got stuck.' : `\n${bad} cases got stuck or were done twice. Pictures: ${pictures}`);
  process.exitCode = bad === 0 ? 0 : 1;
}

const [area = '', ...words] = process.argv.slice(2);
if (!existsSync(join(root, 'e2e', area, 'roads.ts'))) {
  console.error('Name an area that has roads: npm run faults -- auth');
  process.exit(1);
}
const roads = roadsOf(area, words);
(process.env.FAULTS_WORKER ? work(roads) : main(roads)).catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
