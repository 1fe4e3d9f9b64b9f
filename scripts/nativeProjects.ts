// Generates the Android and iOS projects in a folder of their own, so that a developer's stay untouched.
import { cp, mkdir, mkdtemp, readFile, rm, symlink, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { root, run, type Outcome } from './tasks';

/**
 * Both Firebase files below carry this id. The folder in `app` and the provider authority in
 * `expected` spell it out again, so a change here has to be made there too.
 */
const bundle = 'com.veloramd.app';

/**
 * Written into the generated folder as google-services.json instead of being copied from the
 * checkout, so a run doesn't depend on a developer having one.
 */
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

/**
 * Each pair becomes one key and one string in the plist. The values go in unescaped, so one with
 * an ampersand or an angle bracket would break the XML.
 */
const plistEntries = { BUNDLE_ID: bundle, GOOGLE_APP_ID: '1:1:ios:1', API_KEY: 'sample', PROJECT_ID: 'sample', GCM_SENDER_ID: '1' };
const plist = `<?xml version="1.0" encoding="UTF-8"?>
<!DOCTYPE plist PUBLIC "-//Apple//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">
<plist version="1.0"><dict>
${Object.entries(plistEntries).map(([key, value]) => `<key>${key}</key><string>${value}</string>`).join('\n')}
</dict></plist>
`;

const app = 'android/app/src/main/java/com/veloramd/app';

/** What only the platforms' own tools or a phone would notice. */
const expected: [file: string, pattern: RegExp, fault: string][] = [
  // The order of the plugins decides these three.
  [
    'android/app/src/main/AndroidManifest.xml',
    /default_notification_color"[^>]+tools:replace/,
    'Android: two libraries name the colour of notifications, and neither gives way.',
  ],
  [
    'android/app/src/main/AndroidManifest.xml',
    /<application[^>]+fullBackupContent="@xml[^>]+tools:replace="android:fullBackupContent/,
    'Android: two libraries bring rules for backups, and neither gives way.',
  ],
  ['ios/Podfile', /\$RNFirebaseDisableSPM = true/, 'iOS: Firebase would come as Swift packages, which static frameworks refuse.'],
  [`${app}/SendOnce.kt`, /isOneShot\(\) = true/, 'Android: the network layer repeats requests.'],
  [`${app}/MainApplication.kt`, /setOkHttpClientFactory\(SendOnce\)[^]*loadReactNative/, 'Android: the network layer repeats requests.'],
  [`${app}/MainActivity.kt`, /savedInstanceState != null[^]*super\.onCreate\(null\)/, 'Android: a restored app opens its old link again.'],
  [`${app}/MainActivity.kt`, /setRecentsScreenshotEnabled\(false\)[^]*fun onPause[^}]*FLAG_SECURE/, 'Android: the list of apps shows a page of this one.'],
  ['android/app/build.gradle', /release \{[^}]*signingConfig System\.getenv/, 'Android: a release is signed with the key of developers.'],
  ['android/app/build.gradle', /versionCode 7\n/, 'Android: the build has no number of its own.'],
  [
    'node_modules/react-native-webview/android/src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java',
    /onPermissionRequest\([^)]*\) \{\s*if \(this\.mWebView\.deniesMediaCapture\)/,
    'Android: every page in the app may use the camera and the microphone. Are the patches applied? npx patch-package',
  ],
  [
    'android/app/src/main/res/values/strings.xml',
    /"freshchat_file_provider_authority"[^>]*>com\.veloramd\.app\.provider</,
    'Android: no photo can be taken in the support chat.',
  ],
  ['ios/VeloraMD/Info.plist', /UISceneDelegateClassName<\/key>\s*<string>EXExpoAppSceneDelegate</, 'iOS: the system ends the app when it starts, as it has no scenes.'],
  // Their plugins look for places in the template, and only warn where one is gone.
  [
    'ios/VeloraMD/AppDelegate.swift',
    /FirebaseApp\.configure\(\)[^]*AppsFlyerAttribution\.shared\(\)\.handleOpen\([^]*AppsFlyerAttribution\.shared\(\)\.continue\(/,
    'iOS: Firebase never starts, or campaigns hear of no link.',
  ],
  [
    'ios/Podfile.properties.json',
    /"ios\.forceStaticLinking": "(?=.*react-native-appsflyer)(?=.*RNFreshchatSDK)/,
    "iOS: React's headers would end up in the frameworks of two libraries, which the compiler refuses.",
  ],
  ['ios/VeloraMD/Info.plist', /CFBundleVersion<\/key>\s*<string>7</, 'iOS: the build has no number of its own.'],
  ['ios/VeloraMD/Info.plist', /^(?![^]*(LocationAlways|Allow \$\())/, 'iOS: a permission is asked that the app never needs, or in words that say nothing.'],
];

/**
 * Copies what the generator reads into a temporary folder, runs Expo's prebuild there and searches
 * the resulting files for each pattern in `expected`. A failed prebuild or a missed pattern comes
 * back as an outcome that isn't ok, while a file that can't be copied or read rejects the promise.
 */
export async function generateNativeProjects(): Promise<Outcome> {
  const folder = await mkdtemp(join(tmpdir(), 'veloramd-native-'));
  try {
    for (const name of ['package.json', 'app.config.ts', 'settings.json', 'tsconfig.json']) await cp(join(root, name), join(folder, name));
    await cp(join(root, 'native'), join(folder, 'native'), { recursive: true });
    await mkdir(join(folder, 'src'));
    await cp(join(root, 'src/assets'), join(folder, 'src/assets'), { recursive: true });
    // The packages are linked, not copied. The pattern for RNCWebChromeClient.java therefore reads
    // the checkout's own installed copy through this link. A junction matters on Windows alone,
    // where it needs no special rights; other systems ignore the argument.
    await symlink(join(root, 'node_modules'), join(folder, 'node_modules'), 'junction');
    await writeFile(join(folder, 'google-services.json'), JSON.stringify(googleServices));
    await writeFile(join(folder, 'GoogleService-Info.plist'), plist);
    // The build number has to stay the one that the patterns for versionCode and CFBundleVersion
    // look for: with 8 here and 7 there, both would report a fault.
    const outcome = await run('expo', ['prebuild', '--no-install'], { EXPO_OFFLINE: '', BUILD_NUMBER: '7' }, folder);
    // Without this return, reading files that were never generated would throw and hide what
    // prebuild printed.
    if (!outcome.ok) return outcome;
    // The first miss ends the search, so one run names one fault at most. The patterns have no g
    // flag, hence `test` carries no position over between calls. The last one is a negative
    // lookahead and passes when its words are absent.
    for (const [file, pattern, fault] of expected) {
      if (!pattern.test(await readFile(join(folder, file), 'utf8'))) return { ok: false, output: fault };
    }
    return outcome;
  } finally {
    // Runs after a return as well as after an error. Removing the folder takes away the link to
    // node_modules but leaves the packages behind it alone.
    await rm(folder, { recursive: true, force: true });
  }
}
