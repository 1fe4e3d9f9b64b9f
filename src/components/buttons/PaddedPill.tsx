import type { ReactNode } from 'react';
import { ActivityIndicator, type StyleProp, type ViewStyle } from 'react-native';

import { Colors } from '../../assets/colors';
import { Press, type PressProps } from './Press';

export type PillProps = Omit<PressProps, 'children'> & {
  title?: string;
  /** Shows a spinner in place of the label. */
  loading?: boolean;
  fontColor?: string;
  bg?: string;
  /** Almost square corners instead of a full pill. */
  bordered?: boolean;
  padders?: boolean;
  style?: StyleProp<ViewStyle>;
};

type Props = Omit<PillProps, 'fontColor'> & { paddingVertical: number; label: ReactNode };

export function PaddedPill({ title = '', loading = false, bg = Colors.white, bordered = false, padders = false, paddingVertical, label, style, ...rest }: Props) {
  return (
    <Press
      aria-label={title}
      aria-busy={loading}
      {...rest}
      style={[
        {
          minHeight: 48,
          paddingVertical,
          paddingHorizontal: padders ? 50 : 0,
          alignItems: 'center',
          justifyContent: 'center',
          borderRadius: bordered ? 2 : 100,
          backgroundColor: bg,
        },
        style,
      ]}
    >
      {loading ? <ActivityIndicator size="small" color={bg === Colors.white ? Colors.primary : Colors.white} /> : label}
    </Press>
  );
}
