import { ActivityIndicator, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { Colors } from '../../assets/colors';
import { LONGER } from '../../stores/LoadingStore';
import { Picture } from '../Picture';
import { Text } from '../Text';
import type { Busy } from '../useAction';
import { Press, type PressProps } from './Press';

export type PillProps = Omit<PressProps, 'children'> & {
  title?: string;
  /** Before the label. */
  icon?: number;
  /** Shows a spinner in place of the label; one that takes long says so. */
  loading?: Busy;
  fontColor?: string;
  bg?: string;
  /** Almost square corners instead of a full pill. */
  bordered?: boolean;
  padders?: boolean;
  style?: StyleProp<ViewStyle>;
};

type Props = PillProps & { fontColor: string; paddingVertical: number };

/** A pill as high as its label and padding. The label keeps its room under the spinner. */
export function PaddedPill({ title = '', icon, loading = false, fontColor, bg = Colors.white, bordered = false, padders = false, paddingVertical, style, ...rest }: Props) {
  return (
    <Press
      aria-label={title}
      aria-busy={loading !== false}
      {...rest}
      style={[styles.pill, { paddingVertical, paddingHorizontal: padders ? 50 : icon ? 12 : 0, borderRadius: bordered ? 2 : 100, backgroundColor: bg }, style]}
    >
      {icon ? <Picture source={icon} width={24} height={24} style={styles.icon} /> : null}
      <Text font="Gilroy-Bold" size="md" color={fontColor} align="center" style={[styles.label, loading === true && styles.hidden]}>
        {loading === 'long' ? LONGER : title}
      </Text>
      {loading === true && <ActivityIndicator size="small" color={fontColor} style={StyleSheet.absoluteFill} />}
    </Press>
  );
}

const styles = StyleSheet.create({
  pill: { flexDirection: 'row', minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  icon: { flexShrink: 0 },
  label: { flexShrink: 1, paddingHorizontal: 5 },
  hidden: { opacity: 0 },
});
