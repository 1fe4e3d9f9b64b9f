/*
 * Stands between a changed form and the way back. The arrow and the back key both raise the same
 * question, and only its Yes goes back. The caller must draw the returned question, or nothing
 * appears.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { DialogCard } from './DialogCard';
import { useBackGuard } from './useBackGuard';

/** Asks before a form is left whose entries would be lost. `leave` is for its arrow; the phone's back key asks by itself. */
export function useLeaveQuestion(isChanged: boolean) {
  const navigation = useNavigation();
  const [asking, setAsking] = useState(false);

  function leave() {
    if (isChanged) setAsking(true);
    else navigation.goBack();
  }

  useBackGuard(() => {
    if (isChanged) setAsking(true);
    // True keeps the key here while the question shows; false, for an unchanged form, lets it
    // through.
    return isChanged;
  });

  return { leave, question: <UnSavedChanges visible={asking} setVisible={setAsking} /> };
}

function UnSavedChanges({ visible, setVisible }: { visible: boolean; setVisible: (visible: boolean) => void }) {
  const navigation = useNavigation();
  const stay = () => setVisible(false);

  function leave() {
    // Takes the question down first, so it isn't left open over the page that follows.
    stay();
    navigation.goBack();
  }

  return (
    <DialogCard
      open={visible}
      onClose={stay}
      title="Leave Page?"
      text="You have unsaved changes. Are you sure you want to leave this page?"
      sideBySide
      buttons={[
        { label: 'No', plain: true, onPress: stay },
        { label: 'Yes', onPress: leave },
      ]}
    />
  );
}
