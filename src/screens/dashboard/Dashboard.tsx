/*
 * Lays out four tabs with a custom bar and mounts the prompts beside the navigator, so they
 * outlast a change of tab. The biometrics flag lives here because two prompts share it: one sets
 * it, and the verification dialog waits while it is true. Tab screens are given as getComponent,
 * so a tab's module is asked for when the tab is first drawn.
 */
import { createBottomTabNavigator, type BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { useSnapshot } from 'valtio';

import { Colors } from '../../assets/colors';
import { PageBoundary } from '../../navigation/PageBoundary';
import { tabs } from '../../navigation/tabs';
import { AuthService } from '../../services/AuthService';
import { SendbirdStore } from '../../services/support/SendbirdStore';
import { BiometricEnableModal } from './BiometricEnableModal';
import { EmailVerifiedModal } from './EmailVerifiedModal';
import type { DashboardTabs } from './routes';
import { SendingVerificationEmail } from './SendingVerificationEmail';
import { TabBar } from './TabBar';
import { ActivitiesIcon, HomeIcon, MessagesIcon, RecordsIcon } from './TabIcons';

const Tab = createBottomTabNavigator<DashboardTabs>();

/**
 * TabBar passes focused, color and size, but these options take only focused: the size is set
 * here.
 */
const home: BottomTabNavigationOptions = { tabBarIcon: ({ focused }) => <HomeIcon isActive={focused} size={25} /> };
const activities: BottomTabNavigationOptions = {
  title: 'Activities',
  tabBarIcon: ({ focused }) => <ActivitiesIcon isActive={focused} size={25} />,
};
/**
 * The route is called Encounters; this title is what TabBar shows, as there is no tabBarLabel.
 */
const records: BottomTabNavigationOptions = {
  title: 'Records',
  tabBarIcon: ({ focused }) => <RecordsIcon isActive={focused} size={25} />,
};
/**
 * TabBar calls tabBarIcon as a plain function, so the hook that reads the unread count sits in a
 * component of its own.
 */
const messages: BottomTabNavigationOptions = { tabBarIcon: ({ focused }) => <MessagesWithDot isActive={focused} /> };

/** The tabs' screens end at the tab bar: none of them keeps room for the phone's own bar below that. One that fails leaves the bar and the others. */
const aboveTheBar = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider>
    <PageBoundary>{children}</PageBoundary>
  </SafeAreaProvider>
);

/** Where a signed-in user lands. It stays below whatever opens later, and so do its prompts. */
export function Dashboard() {
  const [offersBiometrics, setOffersBiometrics] = useState(false);
  // void drops the promise: an effect may return only a cleanup function or nothing.
  useEffect(() => void AuthService.attemptToAquireFCMToken(), []);

  return (
    <View style={{ flex: 1 }}>
      <Tab.Navigator screenOptions={{ headerShown: false }} screenLayout={aboveTheBar} tabBar={(props) => <TabBar {...props} />}>
        <Tab.Screen name="Home" getComponent={tabs.Home} options={home} />
        <Tab.Screen name="Activity" getComponent={tabs.Activity} options={activities} />
        <Tab.Screen name="Encounters" getComponent={tabs.Encounters} options={records} />
        <Tab.Screen name="Messages" getComponent={tabs.Messages} options={messages} />
      </Tab.Navigator>
      <BiometricEnableModal open={offersBiometrics} setOpen={setOffersBiometrics} />
      <EmailVerifiedModal />
      <SendingVerificationEmail waits={offersBiometrics} />
    </View>
  );
}

function MessagesWithDot({ isActive }: { isActive: boolean }) {
  // The snapshot is read here and not in Dashboard, so a new count redraws this icon and not all
  // the tabs.
  const { totalUnreadMessage } = useSnapshot(SendbirdStore.store);
  return (
    <View>
      <MessagesIcon isActive={isActive} size={27} />
      {totalUnreadMessage > 0 && <View style={styles.dot} role="img" aria-label="Unread messages" />}
    </View>
  );
}

/**
 * Absolute, so the dot takes no room and the icon stays put; a radius of 6 on a side of 12 makes
 * it round.
 */
const styles = StyleSheet.create({
  dot: { position: 'absolute', top: -3, right: -3, width: 12, height: 12, borderRadius: 6, backgroundColor: Colors.red },
});
