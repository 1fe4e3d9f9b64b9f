import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useRef, useState } from 'react';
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
import { useInFront } from '../../../navigation/useInFront';
import { useParams } from '../../../navigation/useParams';
import { showAlert } from '../../../platform/alert';
import { logEvent } from '../../../services/AnalyticsLogger';
import { filledIn } from '../../../services/consultations/checkoutParams';
import { planUsages } from '../../../services/consultations/planUsages';
import { NotNoted, Reservation } from '../../../services/consultations/reservation';
import { kindOf } from '../../../services/consultations/services';
import { isOpen } from '../../../services/consultations/waiting';
import { EventService } from '../../../utils/enumerations';
import { errorText } from '../../../utils/errorText';
import { peso } from '../../../utils/money';
import { PriceFoot } from '../parts/PriceFoot';
import { CancelOnDemandReservationModal } from '../reservation/CancelOnDemandReservationModal';
import { useCancelReservation } from '../reservation/useCancelReservation';
import { askAboutBegun, askAboutOpen } from './askAboutEarlier';
import { Attachments } from './Attachments';
import { MedCertEnabled } from './MedCertEnabled';
import { reservationRequest } from './requests';
import { useAttachments } from './useAttachments';
import { useMedCert } from './useMedCert';

/** Who is ill, and with what: reserves the consultation and goes on to its payment. */
export function ChiefComplaint() {
  useScreen();
  const navigation = useNavigation();
  const goBack = useGoBack();
  const params = useParams('ChiefComplaint');
  const { service } = params;
  const kind = kindOf(service.type);
  const { person, pick, pickAdded, people, failure, whoever } = useFamily();
  const [reason, setReason] = useState('');
  const [wantsMedCert, setWantsMedCert] = useState(false);
  const attachments = useAttachments();
  const certificate = useMedCert(params.doctorId, service.type);
  const sheet = useRef<Pick<SheetHandle, 'present'>>(null);
  const { held } = useSnapshot(Reservation.store);
  const [reserved, setReserved] = useState<string>();
  const cancelling = useCancelReservation(goBack);
  const inFront = useInFront();

  // Whoever is on duty waits for nobody: that reservation can be paid later, from the activities.
  useEffect(() => {
    if (kind !== 'general') return undefined;
    return () => {
      const { held: left } = Reservation.store;
      if (left) Reservation.forget(left.eventId);
    };
  }, [kind]);

  // One that was left with another doctor is not this form's.
  const leave = () => (kind === 'specialist' && held && held.eventId === reserved ? cancelling.ask('leave') : goBack());
  useBackGuard(leave);

  /** `isAnother`: beside what is paid, or may be. Gives the way on. */
  async function reserve(isAnother = false): Promise<() => void | Promise<void>> {
    const userId = await whoever();
    const medicalCertificate = wantsMedCert && certificate !== undefined;
    const { eventId, begun } = await Reservation.reserve(reservationRequest(params, { userId, reason, attachments: attachments.files }), medicalCertificate, isAnother);
    setReserved(eventId);
    const { doctorId, specializations, usageId, roomCode = '' } = params;
    if (usageId != null) await planUsages.add(eventId, usageId).catch(console.warn);
    const written = begun ? filledIn(begun.event) : { chiefComplaint: reason, documents: attachments.files, medicalCertificate };
    const goOn = () => navigation.navigate('Checkout', { eventId, service: begun && begun.event.service !== service.type ? { type: begun.event.service } : service, doctorId, usageId, roomCode, ...written, specializations: specializations ?? [] });
    const hasOtherCertificate = written.medicalCertificate !== medicalCertificate;
    const isOther = begun?.isOther || hasOtherCertificate;
    const withCertificate = hasOtherCertificate ? `, ${written.medicalCertificate ? 'with' : 'without'} a medical certificate` : '';
    const itsReason = `Its reason is “${written.chiefComplaint}”${withCertificate}.`;
    const isToAsk = begun?.isPaid ? isOpen(begun.event, begun.event.start) && (begun.isRead || isOther) : isOther && kind !== 'scheduled';
    if (begun && isToAsk) {
      return async () => {
        const answer = await (begun.isPaid ? askAboutOpen(begun.event, itsReason) : askAboutBegun(itsReason));
        if (answer === 'back') goOn();
        const next = answer === 'another' && (await reserve(true));
        if (next && (await inFront())) await next();
      };
    }
    if (!isOther) return goOn;
    return () =>
      showAlert({
        title: begun?.isPaid ? 'You have paid for this consultation already' : 'You have begun to pay for this consultation',
        message: `${itsReason} What you have just filled in isn’t sent.`,
        buttons: [{ text: 'Not now', style: 'cancel' }, { text: 'Go on to it', onPress: goOn }],
      });
  }

  const proceed = useAction(
    async () => {
      void logEvent('consult_checkout', { event_definition: 'user proceed to checkout' });
      if (service.type === EventService.ON_DEMAND_VOICE_GP) return showAlert({ title: 'Feature coming soon' });
      return reserve();
    },
    {
      spinner: false,
      saves: true,
      onFailure: (error) => showAlert({ title: error instanceof NotNoted ? 'Failed to update medical certificate' : 'Error Consultation details', message: errorText(error) }),
    },
  );

  const isBusy = proceed.busy !== false;
  const whom = /mental/i.test(service.serviceName ?? '') ? 'Mental Health Counselor ' : 'doctor ';
  const price = Number(service.price ?? 0) + (wantsMedCert ? Number(certificate ?? 0) : 0);

  return (
    <BaseScreen enableInactivity>
      <CommonHeader title="Consultation Details" progress={50} customFunction={leave} right={<ConciergeButton size="7" />} />
      <KeyboardAvoidingWrapper scrollable={false}>
        <FormScroll contentContainerStyle={styles.page}>
          <Question title="Who is this consultation for?">
            <PersonCard person={person} about={person?.isPrimary ? 'Primary' : 'Dependent'} onPress={() => sheet.current?.present()} feedback="dim" />
          </Question>
          <Question title="What is your reason for consultation?" about={`Please indicate your reason for consultation so that your ${whom}may assess you ahead of time`}>
            <TextField label="Reason for consultation" hideLabel multiline minHeight={120} autoComplete="off" value={reason} onChangeText={setReason} />
          </Question>
          {certificate !== undefined && <MedCertEnabled price={certificate} wanted={wantsMedCert} onChange={setWantsMedCert} />}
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

const styles = StyleSheet.create({
  page: { gap: space(7), paddingHorizontal: pageMargin, paddingTop: space(4), paddingBottom: space(6) },
  question: { gap: space(3) },
});
