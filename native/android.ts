// What the generated Android project needs beyond what the libraries' own plugins write.
import { copyFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';

import {
  AndroidConfig, type ConfigPlugin, withAndroidManifest, withAppBuildGradle, withDangerousMod, withGradleProperties, withMainActivity, withMainApplication,
  withStringsXml,
} from 'expo/config-plugins';

/** Once, however often a project is generated anew. Fails where the template has changed, instead of leaving something out. */
function replaced(text: string, part: string | RegExp, by: string): string {
  if (text.includes(by)) return text;
  const changed = text.replace(part, by);
  if (changed === text) throw new Error(`The Android template no longer has ${part}: see native/android.ts`);
  return changed;
}

/** Two libraries bring rules for backups: those that keep the tokens' storage out win, or the build stops. */
const withBackupRules: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    Object.assign(application.$, { 'tools:replace': 'android:fullBackupContent,android:dataExtractionRules' });
    return android;
  });

/** Android gives the plain storage six megabytes. The chats kept there may take 64: once it is full, nothing can be noted any more. */
const withRoomForChats: ConfigPlugin = (config) =>
  withGradleProperties(config, (android) => {
    android.modResults.push({ type: 'property', key: 'AsyncStorage_db_size_in_MB', value: '128' });
    return android;
  });

/** The support chat keeps a photo that is taken there where this provider, which `react-native-blob-util` brings, gives it to the camera. */
const withPhotosInSupportChat: ConfigPlugin = (config) =>
  withStringsXml(config, (android) => {
    const provider = { $: { name: 'freshchat_file_provider_authority', translatable: 'false' as const }, _: `${config.android?.package}.provider` };
    android.modResults = AndroidConfig.Strings.setStringItem([provider], android.modResults);
    return android;
  });

/** Requests are sent once: see SendOnce.kt. */
const withSingleRequests: ConfigPlugin = (config) => {
  const withFile = withDangerousMod(config, [
    'android',
    async (android) => {
      const { projectRoot } = android.modRequest;
      const { path } = await AndroidConfig.Paths.getMainApplicationAsync(projectRoot);
      await copyFile(join(projectRoot, 'native/SendOnce.kt'), join(dirname(path), 'SendOnce.kt'));
      return android;
    },
  ]);
  return withMainApplication(withFile, (android) => {
    const start = '    super.onCreate()\n';
    const install = '    com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory(SendOnce)\n';
    android.modResults.contents = replaced(android.modResults.contents, start, start + install);
    return android;
  });
};

const freshStart = `    // Android shows an earlier task again: the link or push that once began it has been followed.
    if (savedInstanceState != null || intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0) {
      intent = android.content.Intent(this, javaClass)
    }
    super.onCreate(null)
    if (android.os.Build.VERSION.SDK_INT >= 33) setRecentsScreenshotEnabled(false)
  }

  /**
   * The system's list of apps shows no picture of this one; screenshots stay possible while it is open. Before Android 13
   * the window itself has to refuse: once the app is left, React Native draws nothing that could cover the page.
   */
  override fun onPause() {
    if (android.os.Build.VERSION.SDK_INT < 33) window.addFlags(android.view.WindowManager.LayoutParams.FLAG_SECURE)
    super.onPause()
  }

  override fun onResume() {
    super.onResume()
    window.clearFlags(android.view.WindowManager.LayoutParams.FLAG_SECURE)
  }

  /** A link may arrive before the script runs, which then asks what the activity was started with. */
  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`;

/** An old link or push isn't followed again, the same one works twice, and the list of apps tells nothing. */
const withFreshStart: ConfigPlugin = (config) =>
  withMainActivity(config, (android) => {
    android.modResults.contents = replaced(android.modResults.contents, /^ *super\.onCreate\(null\)\n {2}\}\n/m, freshStart);
    return android;
  });

const storeKey = `
        release {
            def keystore = System.getenv('ANDROID_KEYSTORE')
            if (keystore) {
                storeFile file(keystore)
                storePassword System.getenv('ANDROID_KEYSTORE_PASSWORD')
                keyAlias System.getenv('ANDROID_KEY_ALIAS')
                keyPassword System.getenv('ANDROID_KEY_PASSWORD')
            }
        }`;

/** A release is signed with the store's key where the build's environment names one. */
const withStoreKey: ConfigPlugin = (config) =>
  withAppBuildGradle(config, (android) => {
    const withKey = replaced(android.modResults.contents, 'signingConfigs {', `signingConfigs {${storeKey}`);
    const chosen = "signingConfig System.getenv('ANDROID_KEYSTORE') ? signingConfigs.release : signingConfigs.debug";
    android.modResults.contents = replaced(withKey, /(?<=buildTypes \{[^]*release \{[^]*?)signingConfig signingConfigs\.debug/, chosen);
    return android;
  });

const plugins = [withBackupRules, withRoomForChats, withPhotosInSupportChat, withSingleRequests, withFreshStart, withStoreKey];

const withAndroid: ConfigPlugin = (config) => plugins.reduce((given, plugin) => plugin(given), config);

export default withAndroid;
