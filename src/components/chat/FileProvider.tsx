import { StyleSheet } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { outside } from '../../platform/outside';
import { Press } from '../buttons/Press';
import { Icon } from '../Icon';
import { Text } from '../Text';
import { isWebAddress } from './links';

type Props = { url: string; label: string; /** It was sent from this phone: it may still lie here. */ isOwn: boolean };

/** A document that was sent. It opens outside the app. */
export function FileProvider({ url, label, isOwn }: Props) {
  const open = () => void ((isOwn || isWebAddress(url)) && outside.open(url));
  return (
    <Press role="link" aria-label={label} onPress={open} style={styles.card}>
      <Icon name="download" size={25} color={Colors.secondaryBlack} />
      <Text font="Gilroy-Bold" color={Colors.secondaryBlack} numberOfLines={2} style={styles.label}>
        {label}
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(2),
    minHeight: 48,
    paddingHorizontal: space(4),
    paddingVertical: space(3),
    borderRadius: 16,
    backgroundColor: '#ECF2FC',
  },
  label: { flexShrink: 1 },
});
