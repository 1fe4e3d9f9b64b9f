/*
 * Draws a bar of test shortcuts at the right edge, once the tester has agreed to it in an alert.
 * Whether it is enabled or folded is kept in a module-level proxy: handlers write to the proxy
 * itself, and the component redraws from its snapshot. Each shortcut hands over to a service or
 * store, and an alert tells what a long press or an update check has to say.
 */
import { useEffect } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { proxy, useSnapshot } from 'valtio';

import { Colors } from '../assets/colors';
import { Icon } from '../components/Icon';
import { Text } from '../components/Text';
import { showAlert } from '../platform/alert';
import { updates } from '../platform/updates';
import { simulateInactivity } from '../services/inactivity';
import { UpdateService } from '../services/UpdateService';
import { RefreshTokenExpiredStore } from '../stores/openStores';
import { errorText } from '../utils/errorText';

/** `enabled` stays null until the tester has answered. */
const store = proxy<{ enabled: boolean | null; hide: boolean }>({ enabled: null, hide: false });

/**
 * Goes step by step: without an update it ends at the first alert, and `applyUpdates` is reached
 * only when the download reports success. A check or download that rejects ends in an alert with
 * its error text.
 */
async function checkForUpdate() {
  try {
    if (!(await updates.isAvailable())) return showAlert({ title: 'No update available' });
    showAlert({ title: 'Update availble. Downloading now.' });
    if (await updates.download()) UpdateService.applyUpdates();
  } catch (error) {
    showAlert({ title: errorText(error) });
  }
}

/**
 * A tap runs `use`, a long press shows `about`. `name` is also the React key, so it must stay
 * unique.
 */
const tools = [
  { name: 'Code push', use: checkForUpdate, about: 'This will look for a newer script of the app and install it' },
  { name: 'Inactive', use: simulateInactivity, about: 'This will simulate Inactivity. \nNote: Not all screen handles user inactivity' },
  { name: '90 days', use: RefreshTokenExpiredStore.open, about: 'This will simulate 90 days expired token' },
];

/** A small bar for the testers of staging builds. */
export function DevTools() {
  const { enabled, hide } = useSnapshot(store);
  const { top } = useSafeAreaInsets();

  useEffect(() => {
    // The answer outlives the component, so mounting it again asks only if nobody has answered
    // yet. "No" stores false, which is not null, and so also ends the asking until the script
    // starts anew.
    if (store.enabled !== null) return;
    showAlert({
      title: 'Dev tool',
      message: 'Enable dev tool?',
      buttons: [
        { text: 'Yes', onPress: () => void (store.enabled = true) },
        { text: 'No', onPress: () => void (store.enabled = false) },
      ],
    });
  }, []);

  // Covers both null and false: nothing is drawn before the answer or after a "No".
  if (!enabled) return null;
  return (
    <View style={[styles.bar, { top }]}>
      {!hide && (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.tools}>
          {tools.map(({ name, use, about }) => (
            <Pressable key={name} role="button" style={styles.tool} onPress={use} onLongPress={() => showAlert({ title: about })}>
              <Text size="xs">{name}</Text>
            </Pressable>
          ))}
        </ScrollView>
      )}
      <Pressable role="button" aria-label={hide ? 'Show tools' : 'Hide tools'} style={styles.fold} onPress={() => void (store.hide = !store.hide)}>
        <Icon name={hide ? 'back' : 'chevronRight'} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    right: 0,
    zIndex: 999999,
    height: 60,
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    borderTopLeftRadius: 30,
    borderBottomLeftRadius: 30,
    backgroundColor: '#eeeeee',
  },
  tools: { alignItems: 'center', gap: 8, paddingLeft: 16 },
  tool: { height: 44, justifyContent: 'center', paddingHorizontal: 12, borderRadius: 22, backgroundColor: Colors.dashedYellow },
  fold: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
