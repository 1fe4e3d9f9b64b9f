// Starts the stand-in backend and the app's development server.
import { spawn } from 'node:child_process';
import { createServer } from 'node:net';

import { printPeople, startSandbox } from '../sandbox/server';
import { generateTypes } from './tasks';

const backendPort = Number(process.env.SANDBOX_PORT || 4000);
const appPort = Number(process.env.PORT || 8081);

function isFree(port: number): Promise<boolean> {
  return new Promise((resolve) => {
    const probe = createServer()
      .once('error', () => resolve(false))
      .once('listening', () => probe.close(() => resolve(true)))
      .listen(port);
  });
}

async function start() {
  for (const [port, name] of [[backendPort, 'SANDBOX_PORT'], [appPort, 'PORT']] as const) {
    if (await isFree(port)) continue;
    console.error(`Port ${port} is in use. Stop what runs there, or choose another: ${name}=${port + 10} npm start`);
    process.exit(1);
  }
  await generateTypes();
  await startSandbox({ port: backendPort });
  printPeople();
  console.log(`  VeloraMD is at http://localhost:${appPort}\n`);

  const expo = spawn('npx', ['expo', 'start', '--port', String(appPort)], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
    env: { ...process.env, SANDBOX_PORT: String(backendPort), EXPO_NO_TELEMETRY: '1' },
  });
  expo.on('exit', (code) => process.exit(code ?? 0));
}

start().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
