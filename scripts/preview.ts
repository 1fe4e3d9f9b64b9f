// Serves the production web build together with the stand-in backend on one port: npm run preview -- --port 4100
import { join } from 'node:path';
import { parseArgs } from 'node:util';

import { printPeople, startSandbox } from '../sandbox/server';
import { buildWeb, generateTypes, root } from './tasks';

async function preview() {
  const { values } = parseArgs({ options: { port: { type: 'string', default: '4100' } } });
  const folder = join(root, 'build/web');
  await generateTypes();
  console.log('Building the app…');
  const build = await buildWeb(folder);
  if (!build.ok) {
    console.error(build.output);
    process.exit(1);
  }
  const { port } = await startSandbox({ port: Number(values.port), web: folder });
  printPeople();
  console.log(`  VeloraMD is at http://localhost:${port}\n`);
}

preview().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
