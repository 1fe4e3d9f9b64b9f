import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { useInFront } from '../../../navigation/useInFront';
import { type CheckoutParams, checkoutParamsFromEvent } from '../../../services/consultations/checkoutParams';
import { isAfterPayment, isOver, readEvent, standingOf } from '../../../services/consultations/standing';
import { insist } from '../../../utils/flow';

/**
 * What nobody has paid for leads to its checkout, which takes this page's place. Gives whether that is still to be found
 * out: "reserved" may be what the checkout knew before the payment. `since`: the last break of the line.
 */
export function useWayToPay(eventId: string, status: string | null | undefined, since: number): boolean {
  const navigation = useNavigation();
  const inFront = useInFront();
  // Without a status there is no consultation yet.
  const isClear = status === undefined || isAfterPayment(status) || isOver(status);
  const [asked, setAsked] = useState<string>();

  useEffect(() => {
    if (isClear) return;
    const find = async () => {
      const event = await readEvent(eventId);
      return event && (await standingOf(event)) === 'unpaid' ? checkoutParamsFromEvent(event) : undefined;
    };
    const goOn = async (params: CheckoutParams | void) => {
      if (!params) setAsked(eventId);
      else if (await inFront()) navigation.dispatch(StackActions.replace('Checkout', params));
    };
    void insist(find).catch(console.warn).then(goOn);
  }, [eventId, isClear, since, navigation, inFront]);
  return !isClear && asked !== eventId;
}
