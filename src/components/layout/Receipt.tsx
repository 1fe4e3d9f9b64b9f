import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { markRead } from '../../services/purchases/markRead';
import { useSeen } from '../checkout/useSeen';
import { useBackGuard } from '../overlays/useBackGuard';

type Props = {
  /** What was begun to be paid, by its entry on this phone: it is read with this page. */
  purchase: string | undefined;
  /** The transaction that is told, of medicines. */
  order?: string;
  /** The phone's back key. */
  onBack: () => boolean | void;
  children: ReactNode;
};

/**
 * What came of a purchase. In its first second neither a press nor the back key leads away: they were meant for the page
 * before. Only then is it read; whatever takes its place earlier, Home opens it again.
 */
export function Receipt({ purchase, order, onBack, children }: Props) {
  const isSeen = useSeen();
  useBackGuard(() => !isSeen || onBack());
  useEffect(() => {
    if (isSeen && purchase) void markRead(purchase, order);
  }, [isSeen, purchase, order]);
  return (
    <View style={styles.page}>
      {children}
      {!isSeen && <View style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
