import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { ListMessage } from '../../components/lists/ListMessage';
import { type GatewayRecord, mayReport } from '../../platform/cardGateway';
import { WebPage } from '../../platform/webView';
import type { PageMessage } from '../../platform/webView/page';

type Props = {
  uri: string;
  /** The record that the page is about. Whatever else it reports, and whoever else reports, isn't heard. */
  recordId?: string;
  onRecord?: (record: GatewayRecord) => void;
  onNavigate?: (address: string) => void;
};

/** A page of the payment gateway, of a bank or of a wallet. */
export function GatewayPage({ uri, recordId, onRecord, onNavigate }: Props) {
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');

  function onMessage({ data, origin }: PageMessage) {
    if (!mayReport(origin, uri)) return;
    try {
      const record = JSON.parse(data) as GatewayRecord | null;
      // While it still waits for the person, there is nothing to tell.
      if (record?.id && record.status !== 'IN_REVIEW' && (recordId === undefined || record.id === recordId)) onRecord?.(record);
    } catch {
      // Pages also post what isn't for the app.
    }
  }

  if (state === 'failed') {
    return <ListMessage title="This page could not be loaded" text="Please check your connection." onRetry={() => setState('loading')} />;
  }
  return (
    <View style={styles.page}>
      <WebPage uri={uri} onLoad={() => setState('loaded')} onFail={() => setState('failed')} onMessage={onMessage} onNavigate={onNavigate} plays apps style={styles.page} />
      {state === 'loading' && <ActivityIndicator size="large" color={Colors.primary} accessibilityLabel="Loading" style={styles.spinner} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  spinner: { position: 'absolute', top: '35%', alignSelf: 'center' },
});
