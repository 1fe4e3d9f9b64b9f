/*
 * Shows a bottom sheet with one row for each source the caller offers. A press on a row passes its
 * id to the function from useFileSources, which gets the file, checks it and reports to the caller
 * through the same options. The sheet holds no state: the caller owns open and changes it in
 * onClose.
 */
import { StyleSheet, View } from 'react-native';

import { attachmentClip, camera, uploadFile, videoIcon } from '../../assets/images/images';
import { space } from '../../assets/tokens';
import { Press } from '../buttons/Press';
import { BottomSheetModalWithBackDrop } from '../overlays/BottomSheetModalWithBackDrop';
import { CloseCross } from '../overlays/CloseCross';
import { Picture } from '../Picture';
import { Text } from '../Text';
import { useFileSources, type FileSource, type FileSourceOptions } from './useFileSources';

/**
 * The Record type demands a picture for every source, so a new FileSource won't compile until it
 * has one here.
 */
const pictures: Record<FileSource, number> = { take_photo: camera, take_video: videoIcon, upload_photos: uploadFile, select_files: attachmentClip };

type Props = FileSourceOptions & {
  open: boolean;
  title: string;
  choices: readonly { id: FileSource; title: string }[];
};

/** Asks where a file comes from, fetches it and hands it over. Each kind of form has its own choices and limits. */
export function AttachmentSheet({ open, title, choices, ...options }: Props) {
  const fetchFrom = useFileSources(options);
  // The height is 84 plus 52 a row, with room for at least three rows: two or three choices give
  // 240, four give 292. Index -1 is passed on as closing.
  return (
    <BottomSheetModalWithBackDrop open={open} snapPoints={[84 + 52 * Math.max(3, choices.length)]} onChange={(index) => index === -1 && options.onClose()} label={title}>
      <View style={styles.head}>
        <Text role="heading" font="Gilroy-Bold" size="xl">
          {title}
        </Text>
        <CloseCross onPress={options.onClose} />
      </View>
      {choices.map((choice) => (
        <Press key={choice.id} onPress={() => fetchFrom(choice.id)} feedback="light" style={styles.row}>
          <Picture source={pictures[choice.id]} width={28} height={28} />
          <Text font="Gilroy-Bold" size="lg">
            {choice.title}
          </Text>
        </Press>
      ))}
    </BottomSheetModalWithBackDrop>
  );
}

/**
 * The row's height of 52 is also counted in the snap point above; change both together.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingLeft: space(5), paddingRight: space(2) },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(4), height: 52, paddingHorizontal: space(5) },
});
