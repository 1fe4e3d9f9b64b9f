// Runs every check of the project. With words behind it, only the checks whose names hold one of them, and the tests of
// the areas that are named: npm test -- lint unit, npm test -- journeys doctors, npm test -- doctors
import { existsSync, mkdtempSync, readdirSync, readFileSync, rmSync, statSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, sep } from 'node:path';
import { brotliCompressSync, constants } from 'node:zlib';

import { chromium } from './chromium';
import { generateNativeProjects } from './nativeProjects';
import { buildWeb, filesIn, generateTypes, root, run, type Outcome } from './tasks';

const builds = mkdtempSync(join(tmpdir(), 'veloramd-test-'));
process.on('exit', () => rmSync(builds, { recursive: true, force: true }));
const web = join(builds, 'web');
const notes: string[] = [];

const noteSize = (name: string, { length }: Uint8Array) => notes.push(`${name}: ${Math.round(length / 1000)} kB`);

/** An export's script. The web has a few, of which the largest loads first. */
function scriptIn(folder: string, platform: string): string {
  const scripts = join(folder, '_expo/static/js', platform);
  const files = readdirSync(scripts).map((file) => join(scripts, file)).filter((file) => file.endsWith('.js'));
  return files.sort((a, b) => statSync(b).size - statSync(a).size)[0];
}

/** Starts the phones' script, and compiles it as Expo does for a store build. */
async function bundle(platform: 'android' | 'ios'): Promise<Outcome> {
  const folder = join(builds, platform);
  const build = await run('expo', ['export', '--platform', platform, '--no-bytecode', '--no-minify', '--output-dir', folder]);
  if (!build.ok) return build;
  const script = scriptIn(folder, platform);
  const start = await run('tsx', ['scripts/phoneStart.ts', script, platform]);
  if (!start.ok) return start;
  // No public part of Expo: whoever moves it stops this check alone.
  const { buildHermesBundleAsync } = await import('@expo/metro-config/build/serializer/exportHermes');
  const { hbc } = await buildHermesBundleAsync({ projectRoot: root, filename: script, code: readFileSync(script, 'utf8'), map: null, minify: true });
  noteSize(`${platform} bundle`, hbc);
  return build;
}

const NO_TESTS: Outcome = { ok: true, output: '0 tests' };

async function journeys(areas: string[]): Promise<Outcome> {
  const folders = areas.map((area) => `e2e/${area}/`).filter((folder) => existsSync(join(root, folder)));
  if (areas.length > 0 && folders.length === 0) return NO_TESTS;
  const build = await buildWeb(web);
  if (!build.ok) return build;
  const start = readFileSync(scriptIn(web, 'web'));
  noteSize('web start bundle, compressed', brotliCompressSync(start, { params: { [constants.BROTLI_PARAM_QUALITY]: 9 } }));
  const outcome = await run('playwright', ['test', ...folders], { WEB_BUILD: web, CHROMIUM: chromium() });
  if (outcome.ok) notes.push(...(outcome.output.match(/^↻.*$/gm) ?? []));
  return outcome;
}

/** An area's tests lie in any folder of its name, such as its screens' and its service's. */
const testsIn = (folder: string, areas: string[]) =>
  ['.test.ts', '.test.tsx'].flatMap((ending) => filesIn(folder, ending)).filter((file) => areas.length === 0 || file.split(sep).some((part) => areas.includes(part)));

async function unitTests(areas: string[]): Promise<Outcome> {
  const files = testsIn('src', areas);
  return files.length > 0 ? run('jest', ['--ci', '--maxWorkers=3', '--runTestsByPath', ...files]) : NO_TESTS;
}

async function backendTests(areas: string[]): Promise<Outcome> {
  const files = testsIn('sandbox', areas);
  return files.length > 0 ? run('tsx', ['--test', ...files]) : NO_TESTS;
}

/** How many tests a check has run, by what it printed. */
const countIn = (output: string) => /^Tests:.* (\d+) total|^\S tests (\d+)|^(\d+) (?:journeys passed|tests)/m.exec(output)?.slice(1).find(Boolean);

/** Their folders are the areas. */
const areaFolders = ['src/screens', 'src/services', 'sandbox', 'e2e'];

const foldersIn = (folder: string) =>
  readdirSync(join(root, folder), { withFileTypes: true }).flatMap((entry) => (entry.isDirectory() && !entry.name.startsWith('.') ? entry.name : []));

type Check = { name: string; work: (areas: string[]) => Promise<Outcome> };

const tests: Record<'unit' | 'backend' | 'journeys', Check> = {
  unit: { name: 'unit tests', work: unitTests },
  backend: { name: 'backend tests', work: backendTests },
  journeys: { name: 'journeys in a browser', work: journeys },
};

// Two lanes side by side: what a build or a journey leaves of the machine is enough for lighter checks.
const lanes: Check[][] = [
  [
    { name: 'types, phone', work: () => run('tsc', ['--noEmit', '-p', 'tsconfig.json']) },
    { name: 'types, web', work: () => run('tsc', ['--noEmit', '-p', 'tsconfig.web.json']) },
    { name: 'types, Node', work: () => run('tsc', ['--noEmit', '-p', 'tsconfig.node.json']) },
    { name: 'lint', work: () => run('eslint', ['.', '--max-warnings=0']) },
    tests.unit,
    tests.backend,
    { name: 'native projects', work: generateNativeProjects },
  ],
  [
    tests.journeys,
    { name: 'android bundle', work: () => bundle('android') },
    { name: 'ios bundle', work: () => bundle('ios') },
  ],
];

/** What the words behind the command ask for. */
function choose(words: string[]): { checks: Check[]; areas: string[] } {
  const all = lanes.flat();
  const areaNames = [...new Set(areaFolders.flatMap(foldersIn))].sort();
  const areas = words.filter((word) => areaNames.includes(word));
  const named = words.filter((word) => !areas.includes(word));
  const unknown = named.find((word) => !all.some(({ name }) => name.includes(word)));
  if (unknown) {
    console.error(`No check and no area is named "${unknown}".\n  Checks: ${all.map(({ name }) => name).join('; ')}\n  Areas: ${areaNames.join(', ')}`);
    process.exit(1);
  }
  if (words.length === 0) return { checks: all, areas };
  if (named.length === 0) return { checks: Object.values(tests), areas };
  return { checks: all.filter(({ name }) => named.some((word) => name.includes(word))), areas };
}

async function test() {
  const { checks, areas } = choose(process.argv.slice(2));
  await generateTypes();

  const results: boolean[] = [];
  await Promise.all(
    lanes.map(async (lane) => {
      for (const { name, work } of lane.filter((check) => checks.includes(check))) {
        const start = Date.now();
        const { ok, output } = await work(areas).catch((error) => ({ ok: false, output: String(error) }));
        results.push(ok);
        const count = ok ? countIn(output) : undefined;
        console.log(`${ok ? '✔' : '✘'} ${name}${count ? `: ${count}` : ''} (${Math.round((Date.now() - start) / 1000)} s)`);
        if (!ok) console.log(output.replace(/^/gm, '    '));
      }
    }),
  );

  notes.forEach((note) => console.log(`  ${note}`));
  const failed = results.filter((ok) => !ok).length;
  console.log(`\n${results.length - failed} passed, ${failed} failed`);
  process.exit(failed ? 1 : 0);
}

process.chdir(root);
test();
