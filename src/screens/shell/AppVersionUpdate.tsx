/*
 * A full-screen notice that asks for an update and offers a single button, which opens the store's
 * page outside the app. It keeps no state and has no way on to another page, so whoever renders it
 * decides when it appears and goes.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Colors } from '../../assets/colors';
import { customerSupport } from '../../assets/images/images';
import { radii } from '../../assets/tokens';
import { TouchButton } from '../../components/buttons/TouchButton';
import { PageFoot } from '../../components/layout/PageFoot';
import { Picture } from '../../components/Picture';
import { Text } from '../../components/Text';
import { outside } from '../../platform/outside';
import { storePage } from '../../services/AppStatusApi';

/** The store has a newer version, without which the app doesn't go on. */
export function AppVersionUpdate() {
  // The gradient lies outside the safe area so that its colour reaches the screen's edges, while
  // text and button keep clear of them. The store's address is worked out on the press, not while
  // rendering.
  return (
    <LinearGradient colors={[Colors.primary, '#76A5EC']} style={{ flex: 1 }}>
      <SafeAreaView style={styles.page}>
        <View style={styles.content}>
          <View style={styles.tile}>
            <Picture source={customerSupport} width={50} height={50} style={styles.picture} />
          </View>
          <Text font="Gilroy-Bold" size={32} color={Colors.white} role="heading">
            Update your VeloraMD SuperApp to the latest version
          </Text>
          <Text color="#CADFFF">Please update your app to enjoy the latest features.</Text>
        </View>
        <PageFoot>
          <TouchButton title="Update now!" onPress={() => outside.open(storePage())} />
        </PageFoot>
      </SafeAreaView>
    </LinearGradient>
  );
}

/**
 * `content` takes all the room that is left, which pushes the button to the bottom and centres the
 * words above it.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flex: 1, justifyContent: 'center', gap: 16, paddingHorizontal: 24 },
  tile: { alignSelf: 'flex-start', padding: 8, borderRadius: radii.panel, backgroundColor: Colors.white },
  picture: { borderRadius: radii.card },
});
