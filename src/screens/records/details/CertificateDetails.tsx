/*
 * Draws the signed certificate as a PDF above a download button, or a notice when the record has
 * none. Two separate lookups feed it from the parent: the document's signed address and the
 * password that opens it. Certificate waits for both, keeps to one address while that one works,
 * and turns every other state into a spinner or a message with a fitting retry.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { TouchButton } from '../../../components/buttons/TouchButton';
import { EmptyRequest } from '../../../components/lists/EmptyRequest';
import { Pdf } from '../../../platform/pdf';
import type { PdfFailure } from '../../../platform/pdf/document';
import { errorText } from '../../../utils/errorText';
import { NotShown } from './NotShown';
import type { usePassword } from './usePassword';
import type { SignedDocument } from './useRecord';

type Props = {
  /** Whether the doctor has written one. */
  isThere: boolean;
  certificate: SignedDocument;
  lock: ReturnType<typeof usePassword>;
  onDownloadPress: () => void;
};

/** The medical certificate, large. The frame stands at once, the pages follow. */
export function CertificateDetails({ isThere, certificate, lock, onDownloadPress }: Props) {
  if (!isThere) return <EmptyRequest title="No medical certificate found" desc="A certificate that the doctor writes for this encounter will be shown here." />;
  return (
    <>
      <View style={styles.panel}>
        <Certificate {...certificate} lock={lock} />
      </View>
      <TouchButton title="Download Certificate" bg={Colors.disabledPrimary} onPress={onDownloadPress} style={styles.download} />
    </>
  );
}

function Certificate({ url, loading, error, refetch, lock: { password, failure: unknown } }: SignedDocument & Pick<Props, 'lock'>) {
  // The address in use is held apart from the latest one in url. If the view followed url
  // directly, each refetch would bring a new address and load a certificate again that is already
  // on screen.
  const [shown, show] = useState(url);
  const [failure, setFailure] = useState<PdfFailure>();
  // Signed addresses run out and differ each time they are asked for: only a failure moves on to the latest.
  if (url && url !== shown && (!shown || failure)) {
    // State is set during render, so React renders again at once with the new values. It can't
    // loop, as shown then equals url. Example: with A shown and failed, the arrival of B shows B
    // and clears the failure; had A not failed, B would be ignored.
    show(url);
    setFailure(undefined);
  }

  async function tryAgain() {
    // The failure must stay set until the new address has come, because the swap above needs it.
    // Should refetch reject, the next line isn't reached and the failure notice stays.
    await refetch();
    setFailure(undefined);
  }

  // The key joins address and password, so a change in either mounts a new view instead of keeping
  // one that was opened with old values. An undefined password means that it isn't known yet, and
  // the view waits for it.
  if (shown && password !== undefined && !failure) return <Pdf key={shown + password} uri={shown} password={password} onFail={setFailure} />;
  // This case offers no retry: a new address would not change the birthday that the password is
  // made from.
  if (failure === 'locked') return <NotShown text="The birthday on file doesn’t open this certificate. You can download it and enter the patient’s birthday there." />;
  // Here the password lookup failed, so its own refetch is run and not the document's.
  if (unknown) return <NotShown text={errorText(unknown.error)} onRetry={unknown.refetch} />;
  if (failure) return <NotShown text="The certificate could not be loaded." onRetry={tryAgain} />;
  // With an address in hand this point is reached while the password is still looked for.
  if (shown || loading) return <ActivityIndicator size="large" color={Colors.white} aria-label="Loading" style={styles.waiting} />;
  return <NotShown text={error ? errorText(error) : 'The certificate is not ready yet.'} onRetry={tryAgain} />;
}

const styles = StyleSheet.create({
  panel: { flex: 1, marginTop: space(4), paddingHorizontal: 32, paddingVertical: 29, backgroundColor: Colors.secondaryBlack },
  waiting: { flex: 1 },
  download: { width: '90%', alignSelf: 'center', marginVertical: space(3) },
});
