/*
 * Lists institutions in a titled sheet that the parent opens through a ref. The parent's handle
 * can only present; closing upon a choice is done in here, before the chosen record goes to
 * onPress.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { ItemPicture } from '../../../components/lists/ItemPicture';
import type { SheetHandle } from '../../../components/overlays/sheetProps';
import { Text } from '../../../components/Text';
import type { InstitutionRecord } from '../../../graphql/doctorRecords';
import { TitledSheet } from '../../../components/overlays/TitledSheet';

type Props = {
  ref?: Ref<Pick<SheetHandle, 'present'>>;
  title: string;
  data: InstitutionRecord[];
  onPress: (institution: InstitutionRecord) => void;
};

/** All institutions to choose from; a choice closes the sheet first. */
export function InstitutionListModal({ ref, title, data, onPress }: Props) {
  const sheet = useRef<SheetHandle>(null);
  // The sheet is looked up when present is called, not when the handle is made, so the empty
  // dependency list leaves nothing stale. Before the sheet is mounted the call does nothing.
  useImperativeHandle(ref, () => ({ present: () => sheet.current?.present() }), []);

  return (
    <TitledSheet ref={sheet} title={title} rows={data.length}>
      {data.length === 0 && <Text>No institution</Text>}
      {data.map((institution) => (
        <Press
          key={institution._id}
          style={styles.row}
          onPress={() => {
            // Must come before onPress, which may navigate: the sheet is then already told to
            // close when the next screen opens.
            sheet.current?.dismiss();
            onPress(institution);
          }}
        >
          <ItemPicture pictureUrl={institution.pictureUrl} size={50} />
          <Text font="Gilroy-Bold" size="xs" style={styles.name}>
            {institution.alias}
          </Text>
        </Press>
      ))}
    </TitledSheet>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 60, marginBottom: space(2) },
  name: { flex: 1 },
});
