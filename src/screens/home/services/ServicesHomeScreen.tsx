/*
 * Stacks three cards, each of which logs its tap and then goes its own way. Consultation hands
 * over to the parent, Pharmacy checks the delivery location and navigates with the answer, and
 * Diagnostics opens a dialog that can lead to a chat ticket. The dialog's visibility is the one
 * piece of state declared here; the location comes in through delivery.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { consultation, diagnostic, diagnosticIcon, pharmacy } from '../../../assets/images/images';
import { useAction } from '../../../components/useAction';
import { logEvent } from '../../../services/AnalyticsLogger';
import { useBookViaChat } from '../../../components/support/useBookViaChat';
import type { useDefaultLocation } from '../../../services/useDefaultLocation';
import { HomeCard } from './HomeCard';
import { OtherServicesModal } from './OtherServicesModal';

const log = (event: string, definition: string) => logEvent(event, { event_definition: definition });

type Props = { delivery: ReturnType<typeof useDefaultLocation>; onConsultation: () => void };

/** The three everyday services. */
export function ServicesHomeScreen({ delivery, onConsultation }: Props) {
  const navigation = useNavigation();
  const [showsDiagnostics, setShowsDiagnostics] = useState(false);
  const { createBookViaChatTicket } = useBookViaChat();

  function consult() {
    log('home_consultation_top', 'Consultation top link in home screen tapped');
    onConsultation();
  }

  const shop = useAction(
    async () => {
      // Logged before the check, so the tap is counted even if the check fails.
      log('home_pharmacy_top', 'Pharmacy top link in home screen tapped');
      const { visible, headerText } = await delivery.check();
      // Handed back as a function and not called here, which leaves it to useAction to run the
      // navigation.
      return () => navigation.navigate('Pharmacy', { hasDefaultLocation: visible, modalHeaderText: headerText });
    },
    { spinner: delivery.isUnknown },
  );

  function diagnose() {
    log('home_diagnostic_top', 'Diagnostics top link in home screen tapped');
    setShowsDiagnostics(true);
  }

  // Serves the dialog's own closing only, so the close event stands for people who didn't go on.
  function close() {
    setShowsDiagnostics(false);
    log('modal_diagnostic_close', 'Diagnostics services in modal tapped close');
  }

  // Sets the state directly, because close() would log a dismissal. The ticket isn't awaited, so
  // the dialog goes away at once.
  function goOn() {
    setShowsDiagnostics(false);
    void createBookViaChatTicket('diagnostics');
  }

  return (
    <View style={styles.column}>
      <HomeCard title="Consultation" subtitle="Find a Doctor" picture={consultation} onPress={consult} />
      <HomeCard title="Pharmacy" subtitle="Buy Medicines" picture={pharmacy} isNew onPress={shop.run} />
      <HomeCard title="Diagnostics" subtitle="Book Laboratory Service" picture={diagnostic} isNew onPress={diagnose} />
      <OtherServicesModal
        show={showsDiagnostics}
        setShow={close}
        serviceTitle="Diagnostics via Chat"
        txt="Get screened for any signs of health issues."
        servicesAvail={'CBC with platelet, HBA1C, Lipid Profile, FBS,\nUrinalysis, and more.'}
        serviceImg={diagnosticIcon}
        onContinue={goOn}
      />
    </View>
  );
}

/**
 * Three cards of 64 make 192; the 26 left of 218 become two gaps of 13. TalkToOurDoctor has the
 * same width and height, so a change here must be made there too if they are to match.
 */
const styles = StyleSheet.create({ column: { width: '48%', height: 218, justifyContent: 'space-between' } });
