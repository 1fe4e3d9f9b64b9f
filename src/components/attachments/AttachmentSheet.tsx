import { Pressable, StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { attachmentClip, camera, uploadFile } from '../../assets/images/images';
import { space } from '../../assets/tokens';
import { BottomSheetModalWithBackDrop } from '../overlays/BottomSheetModalWithBackDrop';
import { CloseCross } from '../overlays/CloseCross';
import { Picture } from '../Picture';
import { Text } from '../Text';
import { useFileSources, type FileSource, type FileSourceOptions } from './useFileSources';

const pictures: Record<FileSource, number> = { take_photo: camera, upload_photos: uploadFile, select_files: attachmentClip };

type Props = FileSourceOptions & {
  open: boolean;
  title: string;
  choices: readonly { id: FileSource; title: string }[];
};

/** Asks where a file comes from, fetches it and hands it over. Each kind of form has its own choices and limits. */
export function AttachmentSheet({ open, title, choices, ...options }: Props) {
  const fetchFrom = useFileSources(options);
  return (
    <BottomSheetModalWithBackDrop open={open} snapPoints={[240]} onChange={(index) => index === -1 && options.onClose()} label={title}>
      <View style={styles.head}>
        <Text role="heading" font="Gilroy-Bold" size="xl">
          {title}
        </Text>
        <CloseCross onPress={options.onClose} />
      </View>
      {choices.map((choice) => (
        <Pressable
          key={choice.id}
          role="button"
          onPress={() => fetchFrom(choice.id)}
          style={({ pressed }) => [styles.row, pressed && styles.pressed]}
        >
          <Picture source={pictures[choice.id]} width={28} height={28} />
          <Text font="Gilroy-Bold" size="lg">
            {choice.title}
          </Text>
        </Pressable>
      ))}
    </BottomSheetModalWithBackDrop>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingLeft: space(5), paddingRight: space(2) },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(4), height: 52, paddingHorizontal: space(5) },
  pressed: { backgroundColor: Colors.lightGrayer },
});
