// Plain Node: brings the packages in before any other script can run.
const [major, minor] = process.versions.node.split('.').map(Number);
if (major < 20 || (major === 20 && minor < 19)) {
  console.error(`VeloraMD needs Node 20.19 or newer; this is ${process.versions.node}. Install a newer one from https://nodejs.org.`);
  process.exit(1);
}

// Below the check: very old versions don't know these names.
const { execFileSync } = require('node:child_process');
const { createHash } = require('node:crypto');
const { existsSync, readdirSync, readFileSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');

const root = join(__dirname, '..');
const digest = (files) => createHash('sha256').update(files.map((file) => readFileSync(join(root, file), 'utf8')).join()).digest('hex');
const patches = digest(readdirSync(join(root, 'patches')).map((name) => join('patches', name)));
const wanted = `${digest(['package-lock.json'])} ${patches}`;
const mark = join(root, 'node_modules', '.installed');
const installed = existsSync(mark) ? readFileSync(mark, 'utf8') : '';

if (installed !== wanted) {
  console.log('Installing packages (about a minute the first time)…');
  const npm = process.platform === 'win32' ? 'npm.cmd' : 'npm';
  // Later only what changed: seconds instead of everything anew. But what an earlier patch did can't be taken back.
  const command = installed.endsWith(` ${patches}`) ? ['install', '--no-save'] : ['ci'];
  try {
    execFileSync(npm, [...command, '--no-audit', '--no-fund', '--loglevel=error'], { cwd: root, stdio: 'inherit', shell: process.platform === 'win32' });
  } catch {
    console.error('The packages could not be installed: check the connection to the npm registry and try again.');
    process.exit(1);
  }
  writeFileSync(mark, wanted);
}
