/*
 * Urges a signed-in person to verify their e-mail address, and sends the verification mail on
 * request. The address and its state come from a query; local state remembers for which address
 * the banner was closed and whether the mail went out, which opens the `CheckInbox` sheet. It
 * shares `TaviBannerStore` with the assistant's banner: while that one shows, this one stays away,
 * and closing this one may bring that one up.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSnapshot } from 'valtio';

import { Colors } from '../../assets/colors';
import { envelope } from '../../assets/images/images';
import { space } from '../../assets/tokens';
import { FETCH_EMAIL_ADDRESS } from '../../graphql/EmailQueries';
import { AuthService } from '../../services/AuthService';
import { sendVerificationEmail } from '../../services/emailVerification';
import { useFreshQuery } from '../../services/live/useFreshQuery';
import { errorText } from '../../utils/errorText';
import { Press } from '../buttons/Press';
import { Icon } from '../Icon';
import { CheckInbox } from '../overlays/CheckInbox';
import { showToast } from '../overlays/toast';
import { Picture } from '../Picture';
import { Text } from '../Text';
import { useAction } from '../useAction';
import { TaviBannerStore } from './TaviBanner';

/** Asks to verify the e-mail address, on every page that shows it, until that is done. */
export function VerifyEmailBanner() {
  const { data } = useFreshQuery(FETCH_EMAIL_ADDRESS, { fetchPolicy: 'cache-and-network' });
  const { show: taviShows } = useSnapshot(TaviBannerStore.store);
  /** The address for which the banner was closed: it comes back for a new one. */
  const [closedFor, setClosedFor] = useState<string | null>();
  // Starts as true and turns false only once the token read finds none. If the read fails, it
  // stays true and the banner may still show.
  const [signedIn, setSignedIn] = useState(true);
  const [sent, setSent] = useState(false);
  const [notice, setNotice] = useState<string>();
  const { verifiedEmail, emailAddress } = data?.fetchUserDataV2 ?? {};

  useEffect(() => {
    AuthService.getRefreshToken().then((token) => setSignedIn(Boolean(token)), console.warn);
  }, []);

  const { run } = useAction(
    async () => {
      // The notice is stored before the function that opens the sheet is handed back, so the sheet
      // has its text when `sent` turns true.
      setNotice((await sendVerificationEmail()).notice);
      return () => setSent(true);
    },
    { onFailure: (failure) => showToast(`Error ${errorText(failure)}`) },
  );

  function onClose() {
    // Keeps the address itself, not a flag: closed for address A, the banner compares A with B
    // after a change, finds them different and returns. A null address is stored as null and
    // matches itself, so closing works there too.
    setClosedFor(emailAddress);
    void TaviBannerStore.showUnlessDismissed();
  }

  // Part of both results below, so the sheet can still show when the banner itself is gone, for
  // example once the address is verified.
  const inbox = <CheckInbox open={sent} close={() => setSent(false)} email={emailAddress ?? undefined} notice={notice} />;
  // An address that nobody could read is not called unverified.
  if (verifiedEmail === true || verifiedEmail === undefined || closedFor === emailAddress || taviShows || !signedIn) return inbox;
  return (
    <View style={styles.banner}>
      <Picture source={envelope} width={40} height={40} />
      <View style={styles.texts}>
        <Text font="Gilroy-Bold">Verify your email address</Text>
        <Text size="xs">For security purposes, please verify your email address to continue using VeloraMD.</Text>
        <Press onPress={run} feedback="dim" hitSlop={8} style={styles.button}>
          <Text font="Gilroy-Bold" size="xs" color={Colors.primary}>
            Verify your email address now
          </Text>
        </Press>
      </View>
      <Press aria-label="Close" feedback="dim" hitSlop={10} onPress={onClose} style={styles.close}>
        <Icon name="cross" size={24} />
      </Press>
      {inbox}
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    gap: space(3),
    paddingHorizontal: space(4),
    paddingVertical: space(3),
    borderBottomWidth: 1,
    borderBottomColor: Colors.primary,
    backgroundColor: Colors.disabledPrimary,
  },
  texts: { flex: 1, gap: space(1) },
  button: { alignSelf: 'flex-start', marginTop: space(1), paddingHorizontal: space(3), paddingVertical: space(1.5), borderRadius: 100, backgroundColor: Colors.white },
  close: { width: 24, height: 24 },
});
