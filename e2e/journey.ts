// Journeys: the production web build in a real browser against a stand-in backend of their own.
import { existsSync } from 'node:fs';
import { join } from 'node:path';

import { test as base, type Browser } from '@playwright/test';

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

/** Each worker has a backend and a browser, which its journeys take in turn. */
const test = base.extend<object, { machine: { browser: Browser; origin: string } }>({
  machine: [
    // eslint-disable-next-line no-empty-pattern -- the runner reads what a fixture needs from this pattern.
    async ({}, provide) => {
      if (!existsSync(join(web, 'index.html'))) throw new Error(`There is no web build in ${web}: npx expo export -p web --output-dir build/web`);
      const server = await startSandbox({ port: 0, web, quiet: true });
      const browser = await launchBrowser();
      await provide({ browser, origin: `http://localhost:${server.port}` });
      await browser.close();
      await server.close();
    },
    { scope: 'worker' },
  ],
});

/** The failing screen as a picture, and what the app asked of the backend before. */
async function explain(picture: string, { page, sandbox }: Phone): Promise<string> {
  await page.screenshot({ path: picture }).catch(() => undefined);
  const requests = await sandbox.requests().catch(() => []);
  const last = requests.slice(-12).map(({ kind, name: field, variables, body }) => `  ${kind} ${field} ${JSON.stringify(variables ?? body ?? {}).slice(0, 200)}`);
  return `Screen: ${picture}\nLast requests:\n${last.join('\n')}`;
}

function explained(error: unknown, explanation: string): Error {
  const failure = error instanceof Error ? error : new Error(String(error));
  const frames = failure.stack?.match(/^ +at .*$/gm) ?? [];
  failure.message += `\n${explanation}`;
  failure.stack = [failure.message, ...frames].join('\n');
  return failure;
}

export function journey(name: string, options: Options, steps: (journey: Journey) => Promise<void>): void {
  test(name, async ({ machine: { browser, origin } }, info) => {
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
      throw explained(error, await explain(info.outputPath('screen.png'), phone));
    } finally {
      // A request that is on its way as the journey ends is nobody's failure.
      await page.unrouteAll({ behavior: 'ignoreErrors' });
      await context.close();
    }
  });
}
