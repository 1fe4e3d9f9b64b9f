// Draws docs/screens.png, the README's picture, from the app as it is: npm run screens
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { launchBrowser, newPhone } from '../e2e/phone';
import { openSignedIn } from '../e2e/steps';
import { startSandbox } from '../sandbox/server';
import { buildWeb, generateTypes, root } from './tasks';

/** Each page with a text that shows once it is whole. */
const pages = [
  { route: 'Dashboard', text: 'Talk to a doctor now!' },
  { route: 'Specializations', text: 'Family Medicine' },
  { route: 'Pharmacy', text: 'Allergy' },
  { route: 'Encounters', text: 'Health Records' },
];

/**
 * The types and the build come first because the sandbox serves the finished folder. A failing
 * step throws, so the picture in docs is replaced only once the four pages have been captured.
 */
async function draw() {
  await generateTypes();
  const web = join(root, 'build/web');
  const build = await buildWeb(web);
  if (!build.ok) throw new Error(build.output);
  // Port 0 lets the system pick a free one, so this can run beside a server on a fixed port; the
  // phone's address is built from the port that comes back.
  const server = await startSandbox({ port: 0, web, quiet: true });
  const browser = await launchBrowser();
  try {
    const phone = await newPhone(browser, `http://localhost:${server.port}`);
    await openSignedIn(phone);
    const pictures: string[] = [];
    for (const { route, text } of pages) {
      await phone.phone('goTo', route);
      // Hidden elements may hold the same text, so only visible matches count, and the first of
      // them is enough.
      await phone.page.getByText(text).filter({ visible: true }).first().waitFor();
      await phone.page.waitForTimeout(1500);
      pictures.push((await phone.page.screenshot()).toString('base64'));
    }
    // Four pictures of 245 take 980 of the 1040 that the padding leaves, which makes three gaps of
    // 20. The height is 530 plus twice 20.
    const sheet = await browser.newPage({ viewport: { width: 1080, height: 570 } });
    await sheet.setContent(`<style>
      body { margin: 0; padding: 20px; display: flex; justify-content: space-between; background: #ecf2fe }
      img { box-sizing: border-box; width: 245px; height: 530px; border: 4px solid #293845; border-radius: 20px }
    </style>${pictures.map((picture) => `<img src="data:image/png;base64,${picture}">`).join('')}`);
    writeFileSync(join(root, 'docs/screens.png'), await sheet.screenshot());
  } finally {
    await browser.close();
    await server.close();
  }
}

draw().catch((error) => {
  console.error(error);
  process.exit(1);
});
