// Generates the Android and iOS projects in a folder of their own, so that a developer's stay untouched.
import { cp, mkdir, mkdtemp, readFile, rm, symlink, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { root, run, type Outcome } from './tasks';

const bundle = 'com.veloramd.app';

const googleServices = {
  project_info: { project_number: '1', project_id: 'sample', storage_bucket: 'sample.invalid' },
  client: [
    {
      client_info: { mobilesdk_app_id: '1:1:android:1', android_client_info: { package_name: bundle } },
      api_key: [{ current_key: 'sample' }],
    },
  ],
  configuration_version: '1',
};

const plistEntries = { BUNDLE_ID: bundle, GOOGLE_APP_ID: '1:1:ios:1', API_KEY: 'sample', PROJECT_ID: 'sample', GCM_SENDER_ID: '1' };
const plist = `<?xml version="1.0" encoding="UTF-8"?>
<!DOCTYPE plist PUBLIC "-//Apple//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">
<plist version="1.0"><dict>
${Object.entries(plistEntries).map(([key, value]) => `<key>${key}</key><string>${value}</string>`).join('\n')}
</dict></plist>
`;

export async function generateNativeProjects(): Promise<Outcome> {
  const folder = await mkdtemp(join(tmpdir(), 'veloramd-native-'));
  try {
    for (const name of ['package.json', 'app.config.ts', 'settings.json', 'tsconfig.json']) await cp(join(root, name), join(folder, name));
    await mkdir(join(folder, 'src'));
    await cp(join(root, 'src/assets'), join(folder, 'src/assets'), { recursive: true });
    await symlink(join(root, 'node_modules'), join(folder, 'node_modules'), 'junction');
    await writeFile(join(folder, 'google-services.json'), JSON.stringify(googleServices));
    await writeFile(join(folder, 'GoogleService-Info.plist'), plist);
    const outcome = await run('expo', ['prebuild', '--no-install'], { EXPO_OFFLINE: '' }, folder);
    if (!outcome.ok) return outcome;
    const manifest = await readFile(join(folder, 'android/app/src/main/AndroidManifest.xml'), 'utf8');
    const podfile = await readFile(join(folder, 'ios/Podfile'), 'utf8');
    // What only the platforms' own tools would notice, and the order of the plugins decides.
    if (!/default_notification_color"[^>]+tools:replace/.test(manifest)) {
      return { ok: false, output: 'Android: two libraries name the colour of notifications, and neither gives way.' };
    }
    if (!/<application[^>]+fullBackupContent="@xml[^>]+tools:replace="android:fullBackupContent/.test(manifest)) {
      return { ok: false, output: 'Android: two libraries bring rules for backups, and neither gives way.' };
    }
    if (!podfile.includes('$RNFirebaseDisableSPM = true')) {
      return { ok: false, output: 'iOS: Firebase would come as Swift packages, which static frameworks refuse.' };
    }
    return outcome;
  } finally {
    await rm(folder, { recursive: true, force: true });
  }
}
