/*
 * Shows one saved ID through `IdPage` and adds two ways on, each behind a dialog of its own. The
 * pencil in the head opens `EditTip`, and agreeing there leaves for the form; the button in the
 * foot opens `ConfirmDelete`, which does the deleting itself. Both dialogs are driven by a boolean
 * held here, so they open and close independently.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import type { SavedId } from '../../graphql/SavedIdQueries';
import { fullName } from '../../utils/names';
import { wait } from '../../utils/wait';
import { BackButton } from '../buttons/BackButton';
import { TouchButton } from '../buttons/TouchButton';
import { Icon } from '../Icon';
import { HeaderButton } from '../layout/HeaderButton';
import { DialogCard } from '../overlays/DialogCard';
import { ConfirmDelete } from './ConfirmDelete';
import { DiscountNote } from './DiscountNote';
import { IdPage } from './IdPage';

const labels = { type: 'Id Type', owner: 'ID OWner' };

/** A saved ID, with the ways to change and to delete it. */
export function CardInfo({ document }: { document: SavedId }) {
  const navigation = useNavigation();
  const [tip, setTip] = useState(false);
  const [deleting, setDeleting] = useState(false);

  // The order matters: the tip is closed, the detail is left, and the form opens only after a
  // pause of 200 ms. Without the pause the form would be asked for while the detail is still on
  // its way out. The form gets the whole `document` to start from.
  async function edit() {
    setTip(false);
    navigation.goBack();
    // The detail closes first.
    await wait(200);
    navigation.navigate('SavedIdsForm', { document });
  }

  // An ID without a `userId` is taken as the holder's own and reads "You". With one, the full name
  // is shown, and "You" again if that name comes out empty.
  return (
    <IdPage
      card={document}
      owner={document.userId ? fullName(document.firstName, document.middleName, document.lastName) || 'You' : 'You'}
      labels={labels}
      head={
        <View style={styles.head}>
          <BackButton icon="back_arrow" size="md" title={document.description ?? ''} />
          <HeaderButton label="Edit" onPress={() => setTip(true)}>
            <Icon name="edit" size={24} color={Colors.black} />
          </HeaderButton>
        </View>
      }
      note={<DiscountNote />}
    >
      <TouchButton title="Delete ID" bg={Colors.lighterRed} fontColor={Colors.danger} onPress={() => setDeleting(true)} />
      <EditTip visible={tip} setVisible={setTip} onUserAgreed={edit} />
      <ConfirmDelete visible={deleting} setVisible={setDeleting} document={document} />
    </IdPage>
  );
}

type TipProps = { visible: boolean; setVisible: (visible: boolean) => void; onUserAgreed: () => void };

/**
 * Agreeing calls `onUserAgreed` only; the dialog doesn't close itself then, which is why `edit`
 * begins with `setTip(false)`.
 */
const EditTip = ({ visible, setVisible, onUserAgreed }: TipProps) => (
  <DialogCard
    open={visible}
    onClose={() => setVisible(false)}
    cross
    title="Edit ID?"
    text="Editing your ID your requires to verify it again. Are you sure you want to edit?"
    buttons={[{ label: 'Okay, got it', onPress: onUserAgreed }]}
  />
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space(3) },
});
