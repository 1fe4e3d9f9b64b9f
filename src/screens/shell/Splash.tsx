import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import * as SplashScreen from 'expo-splash-screen';
import { StatusBar } from 'expo-status-bar';

import { Colors } from '../../assets/colors';
import { veloraCareColored } from '../../assets/images/images';
import { Picture } from '../../components/Picture';
import { leaveApp } from '../../navigation/followLink';
import { resetTo } from '../../navigation/navigationRef';
import { closedBy } from '../../services/AppStatusApi';
import { credentials } from '../../services/auth/storage';
import { startAnswers } from '../../services/start';
import { LockStore } from '../../stores/LockStore';
import { wait } from '../../utils/wait';

/** How long the store and the backend may keep a person waiting before the app opens without them. */
const PATIENCE = 5000;

async function firstRoute() {
  const { isOutdated, status } = startAnswers();
  const tooLate = wait(PATIENCE);
  // A keychain that can't be read holds no session that could be used.
  const signedIn = await credentials.getRefreshToken().then(Boolean, () => false);

  if (await Promise.race([isOutdated, tooLate])) return 'AppversionUpdate';
  // A store that answers later still has its say, unless somebody has signed in by then.
  void isOutdated.then((newer) => newer && !LockStore.store.unlocked && leaveApp('AppversionUpdate'));
  await Promise.race([status, tooLate]);
  return closedBy() ?? (signedIn ? 'LoginQuick' : 'OverView');
}

/** The first screen of every start: decides where the start leads. */
export function Splash() {
  const { top } = useSafeAreaInsets();

  useEffect(() => {
    let shown = true;
    // What a link or a notification asks for meanwhile waits for the sign-in.
    LockStore.lock();
    SplashScreen.hideAsync().catch(() => undefined);
    firstRoute().then((route) => shown && resetTo(route));
    return () => void (shown = false);
  }, []);

  return (
    <View style={styles.page}>
      <StatusBar style="dark" />
      <Picture source={veloraCareColored} width={280} height={140} style={{ marginTop: top }} label="VeloraMD" />
      <ActivityIndicator size="large" color={Colors.primary} accessibilityLabel="Loading" />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 50, backgroundColor: Colors.white },
});
