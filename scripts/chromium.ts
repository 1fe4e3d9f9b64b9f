import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome', 'msedge'];
const macApps = ['Google Chrome', 'Chromium', 'Microsoft Edge'].map((name) => `/Applications/${name}.app/Contents/MacOS/${name}`);

function find(): string | undefined {
  const onPath = (process.env.PATH ?? '').split(delimiter).flatMap((folder) => names.map((name) => join(folder, name)));
  return [process.env.CHROMIUM ?? '', ...onPath, ...macApps].find((path) => path && existsSync(path));
}

/** The browser that the journeys drive: the machine's own, or installed where that may be done unasked. */
export function chromium(): string {
  const mayInstall = process.getuid?.() === 0 && existsSync('/usr/bin/apt-get');
  if (!find() && mayInstall) {
    console.log('Installing Chromium for the journeys…');
    try {
      execFileSync('apt-get', ['update', '-qq'], { stdio: 'ignore' });
      execFileSync('apt-get', ['install', '-y', '-qq', 'chromium'], { stdio: 'ignore' });
    } catch {
      console.error('apt-get could not install Chromium.');
    }
  }
  const path = find();
  if (path) return path;
  throw new Error('The journeys need Chromium or Chrome. Install it, or name it: CHROMIUM=/path/to/chromium npm test');
}
