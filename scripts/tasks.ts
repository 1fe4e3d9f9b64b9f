import { spawn } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';

export const root = join(__dirname, '..');

export type Outcome = { ok: boolean; output: string };

/** Runs a command of the project's packages and gives what it printed. A developer's .env stays out: it may name a real backend. */
export function run(command: string, args: string[], env: NodeJS.ProcessEnv = {}, cwd = root): Promise<Outcome> {
  return new Promise((resolve) => {
    const child = spawn('npx', ['--no-install', command, ...args], {
      cwd,
      shell: process.platform === 'win32',
      env: { ...process.env, EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1', EXPO_NO_DOTENV: '1', CI: '1', FORCE_COLOR: '0', ...env },
    });
    let output = '';
    child.stdout.on('data', (text) => (output += text));
    child.stderr.on('data', (text) => (output += text));
    child.on('error', (error) => resolve({ ok: false, output: String(error) }));
    child.on('close', (code) => resolve({ ok: code === 0, output }));
  });
}

/** Writes the types of the GraphQL documents beside them. */
export async function generateTypes(): Promise<void> {
  const { ok, output } = await run('graphql-codegen', ['--config', 'codegen.ts']);
  if (ok) return;
  console.error(output);
  throw new Error('The types of the GraphQL documents could not be written; see above.');
}

export const buildWeb = (folder: string) => run('expo', ['export', '--platform', 'web', '--output-dir', folder]);

/** The files of a folder, at any depth, whose names end so. */
export function filesIn(folder: string, ending: string): string[] {
  const files = readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' });
  return files.filter((file) => file.endsWith(ending)).map((file) => join(folder, file));
}
