/*
 * Shows one page with a multi-line text field and a foot button that goes back; the text lives in
 * the component's own state and goes with it on unmount.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { NextButton } from '../../../components/buttons/NextButton';
import { useGoBack } from '../../../components/buttons/useGoBack';
import { TextField } from '../../../components/inputs/TextField';
import { CommonHeader } from '../../../components/layout/CommonHeader';
import { Container } from '../../../components/layout/Container';
import { PageFoot } from '../../../components/layout/PageFoot';

/** A sketch of asking for the reason before the doctor is chosen: nothing leads here, and nothing is kept or sent. */
export function ReasonConsultLater() {
  const goBack = useGoBack();
  // Starts as an empty string rather than undefined, so the field is controlled from the first
  // render on. What is typed comes back through onChangeText and is shown from here.
  const [reason, setReason] = useState('');
  return (
    <BaseScreen enableInactivity>
      <CommonHeader title="Consult later" />
      <Container>
        <View style={{ paddingVertical: space(4) }}>
          <TextField label="What is your reason for consultation?" multiline autoComplete="off" value={reason} onChangeText={setReason} />
        </View>
      </Container>
      <PageFoot>
        <NextButton title="Back" onPress={goBack} />
      </PageFoot>
    </BaseScreen>
  );
}
