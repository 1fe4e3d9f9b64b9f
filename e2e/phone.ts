// A phone of its own for whoever goes through the app: a browser page on the web build.
import { chromium, type Browser, type BrowserContext, type Page } from 'playwright-core';

import { chromium as chromiumPath } from '../scripts/chromium';
import type {} from '../src/platform/phone.web';
import { sandboxAt, type Sandbox } from './sandbox';

export type Phone = {
  page: Page;
  context: BrowserContext;
  sandbox: Sandbox;
  /** Opens the app at a path, by default where a start begins. */
  open: (path?: string) => Promise<void>;
  /** The phone around the page; see src/platform/phone.web.ts. */
  phone: (control: string, ...args: unknown[]) => Promise<unknown>;
};

export const launchBrowser = (): Promise<Browser> =>
  chromium.launch({
    executablePath: chromiumPath(),
    args: ['--disable-background-networking', '--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
  });

async function openPhone(browser: Browser, origin: string, viewport = { width: 390, height: 844 }): Promise<Phone> {
  const context = await browser.newContext({ viewport, hasTouch: true, timezoneId: 'Asia/Manila', locale: 'en-PH', reducedMotion: 'reduce' });
  const page = await context.newPage();
  // Only a failure waits so long, however busy the machine is.
  page.setDefaultTimeout(20_000);
  return {
    page,
    context,
    sandbox: sandboxAt(origin),
    open: async (path = '/') => void (await page.goto(origin + path)),
    phone: (control, ...args) =>
      page.evaluate(([key, values]) => {
        const found = window.phone[key];
        return typeof found === 'function' ? found(...values) : found;
      }, [control, args] as const),
  };
}

/** The backend starts afresh with it. */
export async function newPhone(browser: Browser, origin: string, viewport?: { width: number; height: number }): Promise<Phone> {
  await sandboxAt(origin).reset();
  return openPhone(browser, origin, viewport);
}

/** A second phone beside the one that has the app open, with the same backend. */
export const secondPhone = ({ page, context }: Phone): Promise<Phone> => openPhone(context.browser()!, new URL(page.url()).origin);
