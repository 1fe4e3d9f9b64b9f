import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { useInFront } from '../../../navigation/useInFront';
import { checkoutParamsFromEvent } from '../../../services/consultations/checkoutParams';
import { isAfterPayment, isConsultationOver, readEvent, standingOf } from '../../../services/consultations/standing';
import { insist } from '../../../utils/flow';
import { wait } from '../../../utils/wait';

const PAUSE = 3000;

/**
 * What nobody has paid for leads to its checkout, which takes this page's place. `isUnclear`: that is still to be found
 * out, since "reserved" may be what was known before the payment. `failure`: why it takes long. `isPaid`: known already.
 */
export function useWayToPay(eventId: string, status: string | null | undefined, isPaid = false): { isUnclear: boolean; failure: unknown } {
  const navigation = useNavigation();
  const inFront = useInFront();
  // Without a status there is no consultation yet.
  const isClear = isPaid || status === undefined || isAfterPayment(status) || isConsultationOver(status);
  const [known, setKnown] = useState<string>();
  const [failure, setFailure] = useState<unknown>();

  useEffect(() => {
    if (isClear) return undefined;
    let isGone = false;
    const find = async () => {
      const event = await readEvent(eventId);
      return event && (await standingOf(event)) === 'unpaid' ? checkoutParamsFromEvent(event) : undefined;
    };
    async function findOut() {
      while ((await inFront()) && !isGone) {
        try {
          const params = await insist(find);
          if (!params) setKnown(eventId);
          else if ((await inFront()) && !isGone) navigation.dispatch(StackActions.replace('Checkout', params));
          return;
        } catch (reason) {
          setFailure(reason);
          await wait(PAUSE);
        }
      }
    }
    void findOut();
    return () => void (isGone = true);
  }, [eventId, isClear, navigation, inFront]);
  return { isUnclear: !isClear && known !== eventId, failure };
}
