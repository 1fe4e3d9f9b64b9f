/*
 * Finds a Chromium to drive and gives its path. A browser named in CHROMIUM wins if it exists;
 * otherwise the PATH is searched, then the macOS applications. The headless shell is preferred,
 * and root on a machine with apt-get has it installed when it is missing.
 */
import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

/** Chromium without its windows: a journey takes half the time in it. */
const shell = 'chromium-headless-shell';
const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome', 'msedge'];
const macApps = ['Google Chrome', 'Chromium', 'Microsoft Edge'].map((name) => `/Applications/${name}.app/Contents/MacOS/${name}`);

const onPath = (name: string) => (process.env.PATH ?? '').split(delimiter).map((folder) => join(folder, name));
const find = (paths: string[]) => paths.find((path) => existsSync(path));

function install(): void {
  console.log('Installing Chromium for the journeys…');
  // No retries and ten seconds at most per connection, so a machine without a network gives up
  // soon. The failure is only printed, and the search goes on with other browsers.
  const once = ['-qq', '-o', 'Acquire::Retries=0', '-o', 'Acquire::http::Timeout=10'];
  try {
    execFileSync('apt-get', ['update', ...once], { stdio: 'ignore' });
    execFileSync('apt-get', ['install', '-y', ...once, shell], { stdio: 'ignore' });
  } catch {
    console.error('apt-get could not install it.');
  }
}

/** The browser that the journeys drive: the machine's own, or installed where that may be done unasked. */
export function chromium(): string {
  const named = process.env.CHROMIUM;
  if (named && existsSync(named)) return named;
  // Windows has no getuid, so the comparison is false there.
  const mayInstall = process.getuid?.() === 0 && existsSync('/usr/bin/apt-get');
  if (!find(onPath(shell)) && mayInstall) install();
  const path = find([...onPath(shell), ...names.flatMap(onPath), ...macApps]);
  if (path) return path;
  throw new Error('The journeys need Chromium or Chrome. Install it, or name it: CHROMIUM=/path/to/chromium npm test');
}
