/*
 * Lists the files chosen for a consultation, each with a cross to remove it, and offers a button
 * for more. The files belong to useAttachments and come in as props; only whether the upload
 * options are open is kept here. The button asks for two permissions before it opens them.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import type { IconKey } from '../../../assets/icons';
import { radii, space } from '../../../assets/tokens';
import { UploadOptionsModal } from '../../../components/attachments/UploadOptionsModal';
import { Press } from '../../../components/buttons/Press';
import { Icon } from '../../../components/Icon';
import { CloseCross } from '../../../components/overlays/CloseCross';
import { Text } from '../../../components/Text';
import { useAction } from '../../../components/useAction';
import { cameraPermission, photosPermission } from '../../../platform/pickers';
import type { useAttachments } from './useAttachments';

/**
 * Partial, so that a lookup may come back undefined: a type not listed, such as image/png, gets
 * the defaultFile icon.
 */
const signs: Partial<Record<string, IconKey>> = { 'image/jpeg': 'jpg', 'application/pdf': 'pdf' };

/** The files to send along, and the way to more. */
export function Attachments({ files, add, remove }: ReturnType<typeof useAttachments>) {
  const [open, setOpen] = useState(false);
  // Whatever the answers: files can be chosen without.
  const attach = useAction(
    async () => {
      // Awaited one after the other, so the second question waits for the first answer. The catch
      // keeps a failed request from ending the action before the options open.
      await photosPermission.ask().catch(() => undefined);
      await cameraPermission.ask().catch(() => undefined);
      return () => setOpen(true);
    },
    { spinner: false },
  );
  return (
    <View style={styles.files}>
      {files.map(({ uri, name, type }) => (
        <View key={uri} style={styles.file}>
          <Icon name={signs[type] ?? 'defaultFile'} size={22} color={Colors.primary} />
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          <CloseCross label={`Remove ${name}`} onPress={() => remove(uri)} />
        </View>
      ))}
      <Press onPress={attach.run} style={styles.button}>
        <Icon name="attachment" size={18} />
        <Text font="Gilroy-Bold">Attach Files</Text>
      </Press>
      <UploadOptionsModal
        open={open}
        onClose={() => setOpen(false)}
        onFileSelect={(file) => {
          // One choice closes the options; a further file takes another tap on Attach Files.
          setOpen(false);
          add(file);
        }}
      />
    </View>
  );
}

/**
 * The name takes the room left between icon and cross and is cut to one line, so a long one cannot
 * push the cross out of the row.
 */
const styles = StyleSheet.create({
  files: { gap: space(2) },
  file: { flexDirection: 'row', alignItems: 'center', gap: space(2), minHeight: 48, paddingLeft: space(3), borderRadius: radii.card, backgroundColor: Colors.lightGrayer },
  name: { flex: 1 },
  button: { height: 45, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space(2), borderRadius: 45, backgroundColor: Colors.lighterGray },
});
