import type { ExpoConfig } from 'expo/config';

import { version } from './package.json';
import defaults from './settings.json';

// Firebase's service files are no part of the repository. Only `expo prebuild` reads them, and names what is missing.
const androidServices = process.env.GOOGLE_SERVICES_JSON || './google-services.json';
const iosServices = process.env.GOOGLE_SERVICE_INFO_PLIST || './GoogleService-Info.plist';
const updatesUrl = process.env.UPDATES_URL;
/** The stores take no number twice. */
const buildNumber = process.env.BUILD_NUMBER || '1';

/** Each setting from the environment, or the value that serves development. */
const settings = Object.fromEntries(Object.entries(defaults).map(([name, value]) => [name, process.env[name] || value]));

/** The faces that `src/assets/fonts.ts` names. Android is told each family's name; iOS reads it from the file. */
const faces = ['Medium', 'SemiBold', 'Bold'].flatMap((name, step) =>
  ['', 'Italic'].map((italic) => {
    const weight = 500 + step * 100;
    const file = `${weight}${name}${italic && `_${italic}`}`;
    const path = `./node_modules/@expo-google-fonts/plus-jakarta-sans/${file}/PlusJakartaSans_${file}.ttf`;
    const style = italic ? ('italic' as const) : ('normal' as const);
    return { fontFamily: `PlusJakartaSans-${name}${italic}`, fontDefinitions: [{ path, weight, style }] };
  }),
);

const photosPermission = 'Choose photos to attach to your records and consultations.';

const config: ExpoConfig = {
  name: 'VeloraMD',
  slug: 'veloramd',
  scheme: 'vlrplus',
  version,
  runtimeVersion: { policy: 'appVersion' },
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './src/assets/app/icon.png',
  updates: updatesUrl ? { url: updatesUrl, checkAutomatically: 'NEVER' } : { enabled: false },
  ios: {
    bundleIdentifier: 'com.veloramd.app',
    buildNumber,
    googleServicesFile: iosServices,
    supportsTablet: false,
    config: { usesNonExemptEncryption: false },
    infoPlist: {
      UIBackgroundModes: ['remote-notification'],
    },
  },
  android: {
    package: 'com.veloramd.app',
    versionCode: Number(buildNumber),
    googleServicesFile: androidServices,
    // The map's library ends an app that names no key at all; with a wrong one the map stays empty.
    config: { googleMaps: { apiKey: settings.GOOGLE_API_KEY || 'none' } },
    // Without it, the meeting's page finds no microphone.
    permissions: ['android.permission.MODIFY_AUDIO_SETTINGS'],
    // Only developers' tools would draw over other apps.
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
    adaptiveIcon: {
      foregroundImage: './src/assets/app/adaptive-foreground.png',
      backgroundColor: '#377CE3',
    },
  },
  web: { bundler: 'metro', output: 'single', favicon: './src/assets/app/favicon.png' },
  plugins: [
    './native/android.ts',
    ['expo-splash-screen', { image: './src/assets/app/splash.png', imageWidth: 200, backgroundColor: '#FFFFFF' }],
    ['expo-notifications', { icon: './src/assets/app/notification.png', color: '#377CE3' }],
    // After expo-notifications: it has the colour that both name win, or the Android build stops at the conflict.
    '@react-native-firebase/messaging',
    [
      'expo-build-properties',
      {
        ios: {
          useFrameworks: 'static',
          // Apps built with Xcode 27 end at their start without it.
          enableSceneSupport: true,
          // React's headers can't be part of a framework. Expo sees to it only where a library names `React-Core`.
          forceStaticLinking: ['react-native-appsflyer', 'RNFreshchatSDK'],
        },
      },
    ],
    ['expo-secure-store', { faceIDPermission: 'Sign in to VeloraMD with Face ID.' }],
    ['expo-local-authentication', { faceIDPermission: 'Sign in to VeloraMD with Face ID.' }],
    ['expo-tracking-transparency', { userTrackingPermission: 'This helps us understand how people find VeloraMD.' }],
    [
      'expo-camera',
      {
        cameraPermission: 'Take photos to attach to your records and consultations, and see your doctor in a video consultation.',
        microphonePermission: 'Talk with your doctor in a video consultation, and record videos for them.',
      },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission: 'Find your address, so that medicines reach you.',
        // Never asked for: the app looks at the place only while it is open.
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        // Never asked for either, but the library could, and the store wants to read why.
        motionUsagePermission: 'Tell more exactly where you are when you look for your address.',
      },
    ],
    ['expo-image-picker', { photosPermission }],
    // Pages shown in the app offer to save pictures, too. The photos that are there stay unread.
    ['expo-media-library', { photosPermission, savePhotosPermission: 'Save pictures from your records and chats.', granularPermissions: [] }],
    ['expo-font', { android: { fonts: faces }, ios: { fonts: faces.map(({ fontDefinitions: [{ path }] }) => path) } }],
    'expo-updates',
    // The Swift packages that Firebase prefers can't be linked into static frameworks.
    ['@react-native-firebase/app', { ios: { disableSPM: true } }],
    '@react-native-firebase/crashlytics',
    '@react-native-firebase/perf',
    ['react-native-appsflyer', {}],
  ],
  extra: { settings },
};

export default config;
