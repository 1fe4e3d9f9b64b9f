import '@expo/metro-runtime';
import * as SplashScreen from 'expo-splash-screen';

import { installGlobals } from '../platform/globals';
import { push } from '../platform/push';
import { missing } from '../platform/settings';
import { launch } from './launch';
import { LaunchGate } from './LaunchGate';
import { MissingSettings } from './MissingSettings';
import { showPush } from './showPush';

installGlobals();
// Otherwise the system's splash gives way to an empty page while the fonts load. The first screen hides it.
SplashScreen.preventAutoHideAsync().catch(() => undefined);
push.onBackground((message) => showPush(message, { foreground: false }));
launch(missing.length > 0 ? MissingSettings : LaunchGate);
