/*
 * Builds the HTML for the bank's challenge and the wallets' checkout, with plain links as buttons,
 * so each answer is a GET request to the gateway. An inline script posts the page's address as
 * soon as it loads, followed by the report if there is one. Both messages are JSON strings, which
 * the receiver has to parse.
 */
import { Reply } from '../area';
import { escapeHtml } from '../shell/pages';

/**
 * Keyed by the payment method, apart from "bank", which the challenge pages use.
 */
const brands: Record<string, { name: string; color: string }> = {
  bank: { name: 'Your bank', color: '#1F3A5F' },
  PH_GCASH: { name: 'GCash', color: '#0A5BD3' },
  PH_PAYMAYA: { name: 'Maya', color: '#12835A' },
  PH_GRABPAY: { name: 'GrabPay', color: '#0B8F45' },
  PH_SHOPEEPAY: { name: 'ShopeePay', color: '#D8431F' },
};

type Page = {
  brand: string;
  title: string;
  text: string;
  /**
   * Left out or empty, no list is drawn at all.
   */
  rows?: (readonly [label: string, value: string])[];
  /** Where each button leads. */
  answers?: Record<string, string>;
  /** What the page tells the app. */
  report?: object;
};

/**
 * A page on which people pay. It tells the window around it, or itself where an app has put a script into it, its
 * address and what came out.
 */
export function paymentPage({ brand, title, text, rows = [], answers = {}, report }: Page): Reply {
  // A brand that isn't listed gets the bank's name and colour.
  const { name, color } = brands[brand] ?? brands.bank;
  // In a report "<" is written as an escape, so a value containing a closing script tag can't end
  // the script early; the receiver still reads "<".
  const script = `
const tell = (message) => (window.parent === window ? window : window.parent).postMessage(JSON.stringify(message), '*');
tell({ address: location.href });
${report ? `tell(${JSON.stringify(report).replace(/</g, '\\u003c')});` : ''}`;
  // Brand name, title, text and rows are escaped here, so callers pass them unescaped. The first
  // entry of answers is drawn as the filled main button, which makes the order of that object
  // matter.
  return new Reply(`<!doctype html>
<html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${escapeHtml(name)}</title><link rel="icon" href="data:,">
<style>
  body { margin: 0; font: 16px/1.5 system-ui, sans-serif; color: #1E222E; background: #F3F5F9 }
  header { padding: 20px 24px; color: #FFF; background: ${color}; font-weight: 700; font-size: 20px }
  main { max-width: 420px; margin: 24px auto; padding: 24px; border-radius: 16px; background: #FFF; box-shadow: 0 2px 12px rgba(30,34,46,.08) }
  h1 { margin: 0 0 4px; font-size: 22px } p { margin: 0 0 20px; color: #5B647C }
  dl { display: grid; grid-template-columns: auto 1fr; gap: 10px 16px; margin: 0 0 24px } dd { margin: 0; text-align: right; font-weight: 600; overflow-wrap: anywhere }
  a { display: block; margin-top: 10px; padding: 14px; border-radius: 12px; text-align: center; text-decoration: none; font-weight: 700; color: ${color}; background: #EEF2FA }
  a:first-of-type { color: #FFF; background: ${color} }
  small { display: block; text-align: center; color: #5B647C }
</style>
<header>${escapeHtml(name)}</header>
<main><h1>${escapeHtml(title)}</h1><p>${escapeHtml(text)}</p>
${rows.length > 0 ? `<dl>${rows.map(([label, value]) => `<dt>${escapeHtml(label)}</dt><dd>${escapeHtml(value)}</dd>`).join('')}</dl>` : ''}
${Object.entries(answers).map(([label, address]) => `<a role="button" href="${address}">${label}</a>`).join('')}
</main><small>A stand-in for development: no money moves.</small><script>${script}</script></html>`);
}
