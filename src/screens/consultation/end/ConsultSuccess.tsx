import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { consultNotYetComplete, consultSuccess, DoctorNoShow } from '../../../assets/images/images';
import { radii, space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { ConciergeButton } from '../../../components/header/ConciergeButton';
import { ResultPage } from '../../../components/layout/ResultPage';
import { Press } from '../../../components/buttons/Press';
import { CloseCross } from '../../../components/overlays/CloseCross';
import { useBackGuard } from '../../../components/overlays/useBackGuard';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { goHome } from '../../../navigation/navigationRef';
import { useParams } from '../../../navigation/useParams';
import { EventStatus } from '../../../utils/enumerations';
import { lineSlop } from '../../../utils/hitSlop';
import { useProceed } from '../receipt/useProceed';
import { NO_SHOW } from '../stage';
import { useConsultation } from '../useConsultation';

/** The end of every consultation. */
export function ConsultSuccess() {
  const navigation = useNavigation();
  const { eventId, eventStatus } = useParams('ConsultSuccess');
  const { event, stage } = useConsultation(eventId, 0);
  const room = useProceed(event, stage);
  useBackGuard(() => true);

  if (eventStatus === EventStatus.DOCTOR_NO_SHOW || stage === 'noShow') {
    return (
      <BaseScreen>
        <ResultPage
          left={<CloseCross onPress={goHome} />}
          right={<ConciergeButton size="7" />}
          picture={DoctorNoShow}
          pictureSize={119}
          title="Doctor no show"
          text={NO_SHOW}
          buttons={[{ label: 'Back to home page', onPress: goHome }]}
        />
      </BaseScreen>
    );
  }
  // Whoever has left by mistake finds the way back while the doctor is still there.
  const isGoingOn = event !== undefined && (stage === 'open' || stage === 'waiting');
  const goBack = () => (navigation.canGoBack() ? navigation.goBack() : void room.run());
  return (
    <BaseScreen>
      <ResultPage
        left={<CloseCross onPress={goHome} />}
        right={<ConciergeButton size="7" />}
        picture={consultSuccess}
        pictureSize={119}
        title="Consultation Success"
        text="Thank you for choosing our service. We will notify you when the doctor completed your health record"
        buttons={[
          { label: 'Write Feedback', onPress: () => navigation.navigate('Ratings', { eventId }) },
          { label: 'Back to home page', plain: true, onPress: goHome },
        ]}
      >
        {isGoingOn && (
          <View style={styles.reminder}>
            <Picture source={consultNotYetComplete} width={44} height={44} />
            <View style={styles.texts}>
              <Text>If the consultation is not yet complete, you may go back to consultation room</Text>
              <Press role="link" onPress={goBack} disabled={room.busy !== false} hitSlop={lineSlop}>
                <Text font="Gilroy-Bold" color={Colors.primary}>
                  Go back to consultation rooms
                </Text>
              </Press>
            </View>
          </View>
        )}
      </ResultPage>
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  reminder: { flexDirection: 'row', alignItems: 'center', gap: space(3), padding: space(4), borderRadius: radii.card, backgroundColor: Colors.bgWarning },
  texts: { flex: 1, gap: space(1) },
});
