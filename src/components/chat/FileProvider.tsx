/*
 * Shows a sent document as a card with its label, and decides on a press where the document opens.
 * The address is tested first: one on the web goes to `outside`, whoever sent it. Any other
 * address must belong to an own message and still count as picked; then a PDF goes to the in-app
 * viewer, and other types are offered to the phone's apps.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import type { ChatMessage } from '../../platform/chat/chat';
import { files } from '../../platform/files';
import type { LocalFile } from '../../platform/files/file';
import { outside } from '../../platform/outside';
import { isWebAddress } from '../../utils/addresses';
import { Press } from '../buttons/Press';
import { Icon } from '../Icon';
import { toastFailure } from '../overlays/toast';
import { Text } from '../Text';

type Props = { file: NonNullable<ChatMessage['file']>; label: string; /** It was sent from this phone: it may still lie here. */ isOwn: boolean };

/** A document that was sent: it opens outside the app. One that still lies on the phone opens here, if the app can show it. */
export function FileProvider({ file: { url, type }, label, isOwn }: Props) {
  const navigation = useNavigation();

  async function open() {
    // Stands before the ownership test, so an own document that already has a web address opens
    // like anybody else's.
    if (isWebAddress(url)) return void outside.open(url);
    // An address that is neither on the web nor a picked file of this phone leads nowhere: the
    // press ends silently.
    if (!isOwn || !files.isPicked(url)) return undefined;
    if (type === 'application/pdf') return navigation.navigate('AttachmentViewer', { imageUrl: url, title: label, isPicked: true });
    if (!(await files.offer({ uri: url, type: type as LocalFile['type'] }))) toastFailure('No app on this phone opens this file.');
    return undefined;
  }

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
