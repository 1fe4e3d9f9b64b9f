import '@expo/metro-runtime';
import { registerRootComponent } from 'expo';

import { push } from '../platform/push';
import { LaunchGate } from './LaunchGate';
import { showPush } from './showPush';

push.onBackground((message) => showPush(message, { foreground: false }));
registerRootComponent(LaunchGate);
