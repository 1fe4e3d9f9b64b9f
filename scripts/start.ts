// Starts the stand-in backend, anew after each change of its files, and the app's development server.
import { type ChildProcess, spawn } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { generateTypes } from './tasks';

/**
 * With `||` an empty variable falls back to the default too, where Number('') would give 0.
 */
const backendPort = Number(process.env.SANDBOX_PORT || 4000);
const appPort = Number(process.env.PORT || 8081);

/**
 * Tries to listen on the port itself. It answers true only after the probe has closed, so the port
 * is released before a child process takes it.
 */
function isFree(port: number): Promise<boolean> {
  return new Promise((resolve) => {
    const probe = createServer()
      .once('error', () => resolve(false))
      .once('listening', () => probe.close(() => resolve(true)))
      .listen(port);
  });
}

/** Without the keyboard where another one reads it. Started by `npx`, it would outlive this script. */
const start = ([name, ...args]: string[], keyboard: 'inherit' | 'ignore'): ChildProcess =>
  spawn(join('node_modules', '.bin', name), args, {
    stdio: [keyboard, 'inherit', 'inherit'],
    shell: process.platform === 'win32',
    env: { ...process.env, SANDBOX_PORT: String(backendPort), EXPO_NO_TELEMETRY: '1' },
  });

async function startAll() {
  // The stand-in backend takes the next port, too, for its payment gateway.
  const other = { backend: `SANDBOX_PORT=${backendPort + 10}`, app: `PORT=${appPort + 10}` };
  // With the defaults this tries 4000, 4001 and 8081 in turn, and suggests SANDBOX_PORT=4010 for
  // either of the first two or PORT=8091 for the last.
  for (const [port, setting] of [[backendPort, other.backend], [backendPort + 1, other.backend], [appPort, other.app]] as const) {
    if (await isFree(port)) continue;
    console.error(`Port ${port} is in use. Stop what runs there, or choose another: ${setting} npm start`);
    process.exit(1);
  }
  await generateTypes();
  console.log(`\n  VeloraMD is at http://localhost:${appPort} once it is built.\n`);
  // Made once per run, so the path stays the same whenever the watcher restarts the backend.
  const folder = mkdtempSync(join(tmpdir(), 'veloramd-world-'));
  const watch = ['tsx', 'watch', '--clear-screen=false', '--include', 'sandbox/**/*.graphql'];
  const all = [
    start([...watch, 'sandbox/server.ts', '--port', String(backendPort), '--world', join(folder, 'world.json')], 'ignore'),
    start(['expo', 'start', '--port', String(appPort)], 'inherit'),
  ];
  const stop = () => all.forEach((child) => child.kill());
  // A handler replaces Node's default of ending at once, so the script lives on to remove the
  // folder.
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, stop);
  // Whichever child exits first takes the other down through `stop`. Waiting for both keeps the
  // folder in place until neither runs.
  await Promise.all(
    all.map((child) =>
      new Promise((resolve) => child.on('exit', resolve)).then(stop),
    ),
  );
  rmSync(folder, { recursive: true, force: true });
}

startAll().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
