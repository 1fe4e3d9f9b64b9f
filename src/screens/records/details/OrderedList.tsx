/*
 * Lays out a titled, scrolling list with a download link beneath it. The lab request and
 * prescription views supply the items and the wording, and decide through onDownloadPress whether
 * the link appears.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { Colors } from '../../../assets/colors';
import { Press } from '../../../components/buttons/Press';
import { Text } from '../../../components/Text';

type Props = {
  title: string;
  children: ReactNode;
  /** What the link under the list reads. */
  download: string;
  /** Without it there is no link. */
  onDownloadPress?: () => void;
};

/** What a doctor ordered, with the way to the signed document. */
export function OrderedList({ title, children, download, onDownloadPress }: Props) {
  // The link is a sibling of the ScrollView and not its last child, so it stays in view however
  // long the list grows.
  return (
    <>
      <ScrollView showsVerticalScrollIndicator={false} style={styles.list} contentContainerStyle={styles.column}>
        <Text role="heading" font="Gilroy-Bold" size="md">
          {title}
        </Text>
        {children}
      </ScrollView>
      {onDownloadPress && (
        <Press onPress={onDownloadPress} feedback="dim" style={styles.download}>
          <Text font="Gilroy-Bold" size="md" color={Colors.primary}>
            {download}
          </Text>
        </Press>
      )}
    </>
  );
}

/**
 * Without growth a short list is as tall as its items, and the link follows right below. With
 * shrinking a long list gives way to the link and scrolls within the height that is left.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 0, flexShrink: 1 },
  column: { paddingHorizontal: 26, paddingTop: 15, paddingBottom: 12 },
  download: { alignSelf: 'center', justifyContent: 'center', minHeight: 48, marginTop: 12, marginBottom: 14, paddingHorizontal: 20 },
});
