/*
 * Draws the closing page of a consultation, with picture, text and buttons chosen by the stage it
 * has reached. The stage comes from the status in the route params, and from useConsultation only
 * while that status reads as waiting. This one stage then feeds useProceed, useCancelled and the
 * page itself. The buttons and the cross stay disabled until useSeen reports true.
 */
import { useNavigation } from '@react-navigation/native';

import { consultNotYetComplete, consultSuccess, DoctorNoShow } from '../../../assets/images/images';
import { BaseScreen } from '../../../components/BaseScreen';
import { useSeen } from '../../../components/checkout/useSeen';
import { useMissed } from '../../../components/consultations/useMissed';
import { useRead } from '../../../components/consultations/useRead';
import { ConciergeButton } from '../../../components/header/ConciergeButton';
import { GetHelp } from '../../../components/header/GetHelp';
import { ResultPage } from '../../../components/layout/ResultPage';
import { CloseCross } from '../../../components/overlays/CloseCross';
import { useBackGuard } from '../../../components/overlays/useBackGuard';
import { goHome } from '../../../navigation/navigationRef';
import { useParams } from '../../../navigation/useParams';
import { LEFT, NO_SHOW, WAY_BACK } from '../../../services/consultations/endings';
import { EventStatus } from '../../../utils/enumerations';
import { useProceed } from '../receipt/useProceed';
import { stageOf } from '../stage';
import { useConsultation } from '../useConsultation';
import { useCancelled } from '../useSessionEnd';

const INTERVAL = 5000;

/** The end of every consultation. Whoever has only left the room finds the way back until the backend tells of an end. */
export function ConsultSuccess() {
  const navigation = useNavigation();
  const { eventId, eventStatus } = useParams('ConsultSuccess');
  const { event, stage: latest } = useConsultation(eventId, INTERVAL, 'cache-and-network');
  // The status brought by the route wins as soon as it says more than waiting: arriving with one
  // that maps to completed shows the success page even if the event read so far still says
  // waiting. If it maps to waiting, the page follows the event and changes with it.
  const told = stageOf({ status: eventStatus });
  const stage = told === 'waiting' ? latest : told;
  const room = useProceed(event, stage);
  // The ways become buttons, so they are split off here; the rest is spread into the page as props
  // of ResultPage.
  const { ways, ...missed } = useMissed(event);
  useBackGuard(() => true);
  // Another tap on "End call" would hit the cross.
  const isSeen = useSeen();
  useCancelled(eventId, stage, event?.service);
  useRead(event);

  const feedback = { label: 'Write Feedback', onPress: () => navigation.navigate('Ratings', { eventId }) };
  const home = { label: 'Back to home page', onPress: goHome };
  const help = <GetHelp page="Consult Success" transactionNumber={event?.transactionId ?? undefined} />;

  // Stages named by none of the three conditions, such as waiting and open, fall through to the
  // last return, which offers the way back.
  function page() {
    if (stage === 'noShow') return { picture: DoctorNoShow, title: 'Doctor no show', text: NO_SHOW, buttons: [home] };
    if (stage === 'missed') return { picture: DoctorNoShow, ...missed, right: help, buttons: [home, ...ways] };
    if (stage === 'completed') {
      return {
        picture: consultSuccess,
        title: 'Consultation Success',
        text: 'Thank you for choosing our service. We will notify you when the doctor completed your health record',
        buttons: [feedback, { ...home, plain: true }],
      };
    }
    // With a screen below, going back is enough. With none, the room has to be looked up again
    // through useProceed.
    const goBack = () => (navigation.canGoBack() ? navigation.goBack() : room.run());
    // The way back shows as loading until there is an event, because room.run does nothing without
    // one. Feedback is offered here only when the event's status is STARTED.
    return {
      picture: consultNotYetComplete,
      ...LEFT,
      right: help,
      buttons: [
        { label: WAY_BACK, onPress: goBack, loading: room.busy || !event },
        ...(event?.status === EventStatus.STARTED ? [{ ...feedback, plain: true }] : []),
        { ...home, plain: true },
      ],
    };
  }

  // The buttons are taken out so that each can be copied with its disabled flag. The rest is
  // spread after the default right side, so a page that brings its own, as the missed one does
  // with help, replaces the concierge button.
  const { buttons, ...shown } = page();
  return (
    <BaseScreen>
      <ResultPage
        left={<CloseCross atStart onPress={goHome} disabled={!isSeen} />}
        right={<ConciergeButton size="7" />}
        pictureSize={119}
        titleSize={32}
        {...shown}
        buttons={buttons.map((button) => ({ ...button, disabled: !isSeen }))}
      />
    </BaseScreen>
  );
}
