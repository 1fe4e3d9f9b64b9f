import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSnapshot } from 'valtio';

import { taviBanner } from '../../assets/images/images';
import { FETCH_EMAIL_ADDRESS } from '../../graphql/EmailQueries';
import { storage } from '../../platform/storage';
import { useFreshQuery } from '../../services/live/useFreshQuery';
import { userStore } from '../../stores/userStore';
import { Colors } from '../../assets/colors';
import { Press } from '../buttons/Press';
import { Picture } from '../Picture';
import { Text } from '../Text';

const KEY = 'dontShowTaviTip';
const store = userStore(() => ({ show: false }));

/** Whether the assistant's banner shows. It and the banner about the e-mail address take turns. */
export const TaviBannerStore = {
  store,
  hide: () => void (store.show = false),
  /** Shows the banner, unless the person has put it away for good. */
  showUnlessDismissed: async () => void (store.show = !(await storage.get(KEY).catch(() => null))),
};

async function dismiss() {
  await storage.set(KEY, '1').catch(console.warn);
  TaviBannerStore.hide();
}

/** Introduces the assistant to whoever has verified their address, until they put the banner away. */
export function TaviBanner() {
  const { data } = useFreshQuery(FETCH_EMAIL_ADDRESS, { fetchPolicy: 'cache-and-network' });
  const { show } = useSnapshot(store);
  const { verifiedEmail, emailAddress } = data?.fetchUserDataV2 ?? {};

  useEffect(() => {
    if (verifiedEmail) void TaviBannerStore.showUnlessDismissed();
    else if (verifiedEmail !== undefined) TaviBannerStore.hide();
    // A new address is to be verified first, whatever was closed for the one before.
  }, [verifiedEmail, emailAddress]);

  if (!show) return null;
  return (
    <View style={styles.banner}>
      <Picture source={taviBanner} width="100%" height={100} label="tavi banner" />
      <View style={styles.words}>
        <Text font="Gilroy-Bold" size="md" color={Colors.textDark}>
          Hi, I’m Tavi!
        </Text>
        <Text size="xs" color={Colors.textDark}>
          Tap my small picture above whenever you need help.
        </Text>
      </View>
      <Press aria-label="Close" onPress={dismiss} feedback="dim" hitSlop={12} style={styles.close} />
    </View>
  );
}

const styles = StyleSheet.create({
  // No wider than its picture, or the cross would lie beside the drawn one.
  banner: { width: '95%', maxWidth: 370, alignSelf: 'center' },
  // Beside the face, and clear of the cross.
  words: { position: 'absolute', top: 0, bottom: 0, left: '35%', right: 40, justifyContent: 'center', gap: 2 },
  close: { position: 'absolute', top: 35, right: 0, width: 20, height: 20 },
});
