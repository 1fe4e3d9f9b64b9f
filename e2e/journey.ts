// Journeys: the production web build in a real browser against a stand-in backend of their own.
import { existsSync, mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { after, before, test } from 'node:test';

import type { Browser } from 'playwright-core';

import { startSandbox } from '../sandbox/server';
import { launchBrowser, newPhone, type Phone } from './phone';

export type Journey = Phone;

type Options = {
  /** Settings of the build, for this page alone. */
  settings?: Record<string, string>;
  /** Errors in the console that the journey provokes. */
  expectErrors?: RegExp;
  viewport?: { width: number; height: number };
};

const web = process.env.WEB_BUILD ?? join(__dirname, '../build/web');
const pictures = join(__dirname, '.results');

let browser: Browser;
let origin: string;
let stop: () => Promise<void> | void;

before(async () => {
  if (!existsSync(join(web, 'index.html'))) throw new Error(`There is no web build in ${web}: npx expo export -p web --output-dir build/web`);
  const server = await startSandbox({ port: 0, web, quiet: true });
  origin = `http://localhost:${server.port}`;
  stop = () => server.close();
  browser = await launchBrowser();
});

after(async () => {
  await browser?.close();
  await stop?.();
});

/** The failing screen as a picture, and what the app asked of the backend before. */
async function explain(name: string, { page, sandbox }: Phone): Promise<string> {
  mkdirSync(pictures, { recursive: true });
  const picture = join(pictures, `${name.replace(/[^a-z0-9]+/gi, '-')}.png`);
  await page.screenshot({ path: picture }).catch(() => undefined);
  const requests = await sandbox.requests().catch(() => []);
  const last = requests.slice(-12).map(({ kind, name: field, variables, body }) => `  ${kind} ${field} ${JSON.stringify(variables ?? body ?? {}).slice(0, 200)}`);
  return `Screen: ${picture}\nLast requests:\n${last.join('\n')}`;
}

export function journey(name: string, options: Options, steps: (journey: Journey) => Promise<void>): void {
  test(name, { timeout: 120_000 }, async () => {
    const phone = await newPhone(browser, origin, options.viewport);
    const { page, context } = phone;
    const errors: string[] = [];
    const note = (text: string) => {
      if (!options.expectErrors?.test(text)) errors.push(text);
    };
    page.on('console', (message) => message.type() === 'error' && note(message.text()));
    page.on('pageerror', (error) => note(String(error)));
    if (options.settings) await page.addInitScript((settings) => Object.assign(window, { settings }), options.settings);

    try {
      await steps(phone);
      if (errors.length > 0) throw new Error(`Unexpected errors in the console:\n${errors.join('\n')}`);
    } catch (error) {
      throw new Error(`${error instanceof Error ? error.message : error}\n${await explain(name, phone)}`);
    } finally {
      await context.close();
    }
  });
}
