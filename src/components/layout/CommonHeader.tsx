import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { useGoBack } from '../buttons/useGoBack';
import { Icon } from '../Icon';
import { Text } from '../Text';
import { HeaderButton } from './HeaderButton';

type Props = {
  title?: string;
  /** A small line under the title. */
  about?: string;
  /** Of a title beside the arrow. */
  titleSize?: number;
  /** The title on a line of its own, larger, under the arrow. */
  nextLine?: boolean;
  /** The title smaller, in the middle of the page. */
  centred?: boolean;
  /** White, above a page with another ground. */
  bar?: boolean;
  /** A cross in place of the arrow. */
  cross?: boolean;
  /** In place of going one screen back. */
  customFunction?: () => void;
  /** Per cent of the way through a flow; 0 shows no strip. */
  progress?: number;
  /** The end of the row. */
  right?: ReactNode;
};

/** The header of a flow's steps. */
export const CommonHeader = memo(function CommonHeader({ title = '', about, nextLine = false, centred = false, titleSize = centred ? 16 : 22, bar = false, cross = false, customFunction, progress = 0, right }: Props) {
  const goBack = useGoBack();
  return (
    <View style={[styles.header, bar && styles.bar]}>
      <View style={[styles.padded, bar && styles.low]}>
        <View style={styles.row}>
          <HeaderButton label={cross ? 'Close' : 'Go back'} onPress={customFunction ?? goBack}>
            <Icon name={cross ? 'cross' : 'backArrow'} size={space(7)} />
          </HeaderButton>
          <View style={styles.middle}>
            {!nextLine && title !== '' && (
              <Text role="heading" font="Gilroy-Bold" size={titleSize} align={centred ? 'center' : undefined} numberOfLines={1}>
                {title}
              </Text>
            )}
            {about ? (
              <Text size="xs" color={Colors.secondaryBlack} align={centred ? 'center' : undefined} numberOfLines={1}>
                {about}
              </Text>
            ) : null}
          </View>
          {right}
          {centred && !right && <View style={styles.end} />}
        </View>
        {nextLine && title !== '' && (
          <Text role="heading" font="Gilroy-Bold" size={26} style={styles.below}>
            {title}
          </Text>
        )}
      </View>
      {progress !== 0 && (
        <View role="progressbar" aria-label="Progress" aria-valuemin={0} aria-valuemax={100} aria-valuenow={progress} style={styles.strip}>
          <View style={[styles.filled, { width: `${progress}%` }]} />
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  header: { width: '100%', zIndex: 1 },
  bar: { backgroundColor: Colors.white },
  padded: { padding: space(3) },
  low: { paddingVertical: space(2) },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3), minHeight: 32 },
  middle: { flex: 1 },
  // As wide as the arrow.
  end: { width: 25 },
  below: { marginTop: space(3), marginLeft: space(1) },
  strip: { height: space(1.5), marginTop: space(2), backgroundColor: Colors.lighterGray },
  filled: { height: '100%', backgroundColor: Colors.primary },
});
