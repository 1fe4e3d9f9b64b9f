/*
 * Shows a logo and a spinner while it finds out where an accepted consultation on demand has to go
 * on, then resets the navigation there. Mounting starts goOn, which reads the event and its
 * standing through find, and picks the booking's page, the checkout or home. It acts only if the
 * person is still on this screen once the answer is in.
 */
import { useEffect, useEffectEvent } from 'react';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { veloraCareColored } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { toastFailure } from '../../../components/overlays/toast';
import { Picture } from '../../../components/Picture';
import { useInFront } from '../../../navigation/useInFront';
import { resetTo } from '../../../navigation/navigationRef';
import { useParams } from '../../../navigation/useParams';
import { checkoutParamsFromEvent } from '../../../services/consultations/checkoutParams';
import { readEvent, standingOf } from '../../../services/consultations/standing';
import { EventStatus } from '../../../utils/enumerations';
import { insist } from '../../../utils/flow';

/** Who taps late finds the doctor in the room already. */
const accepted: (string | null)[] = [EventStatus.DOCTOR_ACCEPTED_ONDEMAND, EventStatus.STARTED];

/**
 * A failure in either step rejects the whole, so the caller's insist deals with both together.
 */
async function find(eventId: string) {
  const event = await readEvent(eventId);
  return { event, standing: await standingOf(event) };
}

async function goOn(eventId: string, isHere: () => Promise<boolean>): Promise<void> {
  const found = await insist(() => find(eventId)).catch(() => undefined);
  // Reading can take a while, and a reset now would pull away whoever has moved on meanwhile.
  if (!(await isHere())) return;
  // The doctor waits for whoever came here: home alone would read as if there were nothing to do.
  if (!found) toastFailure('We couldn’t open your consultation. You will find it in Activities.', 6000);
  // The order counts: a failed read and a status outside accepted both end at home, but only the
  // failure brings a toast. A started consultation that is paid opens TransactionSuccess;
  // otherwise Checkout is opened along with Dashboard.
  if (!found?.event || !accepted.includes(found.event.status)) resetTo('Dashboard');
  // Some specialists accept only after the payment.
  else if (found.standing === 'paid') resetTo({ name: 'TransactionSuccess', params: { eventId } });
  else resetTo('Dashboard', { name: 'Checkout', params: await checkoutParamsFromEvent(found.event) });
}

/** Where the link leads that tells of a doctor's acceptance: on at once. */
export function OnDemandNotificationCheckout() {
  const { eventId } = useParams('OnDemandConsultationNotification');
  const { width } = useWindowDimensions();
  const inFront = useInFront();
  // As an effect event it sees the latest inFront without being a dependency, so only a new
  // eventId starts the search again.
  const land = useEffectEvent(() => void goOn(eventId, inFront));
  useEffect(() => land(), [eventId]);
  return (
    <View style={styles.page}>
      <Picture source={veloraCareColored} width={width * 0.85} height={71.32} label="VeloraMD" />
      <ActivityIndicator size="large" color={Colors.primary} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space(6), backgroundColor: Colors.white },
});
