import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '../../../assets/tokens';
import { BackButton } from '../../../components/buttons/BackButton';

type Props = {
  /** In place of going one screen back. */
  onBack?: () => void;
  /** What stands beside the arrow. */
  children?: ReactNode;
};

/** The top of the pharmacy's pages: the arrow stays in its place from page to page. */
export const TopRow = ({ onBack, children }: Props) => (
  <View style={styles.row}>
    <BackButton icon="arrowBack" size="lg" onPress={onBack} />
    {children}
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: space(4), paddingVertical: 6 } });
