// Runs every check of the project. With words behind it, only the checks whose names hold one of them:
// npm test -- lint unit
import { mkdtempSync, readdirSync, readFileSync, rmSync, statSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { brotliCompressSync, constants } from 'node:zlib';

import { chromium } from './chromium';
import { generateNativeProjects } from './nativeProjects';
import { buildWeb, filesIn, generateTypes, root, run, type Outcome } from './tasks';

const builds = mkdtempSync(join(tmpdir(), 'veloramd-test-'));
process.on('exit', () => rmSync(builds, { recursive: true, force: true }));
const web = join(builds, 'web');
const sizes: string[] = [];

function noteSize(name: string, folder: string, compressed: boolean) {
  const files = readdirSync(folder).map((file) => join(folder, file)).filter((file) => /\.(js|hbc)$/.test(file));
  const largest = files.sort((a, b) => statSync(b).size - statSync(a).size)[0];
  const bytes = compressed
    ? brotliCompressSync(readFileSync(largest), { params: { [constants.BROTLI_PARAM_QUALITY]: 9 } }).length
    : statSync(largest).size;
  sizes.push(`${name}: ${Math.round(bytes / 1000)} kB`);
}

async function bundle(platform: 'android' | 'ios'): Promise<Outcome> {
  const folder = join(builds, platform);
  const outcome = await run('expo', ['export', '--platform', platform, '--output-dir', folder]);
  if (outcome.ok) noteSize(`${platform} bundle`, join(folder, '_expo/static/js', platform), false);
  return outcome;
}

async function journeys(): Promise<Outcome> {
  const build = await buildWeb(web);
  if (!build.ok) return build;
  noteSize('web start bundle, compressed', join(web, '_expo/static/js/web'), true);
  return run('tsx', ['--test', '--test-concurrency=4', '--test-reporter=spec', ...filesIn('e2e', '.e2e.ts')], { WEB_BUILD: web, CHROMIUM: chromium() });
}

type Check = { name: string; work: () => Promise<Outcome> };

// Two lanes side by side: what a build takes of the machine leaves room for one lane of lighter checks.
const lanes: Check[][] = [
  [
    { name: 'types, phone', work: () => run('tsc', ['--noEmit', '-p', 'tsconfig.json']) },
    { name: 'types, web', work: () => run('tsc', ['--noEmit', '-p', 'tsconfig.web.json']) },
    { name: 'types, backend and journeys', work: () => run('tsc', ['--noEmit', '-p', 'tsconfig.node.json']) },
    { name: 'lint', work: () => run('eslint', ['.', '--max-warnings=0']) },
    { name: 'unit tests', work: () => run('jest', ['--ci', '--maxWorkers=3']) },
    { name: 'backend tests', work: () => run('tsx', ['--test', ...filesIn('sandbox', '.test.ts')]) },
    { name: 'native projects', work: generateNativeProjects },
  ],
  [
    { name: 'android bundle', work: () => bundle('android') },
    { name: 'ios bundle', work: () => bundle('ios') },
    { name: 'journeys in a browser', work: journeys },
  ],
];

async function test() {
  const wanted = process.argv.slice(2);
  const chosen = ({ name }: Check) => wanted.length === 0 || wanted.some((word) => name.includes(word));
  if (!lanes.flat().some(chosen)) {
    console.error(`No check is named so. There are:\n  ${lanes.flat().map(({ name }) => name).join('\n  ')}`);
    process.exit(1);
  }
  await generateTypes();

  const results: boolean[] = [];
  await Promise.all(
    lanes.map(async (lane) => {
      for (const { name, work } of lane.filter(chosen)) {
        const start = Date.now();
        const { ok, output } = await work().catch((error) => ({ ok: false, output: String(error) }));
        results.push(ok);
        console.log(`${ok ? '✔' : '✘'} ${name} (${Math.round((Date.now() - start) / 1000)} s)`);
        if (!ok) console.log(output.replace(/^/gm, '    '));
      }
    }),
  );

  sizes.forEach((size) => console.log(`  ${size}`));
  const failed = results.filter((ok) => !ok).length;
  console.log(`\n${results.length - failed} passed, ${failed} failed`);
  process.exit(failed ? 1 : 0);
}

process.chdir(root);
test();
