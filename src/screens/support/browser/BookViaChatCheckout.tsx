/*
 * Shows a web page below a header with a back button, a stop or reload button and a thin progress
 * bar. WebPage reports its start, load, progress and failure, which the component keeps as state,
 * while the header acts on the page through a ref. A failure replaces the page with a message that
 * offers a retry. Only an address that isWebAddress accepts is opened.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { useGoBack } from '../../../components/buttons/useGoBack';
import { Icon } from '../../../components/Icon';
import { HeaderButton } from '../../../components/layout/HeaderButton';
import { ListMessage } from '../../../components/lists/ListMessage';
import { Text } from '../../../components/Text';
import { useParams } from '../../../navigation/useParams';
import { WebPage } from '../../../platform/webView';
import type { WebPageHandle } from '../../../platform/webView/page';
import { isWebAddress } from '../../../utils/addresses';

/** A page that a chat led to. */
export function BookViaChatCheckout() {
  const { url } = useParams('BookViaChatCheckout');
  const goBack = useGoBack();
  // Null while no page is mounted, which includes the time a failure is on show.
  const page = useRef<WebPageHandle>(null);
  // Starts as true because the page loads as soon as it mounts, so the button first offers Stop.
  const [isLoading, setIsLoading] = useState(true);
  // A fraction from 0 to 1: 0.4 draws the bar at 40%, and exactly 1 hides it.
  const [progress, setProgress] = useState(0);
  const [failed, setFailed] = useState(false);

  // Sets the state by hand, so the button turns to Reload without waiting for the page to report
  // anything.
  function handleStop() {
    page.current?.stop();
    setIsLoading(false);
    setProgress(0);
  }

  // After a failure there is no page to reload and the call does nothing; clearing failed then
  // mounts a new WebPage, which loads the address. Otherwise the mounted page reloads in place.
  function handleReload() {
    page.current?.reload();
    setFailed(false);
    setIsLoading(true);
  }

  // Setting failed unmounts the page, which can then report no more progress, so the bar is hidden
  // here by setting it to 1.
  function fail() {
    setFailed(true);
    setIsLoading(false);
    setProgress(1);
  }

  return (
    <BaseScreen>
      <View style={styles.header}>
        <HeaderButton label="Go back" onPress={goBack}>
          <Icon name="backArrow" />
        </HeaderButton>
        <Text role="heading" size="md" align="center" numberOfLines={1} style={styles.title}>
          {url || 'Payment'}
        </Text>
        <HeaderButton label={isLoading ? 'Stop' : 'Reload'} onPress={isLoading ? handleStop : handleReload}>
          <Icon name={isLoading ? 'close' : 'spinner'} />
        </HeaderButton>
      </View>
      {progress !== 1 && (
        <View role="progressbar" aria-label="Loading" aria-valuenow={progress * 100} style={styles.track}>
          <View style={[styles.fill, { width: `${progress * 100}%` }]} />
        </View>
      )}
      {failed && <ListMessage title="This page could not be loaded" text="Please check your connection." onRetry={handleReload} />}
      {isWebAddress(url) && !failed && (
        <WebPage
          ref={page}
          uri={url}
          onStart={() => setIsLoading(true)}
          onLoad={() => setIsLoading(false)}
          onFail={fail}
          onProgress={setProgress}
          plays
          apps
        />
      )}
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: space(4), height: 48, paddingHorizontal: space(4) },
  title: { flex: 1 },
  track: { height: 2, backgroundColor: Colors.lighterGray },
  fill: { height: 2, backgroundColor: Colors.primary },
});
