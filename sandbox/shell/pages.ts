// The pages outside the app that its links lead to.

const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };

/**
 * One pass over the text, so the "&" of an inserted entity isn't escaped again: "<b>" becomes
 * "&lt;b&gt;".
 */
export const escapeHtml = (text: string): string => text.replace(/[&<>"']/g, (character) => entities[character]);

/**
 * The title is escaped here, in both places, but the body goes in as markup. Callers must escape
 * whatever text they put into it.
 */
export const page = (title: string, body: string): string => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${escapeHtml(title)}</title>
<link rel="icon" href="data:,">
<style>
  body { font: 16px/1.5 system-ui, sans-serif; color: #22283a; max-width: 42rem; margin: 3rem auto; padding: 0 1.25rem }
  h1 { font-size: 1.6rem; line-height: 1.2 }
  ul { list-style: none; padding: 0 }
  li { padding: .6rem 0; border-top: 1px solid #e6ebf3 }
  small { color: #5b647c }
</style>
<h1>${escapeHtml(title)}</h1>
${body}
</html>
`;

/** A store's page. The version stands where the app looks for it. */
export const storePage = (store: string, version: string): string =>
  page(
    `VeloraMD for ${store}`,
    `<p>Version ${escapeHtml(version)}</p>
<p><small>A stand-in for the store's page, for development.</small></p>
<script type="application/json">[null,[[["${escapeHtml(version)}"]]],null]</script>`,
  );

/**
 * Keyed by the page name in the website's address; the empty name is its front page. The texts are
 * inserted as markup, so a "<" or "&" in a new one has to be written as an entity.
 */
const texts: Record<string, [title: string, text: string]> = {
  '': ['VeloraMD', 'See a doctor, buy medicines and keep your health records from your phone.'],
  'terms-and-conditions-vlr': [
    'Terms of use',
    'This is a development build of VeloraMD. No doctor answers here, no medicine is sent and no money moves. The terms of the live service take the place of this page.',
  ],
  'privacy-policy-vlr': [
    'Privacy policy',
    'What you type into this development build stays in the memory of the computer that runs it, and is gone when that stops. Please do not enter real health data. The privacy policy of the live service takes the place of this page.',
  ],
  'frequently-asked-questions-vlr': [
    'Frequently asked questions',
    'How do I see a doctor? How do I pay? Who sees my records? The answers of the live service take the place of this page.',
  ],
  enterprise: ['VeloraMD for companies', 'The inquiry form for companies stands here in the live service.'],
  'beta-report': ['Report a problem', 'The form for beta testers stands here in the live service.'],
};

/**
 * A name without an entry gets a page that says so, rather than an error.
 */
export function websitePage(name: string): string {
  const [title, text] = texts[name] ?? ['Page not found', 'The website of this development build has no such page.'];
  return page(title, `<p>${text}</p>`);
}

/** The first letters of a name on a coloured square. */
export function initialsPicture(query: URLSearchParams): string {
  // A missing, zero or unreadable length falls back to two letters.
  const length = Number(query.get('length')) || 2;
  // An empty name splits into one empty word, which leaves the square without letters.
  const words = (query.get('name') ?? '').trim().split(/\s+/);
  // The first letters are joined before the cut, so "one two three" with length 2 gives "OT".
  const initials = words.map((word) => word.charAt(0)).join('').slice(0, length).toUpperCase();
  // The colours come from the query and land inside attributes, where an unescaped quote would end
  // the value. An empty colour gets the fallback, just like a missing one.
  const color = (name: string, fallback: string) => escapeHtml(query.get(name) || fallback);
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64" width="64" height="64">
<rect width="64" height="64" fill="${color('background', '#CDDEF8')}"/>
<text x="32" y="33" fill="${color('color', '#FFFFFF')}" font-family="sans-serif" font-size="30" font-weight="600" text-anchor="middle" dominant-baseline="central">${escapeHtml(initials)}</text>
</svg>`;
}
