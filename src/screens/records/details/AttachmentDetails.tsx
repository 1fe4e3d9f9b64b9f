/*
 * Lists an encounter's attachments, each with a press area that opens the viewer and a separate
 * button that downloads the file. The attachments come in as a prop, and both actions work from
 * the item's `url`.
 */
import { useNavigation } from '@react-navigation/native';
import { FlatList, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { DownloadLogo } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Icon } from '../../../components/Icon';
import { HeaderButton } from '../../../components/layout/HeaderButton';
import { EmptyRequest } from '../../../components/lists/EmptyRequest';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { handleDownload } from '../../../utils/fileUtils';
import { type Attachment, isPdf } from './sections';

/** The files that went to the doctor. */
export function AttachmentDetails({ attachments }: { attachments: Attachment[] }) {
  // An empty array gets the explanation in place of the list.
  if (!attachments.length) return <EmptyRequest title="No attachments found" desc="Files sent to the doctor for this encounter will be shown here." />;
  // The url serves as the key, so it has to be unique within the list.
  return <FlatList data={attachments} keyExtractor={({ url }) => url} renderItem={({ item }) => <AttachmentItem {...item} />} contentContainerStyle={styles.list} />;
}

function AttachmentItem(attachment: Attachment) {
  // The attachment is also kept whole because isPdf takes the entire object, not a single field.
  const { name, date, size, url } = attachment;
  const navigation = useNavigation();
  // A PDF gets an icon, as its url can't be drawn as a thumbnail; other files are drawn from their
  // url. The download button sits beside the Press, not inside it, so downloading doesn't open the
  // viewer too.
  return (
    <View style={styles.row}>
      <Press onPress={() => navigation.navigate('AttachmentViewer', { imageUrl: url, title: name })} feedback="light" style={styles.file}>
        <View style={styles.picture}>
          {isPdf(attachment) ? <Icon name="pdf" size={26} color={Colors.secondaryBlack} /> : <Picture source={url} width={38} height={40} contentFit="cover" />}
        </View>
        <View style={styles.texts}>
          <Text font="Gilroy-Bold" numberOfLines={1}>
            {name}
          </Text>
          <Text size="xs" color={Colors.secondaryBlack}>{`${date} | ${size}`}</Text>
        </View>
      </Press>
      <HeaderButton label={`Download ${name}`} onPress={() => handleDownload(url)}>
        <Picture source={DownloadLogo} width={16} height={16} />
      </HeaderButton>
    </View>
  );
}

/**
 * `overflow: 'hidden'` clips the thumbnail to the rounded corners. The `flex: 1` on `file` and
 * `texts` leaves the download button its room, and a long name is cut to one line.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: space(5), paddingVertical: space(3) },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(4) },
  file: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space(3), minHeight: 60 },
  picture: { width: 38, height: 40, alignItems: 'center', justifyContent: 'center', overflow: 'hidden', borderRadius: 6, backgroundColor: Colors.lightGray },
  texts: { flex: 1, gap: 2 },
});
