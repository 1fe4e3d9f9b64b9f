/*
 * Gathers the patient, the reason, the files and the wish for a medical certificate, then sends
 * them to reserve the consultation. What is entered lives in useEntries, and the hooks for family
 * and attachments read from it and write back through `enter`. The reservation itself sits in
 * Reservation.store, outside the screen, so leaving has to deal with it: a general consultation's
 * is forgotten, while a specialist's own one makes the screen ask first.
 */
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSnapshot } from 'valtio';

import { greys, space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { ConsultationButton } from '../../../components/buttons/ConsultationButton';
import { useGoBack } from '../../../components/buttons/useGoBack';
import { creditText } from '../../../components/consultations/ServiceItem';
import { ConciergeButton } from '../../../components/header/ConciergeButton';
import { TextField } from '../../../components/inputs/TextField';
import { CommonHeader } from '../../../components/layout/CommonHeader';
import { pageMargin } from '../../../components/layout/Container';
import { FormScroll } from '../../../components/layout/FormScroll';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import type { SheetHandle } from '../../../components/overlays/sheetProps';
import { useBackGuard } from '../../../components/overlays/useBackGuard';
import { FamilySheet } from '../../../components/people/FamilySheet';
import { PersonCard } from '../../../components/people/PersonCard';
import { useFamily } from '../../../components/people/useFamily';
import { Text } from '../../../components/Text';
import { useAction } from '../../../components/useAction';
import { useScreen } from '../../../components/useScreen';
import { useParams } from '../../../navigation/useParams';
import { showAlert } from '../../../platform/alert';
import { logEvent } from '../../../services/AnalyticsLogger';
import { NotNoted, Reservation } from '../../../services/consultations/reservation';
import { kindOf } from '../../../services/consultations/services';
import { EventService } from '../../../utils/enumerations';
import { errorText } from '../../../utils/errorText';
import { peso } from '../../../utils/money';
import { PriceFoot } from '../parts/PriceFoot';
import { CancelOnDemandReservationModal } from '../reservation/CancelOnDemandReservationModal';
import { useCancelReservation } from '../reservation/useCancelReservation';
import { Attachments } from './Attachments';
import { MedCertEnabled } from './MedCertEnabled';
import { useAttachments } from './useAttachments';
import { useEntries } from './useEntries';
import { useMedCert } from './useMedCert';
import { useRequest } from './useRequest';

/** Who is ill, and with what: reserves the consultation and goes on to its payment. */
export function ChiefComplaint() {
  useScreen();
  const navigation = useNavigation();
  const goBack = useGoBack();
  const params = useParams('ChiefComplaint');
  const { service } = params;
  // Decides what leaving does: 'general' drops the held reservation in the effect below,
  // 'specialist' asks about it in `leave`.
  const kind = kindOf(service.type);
  // `enter` takes just the field that changed, such as { reason: text }, so each input can report
  // without knowing the others.
  const { patient, reason, files, wantsMedCert, enter } = useEntries(params);
  // The choice is a pair of value and setter, which keeps the chosen patient among the other
  // entries and not in a second place.
  const { person, pick, pickAdded, people, failure, whoever } = useFamily({ choice: [patient, (chosen) => enter({ patient: chosen })] });
  const attachments = useAttachments(files, (attached) => enter({ files: attached }));
  // The certificate's price, or undefined when there is none to offer. Undefined hides the section
  // and keeps the wish out of both the request and the price.
  const certificate = useMedCert(params.doctorId, service.type);
  const sheet = useRef<Pick<SheetHandle, 'present'>>(null);
  // A snapshot, so the screen renders again when a reservation is made or dropped and `leave`
  // decides by the present one.
  const { held } = useSnapshot(Reservation.store);
  // `reserved` is the event this form has reserved. It is compared with the held one, so that a
  // reservation from another doctor's form does not raise the question here.
  const { reserved, send } = useRequest(params);
  const cancelling = useCancelReservation(goBack);

  // Whoever is on duty waits for nobody: that reservation can be paid later, from the activities.
  useEffect(() => {
    if (kind !== 'general') return undefined;
    // Runs when the screen is unmounted or the kind changes, not when the form is merely covered
    // by another screen.
    return () => {
      // Read from the store at the moment of leaving. The snapshot's `held` would be the one from
      // the render in which the effect started, most likely before anything was reserved.
      const { held: left } = Reservation.store;
      if (left) Reservation.forget(left.eventId);
    };
  }, [kind]);

  // One that was left with another doctor is not this form's.
  const leave = () => (kind === 'specialist' && held && held.eventId === reserved ? cancelling.ask('leave') : goBack());
  // The same function as the header's back button, so both ways out ask about a held reservation.
  useBackGuard(leave);

  const proceed = useAction(
    async () => {
      // Not awaited, so the reservation does not wait for the analytics.
      void logEvent('consult_checkout', { event_definition: 'user proceed to checkout' });
      // Stops before `send`, so nothing is reserved for this type.
      if (service.type === EventService.ON_DEMAND_VOICE_GP) return showAlert({ title: 'Feature coming soon' });
      // `whoever` is awaited for the patient's id, so sending does not depend on the family having
      // loaded by the time of the tap. The certificate is asked for only if it is both wanted and
      // on offer: a wish entered earlier must not order one that is not there.
      return send({ userId: await whoever(), reason, attachments: files, medicalCertificate: wantsMedCert && certificate !== undefined });
    },
    {
      spinner: false,
      saves: true,
      // NotNoted has its own title because it concerns the certificate alone; all other failures
      // share the general one.
      onFailure: (error) => showAlert({ title: error instanceof NotNoted ? 'Failed to update medical certificate' : 'Error Consultation details', message: errorText(error) }),
    },
  );

  // Compared with false because `busy` may hold more than a plain yes or no; whatever is not false
  // locks the button.
  const isBusy = proceed.busy !== false;
  // The space at the end belongs to the sentence it is put into, which goes on with 'may assess
  // you'. The test ignores case, so 'Mental Health' matches as well.
  const whom = /mental/i.test(service.serviceName ?? '') ? 'Mental Health Counselor ' : 'doctor ';
  // Number() makes this a sum, where + on two strings would join them: '500' and '150' give 650,
  // not '500150'. A missing price counts as 0, and the certificate is added only while it is
  // wanted.
  const price = Number(service.price ?? 0) + (wantsMedCert ? Number(certificate ?? 0) : 0);

  // Continue needs a reason and is disabled while the action runs, so a second tap cannot send the
  // same request again.
  return (
    <BaseScreen enableInactivity>
      <CommonHeader title="Consultation Details" progress={50} customFunction={leave} right={<ConciergeButton size="7" />} />
      <KeyboardAvoidingWrapper scrollable={false}>
        <FormScroll contentContainerStyle={styles.page}>
          <Question title="Who is this consultation for?">
            <PersonCard person={person} about={person?.isPrimary ? 'Primary' : 'Dependent'} onPress={() => sheet.current?.present()} feedback="dim" />
          </Question>
          <Question title="What is your reason for consultation?" about={`Please indicate your reason for consultation so that your ${whom}may assess you ahead of time`}>
            <TextField label="Reason for consultation" hideLabel multiline minHeight={120} autoComplete="off" value={reason} onChangeText={(text) => enter({ reason: text })} />
          </Question>
          {certificate !== undefined && <MedCertEnabled price={certificate} wanted={wantsMedCert} onChange={(wanted) => enter({ wantsMedCert: wanted })} />}
          <Question title="Upload file if any" aside=" (Optional)" about="Prescription, Referrals, Diagnostics, etc...">
            <Attachments {...attachments} />
          </Question>
        </FormScroll>
        <PriceFoot price={peso(price)} about={service.alias} credit={creditText(service.credit)}>
          <ConsultationButton onPress={proceed.run} disabled={reason === '' || isBusy}>
            {isBusy ? 'Please wait' : 'Continue'}
          </ConsultationButton>
        </PriceFoot>
      </KeyboardAvoidingWrapper>
      <FamilySheet
        ref={sheet}
        title="Select Patient"
        people={people}
        failure={failure}
        onSelect={pick}
        onAdd={() => {
          pickAdded();
          navigation.navigate('DependentsForm', { state: 'Add' });
        }}
      />
      <CancelOnDemandReservationModal {...cancelling.modal} />
    </BaseScreen>
  );
}

/**
 * `aside` is nested in the title's text and so runs on in the same line, in grey; `about` gets a
 * line of its own. Either can be left out.
 */
function Question({ title, aside, about, children }: { title: string; aside?: string; about?: string; children: ReactNode }) {
  return (
    <View style={styles.question}>
      <View>
        <Text role="heading" font="Gilroy-Bold" size="lg">
          {title}
          {aside && <Text color={greys['gray.500']}>{aside}</Text>}
        </Text>
        {about && <Text color={greys['gray.500']}>{about}</Text>}
      </View>
      {children}
    </View>
  );
}

/**
 * The gap between questions is wider than the one inside a question, which keeps each title
 * visibly with its own input.
 */
const styles = StyleSheet.create({
  page: { gap: space(7), paddingHorizontal: pageMargin, paddingTop: space(4), paddingBottom: space(6) },
  question: { gap: space(3) },
});
