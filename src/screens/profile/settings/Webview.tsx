/*
 * Shows a web page under a bar with a close button, moving between loading, loaded and failed. The
 * page reports its own outcome through `onLoad` and `onFail`; a failure replaces it with a message
 * whose retry goes back to loading.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { lock } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { Icon } from '../../../components/Icon';
import { HeaderButton } from '../../../components/layout/HeaderButton';
import { ListMessage } from '../../../components/lists/ListMessage';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { useParams } from '../../../navigation/useParams';
import { WebPage } from '../../../platform/webView';

/** Shows one page of the web within the app. */
export function Webview() {
  const navigation = useNavigation();
  // The name is the route's key, "WebView", and not that of this component. Without a `title` the
  // bar shows only the close button, and the lock picture goes too.
  const { uri, title } = useParams('WebView');
  // The hook renders again when the window changes size, so the spinner finds its new place after
  // a turn of the phone.
  const { width, height } = useWindowDimensions();
  // "failed" takes `WebPage` out of the tree. Retrying sets "loading", which mounts a new one, and
  // that is what starts the load again.
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  // While loading, the page and the spinner are both there, because the page has to be mounted to
  // load at all. The spinner lies over it: in a window 390 wide and 840 high it stands at left 195
  // - 18 = 177 and top 280.
  return (
    <BaseScreen enableInactivity>
      <View style={styles.bar}>
        <HeaderButton label="Close" onPress={navigation.goBack}>
          <Icon name="close" size={24} />
        </HeaderButton>
        {title ? (
          <>
            <Picture source={lock} width={14} height={14} />
            <Text size={12} color="#444C66" numberOfLines={1} style={styles.title}>
              {title}
            </Text>
          </>
        ) : null}
      </View>
      {state === 'failed' ? (
        <ListMessage title="This page could not be loaded" text="Please check your connection." onRetry={() => setState('loading')} />
      ) : (
        <WebPage uri={uri} onLoad={() => setState('loaded')} onFail={() => setState('failed')} style={styles.page} />
      )}
      {state === 'loading' && (
        <ActivityIndicator
          size="large"
          color={Colors.primary}
          accessibilityLabel="Loading"
          style={[styles.spinner, { top: height / 3, left: width / 2 - 18 }]}
        />
      )}
    </BaseScreen>
  );
}

/**
 * The title's negative margin takes back part of the bar's gap, so that it sits closer to the
 * lock. `flexShrink` lets a long title give way and be cut to its one line.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: space(4), height: 48, paddingHorizontal: space(5), borderBottomWidth: 1, borderBottomColor: '#E6EBF3' },
  title: { flexShrink: 1, marginLeft: -space(2) },
  page: { flex: 1 },
  spinner: { position: 'absolute' },
});
