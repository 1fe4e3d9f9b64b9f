/*
 * Puts a dialog about the password between a press on download and the download itself. A page
 * calls download with a section's id and renders notice somewhere in its tree; without that the
 * press has no visible effect. The id held in state is also what opens the dialog, and confirming
 * exchanges it for a fresh address.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { ActionButtons } from '../../../components/buttons/ActionButtons';
import { CenterModal } from '../../../components/overlays/CenterModal';
import { Text } from '../../../components/Text';
import { useAction } from '../../../components/useAction';
import { handleDownload } from '../../../utils/fileUtils';
import { documentAddress } from './useRecord';

/** Signed documents are locked: who takes one away is told what opens it. A document goes by its section's id. */
export function useDownloadNotice() {
  // Undefined means closed, so there is no separate flag that could disagree with the id.
  const [wanted, want] = useState<string>();
  const close = () => want(undefined);

  const { run: onDownload } = useAction(async () => {
    // Closing first takes the dialog away before the request starts. The id survives it: wanted is
    // a constant of the render that made this function, so the next line still reads the old
    // value.
    close();
    const address = await documentAddress(wanted);
    return () => handleDownload(address);
  });

  // The state setter itself serves as download. Calling it with undefined, for a section that
  // isn't there, leaves the dialog closed.
  return {
    download: want,
    notice: (
      <CenterModal
        show={wanted !== undefined}
        setShow={close}
        content={
          <View style={styles.notice}>
            <Text size="md" color={Colors.secondaryBlack} align="center">
              Please use the patient&apos;s birthday as password (MMDDYYYY)
            </Text>
            <ActionButtons
              sideBySide
              actions={[
                { label: 'Cancel', onPress: close },
                { label: 'Download', plain: true, onPress: onDownload },
              ]}
            />
          </View>
        }
      />
    ),
  };
}

const styles = StyleSheet.create({ notice: { gap: space(6), maxWidth: 340, padding: space(4) } });
